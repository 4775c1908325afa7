#pragma once
#include <cmath>
#include <limits>

// Booked money is whole dollars. These are the ways from a computed amount to one
// that is booked; none ever leaves the range of an int.

// For whatever is no money, and for what has been rounded already. Drops the fraction.
inline int clampToInt(double whole)
{
    if (std::isnan(whole))
        return 0;
    constexpr double LOWEST = std::numeric_limits<int>::min();
    constexpr double HIGHEST = std::numeric_limits<int>::max();
    return whole <= LOWEST ? std::numeric_limits<int>::min()
        : whole >= HIGHEST ? std::numeric_limits<int>::max()
                           : int(whole);
}

// Drops the cents: 2.9 gives 2, -2.9 gives -2.
inline int wholeDollars(double amount)
{
    return clampToInt(amount);
}

// The sum of two amounts.
inline int sum(int one, int other)
{
    return clampToInt(double(one) + other);
}

// No life can bring together more, and two of these can still be added up.
constexpr int A_BILLION = 1'000'000'000;

// The nearest whole number, halves upwards: 2.5 gives 3, -2.5 gives -2.
inline int roundHalfUp(double amount)
{
    return clampToInt(std::floor(amount + 0.5));
}

// For bills that name the cents: 1.125 gives 1.13, and 0.225, which a computer
// keeps as a little less, gives 0.22.
inline double roundToCents(double amount)
{
    const double cents = std::abs(amount) * 100;
    const double lost = std::fma(std::abs(amount), 100, -cents); // by the multiplication
    const double whole = std::floor(cents);
    const bool isUp = cents - whole - 0.5 + lost >= 0;
    return std::copysign((isUp ? whole + 1 : whole) / 100, amount);
}
