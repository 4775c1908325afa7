/*
 * Looks up the price and cover of a trip policy in small fixed tables and draws the hospital bill
 * by tier. The bill last set is kept for whoever asks later.
 */
#include "life/money/insurance/TravelInsurance.h"

#include "base/Utils.h"
#include "life/words/MiscText.h"

namespace {

struct Tier {
    int premium, lowestTreatment, highestTreatment;
};
constexpr Tier TIERS[] = {{30, 600, 999}, {40, 1000, 2999}, {50, 3000, 6000}};

constexpr int COVERS[] = {300000, 3000};

// Gives null for an index outside the table, which the callers here turn into 0.
template <class Row, std::size_t SIZE>
const Row* rowOf(const Row (&rows)[SIZE], int index)
{
    return index >= 0 && index < int(SIZE) ? &rows[index] : nullptr;
}

// One value for the whole program, 0 at the start. getTreatmentCost doesn't store what it draws:
// the caller must hand the bill to setTreatmentCost, or treatmentCost goes on giving the old one.
int lastTreatmentCost = 0;

}

int TravelInsurance::getPremiumCost(int tier)
{
    const Tier* row = rowOf(TIERS, tier);
    return row ? row->premium : 0;
}

int TravelInsurance::getCover(int type)
{
    const int* cover = rowOf(COVERS, type);
    return cover ? *cover : 0;
}

std::string TravelInsurance::getDescription(int type)
{
    return MiscText::getIndexedText(MiscText::TRAVEL_INSURANCE_COVERS, type);
}

std::string TravelInsurance::getBlurb()
{
    return MiscText::getText(MiscText::TRAVEL_INSURANCE_BLURB, getDescription(TYPE_MEDICAL),
        dollars(getCover(TYPE_MEDICAL)), getDescription(TYPE_LOSS), dollars(getCover(TYPE_LOSS)));
}

int TravelInsurance::getTreatmentCost(int tier)
{
    const Tier* row = rowOf(TIERS, tier);
    return row ? Utils::getRandomInt(row->lowestTreatment, row->highestTreatment) : 0;
}

int TravelInsurance::treatmentCost()
{
    return lastTreatmentCost;
}

void TravelInsurance::setTreatmentCost(int cost)
{
    lastTreatmentCost = cost;
}
