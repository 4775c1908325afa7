#include "life/money/insurance/TravelInsurance.h"

#include "base/Utils.h"

namespace {

struct Tier {
    int premium, lowestTreatment, highestTreatment;
};
constexpr Tier TIERS[] = {{30, 600, 999}, {40, 1000, 2999}, {50, 3000, 6000}};

struct Cover {
    int amount;
    const char* description;
};
constexpr Cover COVERS[] = {
    {300000, "medical treatments incurred overseas"},
    {3000, "baggage loss including laptop computer"},
};

template <class Row, std::size_t SIZE>
const Row* rowOf(const Row (&rows)[SIZE], int index)
{
    return index >= 0 && index < int(SIZE) ? &rows[index] : nullptr;
}

int lastTreatmentCost = 0;

}

int TravelInsurance::getPremiumCost(int tier)
{
    const Tier* row = rowOf(TIERS, tier);
    return row ? row->premium : 0;
}

int TravelInsurance::getCover(int type)
{
    const Cover* cover = rowOf(COVERS, type);
    return cover ? cover->amount : 0;
}

std::string TravelInsurance::getDescription(int type)
{
    const Cover* cover = rowOf(COVERS, type);
    return cover ? cover->description : "";
}

std::string TravelInsurance::getBlurb()
{
    std::string blurb = "Travel insurance covers (and not limited to):";
    for (const int type : {TYPE_MEDICAL, TYPE_LOSS})
        blurb += "\n+ " + getDescription(type) + ",\n   up to " + dollars(getCover(type));
    return blurb
        + "\n\nNote: before you buy a travel insurance policy, be sure you read and understand the fine print.";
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
