#include "base/Utils.h"
#include "base/Random.h"

#include <gtest/gtest.h>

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
    EXPECT_EQ(Utils::roundToMultiple(2147483647, 50), 2147483647);
}

TEST(Utils, aRangeIncludesBothEnds)
{
    Random::life().script({0, 0.34, 0.999});
    EXPECT_EQ(Utils::getRandomInt(0, 2), 0);
    EXPECT_EQ(Utils::getRandomInt(0, 2), 1);
    EXPECT_EQ(Utils::getRandomInt(0, 2), 2);
}

TEST(Utils, knowsAnEmailAddress)
{
    for (const char* good : {"mei@ab.sg", "MEI_Ling-2@a..b.example.ORG", "a@_b.co"})
        EXPECT_TRUE(Utils::isEmail(good)) << good;
    for (const char* bad : {"", "mei", "mei@a.sg", "mei@ab.s", "mei@ab.s1", "mei ling@ab.sg", "@ab.sg", "mei@ab.sg\n",
             "me\xc3\xaf@ab.sg", "Enter your email address"})
        EXPECT_FALSE(Utils::isEmail(bad)) << bad;
}
