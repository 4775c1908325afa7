#pragma once
#include "stage/Container.h"

// What the player has to spend, side by side below a decision. A couple that both
// earn decide together, and see what they have together.
class MoneyDisplay : public Container {
public:
    static constexpr const char* CASH_AND_SAVINGS = "My Cash/Savings";
    static constexpr const char* CPF = "My CPF";
    static constexpr const char* INVESTMENTS = "My Investments";

    explicit MoneyDisplay(const std::vector<const char*>& kinds, bool isCombined = true);
};
