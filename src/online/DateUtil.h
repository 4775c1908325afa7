#pragma once
#include "base/Date.h"

#include <optional>
#include <string>

// Instants as the web writes them, in words, and as days. They are milliseconds
// since 1970.
class DateUtil {
public:
    DateUtil() = delete;

    static constexpr double MILLISECONDS_PER_DAY = 86'400'000;

    static double now();
    static std::string toW3CDTF(double instant, bool includeMilliseconds = false); // 2014-06-01T08:30:00Z
    static std::optional<double> parseW3CDTF(const std::string& text); // in any time zone
    static std::string timeAgo(double instant); // "5 minutes ago"; nothing for the future
    static Date getDateWithZeroedTime(double instant); // the day that it is here
    static std::string todayDate(); // 01-06-2014
};
