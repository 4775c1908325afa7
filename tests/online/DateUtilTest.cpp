#include "online/DateUtil.h"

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
