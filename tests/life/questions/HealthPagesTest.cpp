#include "base/Text.h"
#include "life/money/insurance/Insurance.h"
#include "life/person/Thoughts.h"
#include "tests/life/questions/Asked.h"

struct HealthPages : Asked {};

TEST_F(HealthPages, sportsAreHealthyAndSometimesNot)
{
    const auto exercise = [this](double chance) {
        life.gameTimeline().clearEventSchedule();
        set(Attributes::HEALTH, 50);
        life.thoughts().setTurnsLeft(5);
        Random::life().script({chance});
        ask("ExerciseDialog").yes();
        Random::seedAll(1);
        EXPECT_EQ(points(Attributes::HEALTH), 51);
        EXPECT_EQ(life.thoughts().turnsLeft(), 4);
        return nextEvent();
    };
    EXPECT_EQ(exercise(0), ""); // nobody has spoken of insurance yet
    life.insurance().unlockAccident();
    EXPECT_EQ(exercise(0.15), "");
    EXPECT_EQ(exercise(0.149), "exerciseAccident");
    EXPECT_EQ(exercise(0), "exerciseAccident");
    EXPECT_EQ(exercise(0), ""); // twice in a life is enough
}

TEST_F(HealthPages, anAccidentIsPaidByThePolicyOrByThePlayer)
{
    goTo({2020, 5, 15});
    setMoney(50);
    const int treatment = ask("ExerciseAccidentDialog").cost();
    EXPECT_GE(treatment, 200);
    page->onChoice(1);
    EXPECT_EQ(moved, 0);
    page->onChoice(2);
    EXPECT_EQ(moved, 99);
    EXPECT_EQ(money(), 50 - treatment); // a hospital takes no for no answer

    setMoney(50);
    life.lifestyle().setExpense("id_accident_insurance", 19);
    const int claimed = ask("ExerciseAccidentDialog").cost();
    page->onChoice(2);
    EXPECT_EQ(moved, 0);
    page->onChoice(1);
    EXPECT_EQ(moved, 1);
    EXPECT_EQ(requested, "split_screen_insurance");
    EXPECT_EQ(ask("ExerciseAccidentClaimDialog").cost(), claimed);
    page->ok();
    EXPECT_EQ(requested, "clear_split_screen");
    EXPECT_EQ(money(), 50);
}

TEST_F(HealthPages, theSickStayInBed)
{
    const std::pair<int, const char*> cases[] = {{29, "weeks"}, {30, "flu"}, {69, "flu"}, {70, "cold"}};
    for (const auto& [health, words] : cases) {
        set(Attributes::HEALTH, health);
        life.thoughts().setTurnsLeft(5);
        EXPECT_TRUE(contains(ask("FallSickDialog").text(), words)) << health;
        EXPECT_EQ(life.thoughts().turnsLeft(), 4);
    }
}
