#include "life/money/Inflation.h"

#include "base/Money.h"
#include "base/Utils.h"
#include "life/GameManager.h"

void Inflation::inflate()
{
    _factors.push_back(_factors.back() + _factors.back() * INFLATION_RATE);
}

int Inflation::getInflatedAmount(double amount, int multiple, int baseYear)
{
    baseYear = std::max(baseYear, life().BASE_START_YEAR());
    const int years = std::max(0, today().year() - baseYear);
    while (int(_factors.size()) <= years)
        inflate();

    const double inflated = _factors[years] * amount;
    return multiple == 1 ? roundHalfUp(inflated) : Utils::roundToMultiple(wholeDollars(inflated), multiple);
}
