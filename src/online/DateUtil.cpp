#include "online/DateUtil.h"

#include <chrono>
#include <cstdio>

using namespace std::chrono;

double DateUtil::now()
{
    return double(duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count());
}

std::string DateUtil::toW3CDTF(double instant, bool includeMilliseconds)
{
    const sys_time<milliseconds> time{milliseconds{std::int64_t(instant)}};
    const auto midnight = floor<days>(time);
    const year_month_day date{midnight};
    const hh_mm_ss clock{time - midnight};
    const int fraction = int(clock.subseconds().count());
    char text[64];
    std::snprintf(text, sizeof text, "%04d-%02u-%02uT%02d:%02d:%02d", int(date.year()), unsigned(date.month()),
        unsigned(date.day()), int(clock.hours().count()), int(clock.minutes().count()), int(clock.seconds().count()));
    std::string result = text;
    if (includeMilliseconds && fraction != 0) {
        std::snprintf(text, sizeof text, ".%03d", fraction);
        result += text;
    }
    return result + "Z";
}
