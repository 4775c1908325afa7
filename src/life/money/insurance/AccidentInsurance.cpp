#include "life/money/insurance/AccidentInsurance.h"

#include "base/Money.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/tables/TextTable.h"

namespace {

struct InjuryData {
    std::string title;
    std::string description;
    int minCost = 0;
    int maxCost = 0;
};

std::vector<InjuryData> injuries;

const InjuryData& at(int injury)
{
    static const InjuryData NONE;
    return injury >= 0 && injury < int(injuries.size()) ? injuries[injury] : NONE;
}

}

void AccidentInsurance::parseLoadedData(const std::string&, const std::string& text)
{
    injuries.clear();
    for (const TableRow& row : tableRows(text, LineBreaks::KEEP)) {
        if (!row[0].empty())
            injuries.push_back({row[0], row[1], wholeDollars(toNumber(row[2])), wholeDollars(toNumber(row[3]))});
    }
}

void AccidentInsurance::buy()
{
    life().lifestyle().setExpense(RecurringExpense::ID_ACCIDENT_INSURANCE, getPremiumCost());
}

int AccidentInsurance::getRandomInjuryType()
{
    return Utils::getRandomInt(0, int(injuries.size()) - 1);
}

int AccidentInsurance::getTreatmentCost(int injury)
{
    return Utils::getRandomInt(at(injury).minCost, at(injury).maxCost);
}

std::string AccidentInsurance::getTitle(int injury)
{
    return at(injury).title;
}

std::string AccidentInsurance::getDescription(int injury)
{
    return at(injury).description;
}
