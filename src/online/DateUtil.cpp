#include "online/DateUtil.h"

#include "base/Text.h"
#include "base/Utils.h"

#include <chrono>
#include <cstdio>
#include <regex>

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

std::optional<double> DateUtil::parseW3CDTF(const std::string& text)
{
    static const std::regex FORM(
        R"((\d{4})-(\d\d)-(\d\d)T(\d\d):(\d\d)(?::(\d\d(?:\.\d{1,9})?))?(?:Z|([+-])(\d\d):(\d\d)))");
    std::smatch match;
    if (!std::regex_match(text, match, FORM))
        return std::nullopt;
    const auto number = [&](int part) { return toNumber(match[part].str()); };
    const year_month_day date{year(int(number(1))), month(unsigned(number(2))), day(unsigned(number(3)))};
    if (!date.ok() || number(4) > 23 || number(5) > 59 || number(6) >= 61)
        return std::nullopt;
    const double zone = (number(8) * 60 + number(9)) * (match[7] == "-" ? -1 : 1);
    const double minutes = sys_days{date}.time_since_epoch().count() * 24.0 * 60 + number(4) * 60 + number(5) - zone;
    return std::round((minutes * 60 + number(6)) * 1000);
}

std::string DateUtil::timeAgo(double instant)
{
    constexpr int MINUTE = 60, HOUR = 60 * MINUTE, DAY = 24 * HOUR;
    const double seconds = (now() - instant) / 1000;
    const auto count
        = [&](int unit, const char* name) { return std::to_string(int(seconds / unit)) + " " + name + " ago"; };
    if (!(seconds >= 0))
        return "";
    return seconds < 2          ? "right now"
        : seconds < MINUTE      ? count(1, "seconds")
        : seconds < 2 * MINUTE  ? "about 1 minute ago"
        : seconds < HOUR        ? count(MINUTE, "minutes")
        : seconds < 2 * HOUR    ? "about 1 hour ago"
        : seconds < DAY         ? count(HOUR, "hours")
        : seconds < 2 * DAY     ? "yesterday"
        : seconds < 365.0 * DAY ? count(DAY, "days")
                                : "over a year ago";
}

Date DateUtil::getDateWithZeroedTime(double instant)
{
    return Date::hereAt(std::int64_t(std::floor(instant / 1000)));
}

std::string DateUtil::todayDate()
{
    return Utils::getDateString(Date::today(), "-");
}
