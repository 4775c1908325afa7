#include "base/Date.h"

#include <chrono>
#include <cmath>
#include <cstdio>
#include <ctime>

namespace {

std::chrono::year_month_day civil(int dayNumber)
{
    return std::chrono::sys_days{std::chrono::days{dayNumber}};
}

std::tm localTime(std::time_t seconds)
{
    std::tm parts{};
    localtime_r(&seconds, &parts);
    return parts;
}

Date dateOf(const std::tm& parts)
{
    return {parts.tm_year + 1900, parts.tm_mon, parts.tm_mday};
}

}

Date::Date(int year, int month, int day)
{
    year += month / 12;
    month %= 12;
    if (month < 0) {
        month += 12;
        --year;
    }
    const auto first = std::chrono::year{year} / std::chrono::month(unsigned(month) + 1) / 1;
    _dayNumber = std::chrono::sys_days{first}.time_since_epoch().count() + day - 1;
}

int Date::year() const
{
    return int(civil(_dayNumber).year());
}
int Date::month() const
{
    return int(unsigned(civil(_dayNumber).month())) - 1;
}
int Date::day() const
{
    return int(unsigned(civil(_dayNumber).day()));
}

int Date::weekday() const
{
    return std::chrono::weekday{std::chrono::sys_days{std::chrono::days{_dayNumber}}}.c_encoding();
}

Date Date::plusDays(int days) const
{
    Date date = *this;
    date._dayNumber += days;
    return date;
}

std::int64_t Date::milliseconds() const
{
    // Not by mktime: that looks at the time zone's file at every call, and a save
    // holds thousands of dates. The second look is for the days around a clock
    // change.
    constexpr std::time_t DAY = 24 * 60 * 60;
    std::time_t midnight = _dayNumber * DAY;
    for (int look = 0; look < 2; ++look)
        midnight = _dayNumber * DAY - localTime(midnight).tm_gmtoff;
    return std::int64_t(midnight) * 1000;
}

Date Date::fromMilliseconds(double milliseconds)
{
    // The calendar of saves ends long before this; a damaged number must not
    // run past what the platform can convert.
    constexpr double FURTHEST = 8.64e15;
    if (!(milliseconds > -FURTHEST && milliseconds < FURTHEST))
        return {};
    constexpr double HOUR = 3'600'000;
    // Midnight comes 13 hours before that of Greenwich at the earliest, in all
    // but a few islands: these still know their own.
    const std::tm here = localTime(std::time_t(std::floor(milliseconds / 1000)));
    if (here.tm_hour == 0 && here.tm_min == 0 && here.tm_sec == 0)
        return dateOf(here);
    return Date{}.plusDays(int(std::floor((milliseconds + 13 * HOUR) / (24 * HOUR))));
}

Date Date::hereAt(std::int64_t seconds)
{
    return dateOf(localTime(std::time_t(seconds)));
}

Date Date::today()
{
    return hereAt(std::time(nullptr));
}

std::string Date::text() const
{
    char buffer[32];
    std::snprintf(buffer, sizeof buffer, "%04d-%02d-%02d", year(), month() + 1, day());
    return buffer;
}
