#pragma once
#include <string>
#include <vector>

// One line of what a home or a car costs. The key names it, in HousingText or
// CarText.
struct Cost {
    std::string key;
    int amount;

    static int total(const std::vector<Cost>& costs)
    {
        int total = 0;
        for (const Cost& cost : costs)
            total += cost.amount;
        return total;
    }
};
