#include "life/money/NetWorth.h"

#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/car/CarLoan.h"
#include "life/money/car/Cars.h"
#include "life/money/home/Houses.h"
#include "life/money/home/HousingLoan.h"
#include "life/money/loans/Loans.h"
#include "life/money/shares/Stocks.h"

#include <numeric>

std::array<int, NetWorth::ASSETS> NetWorth::assets()
{
    std::array<int, ASSETS> values{};
    values[HOUSE] = life().houses().numHouseOwn() > 0 ? life().houses().getAllHousesValue() : 0;
    values[CASH] = life().account().cashSavings();
    values[CAR] = life().cars().numCarsOwn() > 0 ? life().cars().getAllCarsValue() : 0;
    values[INVESTMENTS] = life().stocks().getTotalValue();
    return values;
}

std::array<int, NetWorth::LIABILITIES> NetWorth::liabilities()
{
    const Loans& loans = life().loans();
    std::array<int, LIABILITIES> values{};
    values[HOUSING_LOAN] = loans.housingLoans().empty() ? 0 : loans.housingLoans().front()->currentPrincipal();
    values[COLLEGE_LOAN] = loans.collegeLoan().isActive() ? loans.collegeLoan().currentPrincipal() : 0;
    values[CAR_LOAN] = loans.carLoans().empty() ? 0 : loans.carLoans().front()->loanAmount();
    return values;
}

int NetWorth::getNetWorth()
{
    const auto sum = [](const auto& values) { return std::accumulate(values.begin(), values.end(), 0); };
    return sum(assets()) - sum(liabilities());
}
