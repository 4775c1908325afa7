#pragma once
#include <array>

// What the player is worth: all that is owned less all that is owed. CPF,
// policies and card bills don't count.
struct NetWorth {
    // The slices of the two pies, in this order.
    enum Asset { HOUSE, CASH, CAR, INVESTMENTS, ASSETS };
    enum Liability { HOUSING_LOAN, COLLEGE_LOAN, CAR_LOAN, LIABILITIES };

    static std::array<int, ASSETS> assets();
    static std::array<int, LIABILITIES> liabilities();
    static int getNetWorth();
};
