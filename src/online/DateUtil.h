#pragma once
#include <optional>
#include <string>

// Instants as the web writes them, and in words. They are milliseconds since
// 1970.
class DateUtil {
public:
    DateUtil() = delete;

    static double now();
    static std::string toW3CDTF(double instant, bool includeMilliseconds = false); // 2014-06-01T08:30:00Z
    static std::optional<double> parseW3CDTF(const std::string& text); // in any time zone
    static std::string timeAgo(double instant); // "5 minutes ago"; nothing for the future
};
