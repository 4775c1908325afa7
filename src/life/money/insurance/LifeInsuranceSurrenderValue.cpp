#include "life/money/insurance/LifeInsuranceSurrenderValue.h"

#include "base/Money.h"
#include "life/money/insurance/LifeInsurance.h"

namespace {

// Multiplied in exactly this order: a last bit decides over a dollar.
double shareOfCover(int years, double rate, int coverage)
{
    return years * rate / 100 * coverage;
}

// What the bonuses add up to: never promised, but always paid here.
int bonuses(int premium, int ageBought, int years)
{
    const double growth = ageBought <= 28 ? 1.0515 : ageBought <= 38 ? 1.0535 : ageBought <= 48 ? 1.0555 : 1.06;
    int sum = 0;
    for (int year = 3; year <= years; ++year)
        sum += wholeDollars(roundHalfUp(premium * 0.04) * std::pow(growth, year - 3));
    return sum;
}

// What one of the first years adds to the promised sum.
int firstIncrement(int coverage, int term, int ageNow)
{
    const double rate = term == LifeInsurance::TERM_10_YEARS ? 0.1
        : term == LifeInsurance::TERM_20_YEARS               ? 0.06
                                                             : 0.045;
    const int increment = wholeDollars(shareOfCover(ageNow, rate, coverage));
    return ageNow > 39 ? wholeDollars(increment + shareOfCover(ageNow - 39, rate, coverage)) : increment;
}

// The promised sum. All its years go by the player's age now, not by the age
// that they were lived at.
int guaranteed(int coverage, int term, int years, int ageNow)
{
    const int first = firstIncrement(coverage, term, ageNow);
    const int from50 = std::abs(50 - ageNow);
    const int middle = term == LifeInsurance::TERM_10_YEARS ? 1300 - from50 * 20 : 2600 - from50 * 45;
    int sum = 0;
    int after20Years = 0;
    for (int year = 3; year <= years; ++year) {
        if (year <= (ageNow > 39 ? 4 : 5))
            sum += first;
        else if (year <= 10)
            sum += wholeDollars(first * 0.75);
        else if (year == 11)
            sum += wholeDollars(first * 1.5);
        else if (year <= 20)
            sum += middle + (year == 15 || year == 20 ? 1500 : 0);
        else if (ageNow != 99)
            sum += wholeDollars((coverage * 0.9 - after20Years) / (99 - ageNow));
        if (year == 20)
            after20Years = sum;
    }
    return std::clamp(sum, 0, coverage); // at a great age the last years run away, up or down
}

}

int LifeInsuranceSurrenderValue::getValue(int coverage, int term, int premium, int ageBought, int years, int ageNow)
{
    if (years < 3)
        return 0;
    const bool isMature = years + ageBought >= 99;
    return (isMature ? coverage : guaranteed(coverage, term, years, ageNow)) + bonuses(premium, ageBought, years);
}
