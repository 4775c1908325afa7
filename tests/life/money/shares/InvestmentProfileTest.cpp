#include "life/money/shares/InvestmentProfile.h"
#include "tests/life/Life.h"

using InvestmentProfileTest = Life;

TEST_F(InvestmentProfileTest, theAnswersAddUpToAnInvestor)
{
    const struct {
        const char* answers;
        int score;
        const char* title;
    } CASES[] = {
        {"AAAAAAAAAAA", 11, "Aggressive"},
        {"BCBCAAAAAAA", 30, "Aggressive"},
        {"BCCBCAAAAAA", 31, "Balanced"},
        {"BBBBBBBBBBB", 41, "Balanced"},
        {"BCCCCBACAAA", 47, "Balanced"},
        {"BCCCCCCBAAA", 48, "Conservative"},
        {"CCCCCCCCCCC", 68, "Conservative"},
        {"BCCCCCCCCCC", 70, "Conservative"},
    };
    for (const auto& c : CASES) {
        InvestmentProfile profile;
        ASSERT_EQ(profile.questions(), 11);
        for (int number = 0; number < profile.questions(); ++number)
            profile.answer(number, c.answers[number] - 'A');
        EXPECT_EQ(profile.score(), c.score) << c.answers;
        EXPECT_EQ(profile.title(), c.title) << c.answers;
        EXPECT_NE(profile.description(), "");
    }
}
