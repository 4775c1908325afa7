#include "online/DateUtil.h"

#include <cstdlib>
#include <ctime>

TEST(DateUtil, readsAndWritesInstantsAsTheWebDoes)
{
    const double morning = 1401611400000; // 1 June 2014, 8:30 in Greenwich
    EXPECT_EQ(DateUtil::toW3CDTF(morning, true), "2014-06-01T08:30:00Z");
    EXPECT_EQ(DateUtil::toW3CDTF(morning + 5, true), "2014-06-01T08:30:00.005Z");
    EXPECT_EQ(DateUtil::toW3CDTF(morning + 5), "2014-06-01T08:30:00Z");
    EXPECT_EQ(DateUtil::parseW3CDTF("2014-06-01T08:30:00.005Z"), morning + 5);
    EXPECT_EQ(DateUtil::parseW3CDTF("2014-06-01T16:30+08:00"), morning);
    EXPECT_EQ(DateUtil::parseW3CDTF("2014-05-31T22:00:00-10:30"), morning);
    for (const char* text : {"", "2014-06-01", "2014-02-30T08:30Z", "2014-06-01T25:30Z", "2014-06-01T08:30"})
        EXPECT_EQ(DateUtil::parseW3CDTF(text), std::nullopt) << text;
}

TEST(DateUtil, saysHowLongAgoSomethingWas)
{
    constexpr double DAY = 24 * 60 * 60;
    const struct {
        double seconds;
        const char* words;
    } CASES[] = {{-5, ""}, {1, "right now"}, {59.5, "59 seconds ago"}, {90, "about 1 minute ago"},
        {59.5 * 60, "59 minutes ago"}, {100 * 60, "about 1 hour ago"}, {DAY - 60, "23 hours ago"}, {DAY, "yesterday"},
        {2 * DAY, "2 days ago"}, {365 * DAY, "over a year ago"}};
    for (const auto& [seconds, words] : CASES)
        EXPECT_EQ(DateUtil::timeAgo(DateUtil::now() - seconds * 1000), words) << seconds;
}

TEST(DateUtil, knowsWhichDayItIsHere)
{
    const struct {
        const char* zone;
        Date day;
    } CASES[] = {{"America/Los_Angeles", {2014, 5, 1}}, {"Asia/Singapore", {2014, 5, 2}}, {"UTC", {2014, 5, 1}}};
    for (const auto& [zone, day] : CASES) {
        setenv("TZ", zone, 1);
        tzset();
        EXPECT_EQ(DateUtil::getDateWithZeroedTime(*DateUtil::parseW3CDTF("2014-06-01T22:00Z")), day) << zone;
    }
    const double now = DateUtil::now();
    EXPECT_EQ(DateUtil::getDateWithZeroedTime(now + DateUtil::MILLISECONDS_PER_DAY), Date::tomorrow());
    EXPECT_EQ(DateUtil::getDateWithZeroedTime(now - DateUtil::MILLISECONDS_PER_DAY), Date::yesterday());
    const std::string today = DateUtil::todayDate();
    EXPECT_EQ(today.substr(6) + "-" + today.substr(3, 2) + "-" + today.substr(0, 2), Date::today().text());
}
