#include "base/Random.h"
#include "base/Text.h"
#include "base/Utils.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

TEST(Date, runsOverIntoTheNextMonthOrYear)
{
    EXPECT_EQ(Date(2014, 0, 31).plusMonths(1).text(), "2014-03-03");
    EXPECT_EQ(Date(2016, 0, 31).plusMonths(1).text(), "2016-03-02");
    EXPECT_EQ(Date(2016, 1, 29).plusYears(10).text(), "2026-03-01");
    EXPECT_EQ(Date(2014, -1, 1).text(), "2013-12-01");
    EXPECT_EQ(Utils::getLastDayOfMonth(2016, 1).text(), "2016-02-29");
    EXPECT_EQ(Utils::getLastDayOfMonth(2015, 12).text(), "2016-01-31");
    EXPECT_EQ(Utils::getDateOfNewYear(2015).text(), "2016-01-01");
    EXPECT_EQ(Date(2014, 5, 1).weekday(), 0);
}

TEST(Date, survivesAJourneyToAnotherTimeZone)
{
    const auto travel = [](const char* zone) {
        setenv("TZ", zone, 1);
        tzset();
    };
    travel("Asia/Singapore");
    const Date birthday(1990, 4, 14);
    const auto saved = double(birthday.milliseconds());
    for (const char* zone : {"Asia/Singapore", "Europe/Berlin", "Asia/Tokyo", "Asia/Kolkata"}) {
        travel(zone);
        EXPECT_EQ(Date::fromMilliseconds(saved), birthday) << zone;
    }
    travel("UTC");
}

TEST(Utils, yearsOfHoldingHave365Days)
{
    EXPECT_EQ(Utils::getDateYearDifference({2013, 0, 1}, {2013, 11, 31}), 0);
    EXPECT_EQ(Utils::getDateYearDifference({2016, 0, 1}, {2016, 11, 31}), 1);
}

TEST(Utils, amountsAsTheyAreShown)
{
    struct Case {
        double value;
        int decimals;
        const char *prefix, *text;
    };
    for (const auto& [value, decimals, prefix, text] : {
             Case{1000000, 0, "", "1,000,000"},
             {-1234.5, 2, "$", "-$1,234.50"},
             {999, 0, "$", "$999"},
             {1234.56, 0, "", "1,235"},
             {12.5, -1, "", "12.5"},
             {-0.3, 0, "$", "$0"},
         })
        EXPECT_EQ(Utils::getNumberWithCommas(value, decimals, prefix), text);
    EXPECT_EQ(Utils::roundToMultiple(1225, 50), 1250);
    EXPECT_EQ(Utils::roundToMultiple(1224, 50), 1200);
}

TEST(Utils, aRangeIncludesBothEnds)
{
    Random::life().script({0, 0.34, 0.999});
    EXPECT_EQ(Utils::getRandomInt(0, 2), 0);
    EXPECT_EQ(Utils::getRandomInt(0, 2), 1);
    EXPECT_EQ(Utils::getRandomInt(0, 2), 2);
}

TEST(Text, aNumberIsAWholeText)
{
    EXPECT_EQ(toNumber(" -1.5e2 "), -150);
    EXPECT_EQ(toNumber(""), 0);
    EXPECT_TRUE(std::isnan(toNumber("12 apples")));
    EXPECT_TRUE(std::isnan(toNumber("inf")));
    EXPECT_EQ(numberText(3), "3");
    EXPECT_EQ(numberText(-0.25), "-0.25");
}

TEST(Text, brokenBytesAreNoLetters)
{
    EXPECT_EQ(toLetters("Nguyễn").size(), 6u);
    EXPECT_EQ(fromLetters(toLetters("a\xFF\xC3")), "a\uFFFD\uFFFD");
}
