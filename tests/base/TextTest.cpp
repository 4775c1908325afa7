#include "base/Text.h"

#include <gtest/gtest.h>

#include <cmath>
#include <cstring>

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
    for (const char* broken : {"\xFF\xC3", "\xC0\x80", "\xED\xA0\xBD", "\xF4\x90\x80\x80"})
        EXPECT_EQ(toLetters(broken), std::u32string(std::strlen(broken), U'\uFFFD'));
    EXPECT_EQ(fromLetters(toLetters("\U0001F600")), "\U0001F600");
}
