#pragma once
#include <vector>

// What things cost this year. Prices rise by 4 percent a year; built-in prices
// are those of 2013.
class Inflation {
public:
    static constexpr double INFLATION_RATE = 0.04;

    void inflate(); // gets the next year's factor ready

    // A price of the base year (none: 2013) in today's money, to the nearest
    // dollar or, for prices that go up in steps, to the nearest step.
    int getInflatedAmount(double amount, int multiple = 1, int baseYear = -1);

private:
    std::vector<double> _factors{1.0};
};
