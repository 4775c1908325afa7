#include "life/script/Equation.h"

#include <gtest/gtest.h>

#include <cmath>

TEST(Equation, readsTheFormulasOfTheTables)
{
    struct Case {
        const char* formula;
        double value;
    };
    for (const auto& [formula, value] : {
             Case{"((150-50)/(500-50)*3)+2", 100.0 / 450 * 3 + 2},
             Case{"150 / 250 * 5", 3},
             Case{"2 * (3 + 4)", 14},
             Case{"10 - 2 + 3", 11},
             Case{"3 - 2 * 2", -1},
             Case{"7 - 3 * -2", 13},
             Case{"-(3 - 5)", 2},
             Case{"2 ^ 3 ^ 2", 64},
             Case{"-2 ^ 2", 4},
             Case{"7 % -3", 1},
             Case{"-7 % 3", -1},
             Case{"log(2, 8)", 3},
             Case{"sqrt(abs(-4))", 2},
             Case{"comb(5, 2)", 10},
             Case{"((3))", 3},
             Case{"5 / 0", INFINITY},
         })
        EXPECT_DOUBLE_EQ(Equation{formula}.evaluate(), value) << formula;
    EXPECT_DOUBLE_EQ(Equation{"2 * x + pi"}.evaluate(3), 6 + M_PI);
}

TEST(Equation, whatIsNoFormulaIsNoNumber)
{
    for (const std::string& formula : std::vector<std::string>{
             "", "3 +", "(3", "3)", "three(1)", "1, 2", "random()", "2 y", "1..2", std::string(100000, '(')})
        EXPECT_TRUE(std::isnan(Equation{formula}.evaluate())) << formula.substr(0, 20);
}
