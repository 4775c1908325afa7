#include "life/money/LifeInsuranceSurrenderValue.h"

#include "base/Money.h"
#include "life/money/LifeInsurance.h"

namespace {

// Multiplied in exactly this order: a last bit decides over a dollar.
double shareOfCover(int years, double rate, int coverage)
{
    return years * rate / 100 * coverage;
}

// What the bonuses of a year add; never guaranteed, but always paid here.
int bonus(int premium, int ageBought, int year)
{
    const double growth = ageBought <= 28 ? 1.0515 : ageBought <= 38 ? 1.0535 : ageBought <= 48 ? 1.0555 : 1.06;
    return wholeDollars(roundHalfUp(premium * 0.04) * std::pow(growth, year - 3));
}

}

int LifeInsuranceSurrenderValue::getValue(
    int coverage, int term, int premium, int ageBought, int years, int ageNow)
{
    if (years < 3)
        return 0;
    int bonuses = 0;
    for (int year = 3; year <= years; ++year)
        bonuses += bonus(premium, ageBought, year);
    if (years + ageBought >= 99)
        return coverage + bonuses;

    const double rate
        = term == LifeInsurance::TERM_10_YEARS ? 0.1 : term == LifeInsurance::TERM_20_YEARS ? 0.06 : 0.045;
    const bool isOlder = ageNow > 39;
    int start = wholeDollars(shareOfCover(ageNow, rate, coverage));
    if (isOlder)
        start = wholeDollars(start + shareOfCover(ageNow - 39, rate, coverage));

    const int from50 = std::abs(50 - ageNow);
    const int middle = term == LifeInsurance::TERM_10_YEARS ? 1300 - from50 * 20 : 2600 - from50 * 45;
    int guaranteed = 0;
    int after20Years = 0;
    for (int year = 3; year <= years; ++year) {
        if (year <= (isOlder ? 4 : 5))
            guaranteed += start;
        else if (year <= 10)
            guaranteed += wholeDollars(start * 0.75);
        else if (year == 11)
            guaranteed += wholeDollars(start * 1.5);
        else if (year <= 20)
            guaranteed += middle + (year == 15 || year == 20 ? 1500 : 0);
        else if (ageNow != 99)
            guaranteed += wholeDollars((coverage * 0.9 - after20Years) / (99 - ageNow));
        if (year == 20)
            after20Years = guaranteed;
    }
    return std::min(guaranteed, coverage) + bonuses;
}
