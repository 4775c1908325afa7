#pragma once
#include <string>

// Instants, in milliseconds since 1970, as the web writes them.
class DateUtil {
public:
    DateUtil() = delete;

    static double now();
    static std::string toW3CDTF(double instant, bool includeMilliseconds = false); // 2014-06-01T08:30:00Z
};
