#include "base/Text.h"

#include <gtest/gtest.h>

#include <cmath>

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
