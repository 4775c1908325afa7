#pragma once
#include <cmath>
#include <limits>

// Booked money is whole dollars. These are the only two ways from a computed
// amount to one that is booked; neither ever leaves the range of an int.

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

// The nearest whole number, halves upwards: 2.5 gives 3, -2.5 gives -2.
inline int roundHalfUp(double amount)
{
    return clampToInt(std::floor(amount + 0.5));
}
