#include "life/script/CustomFunctions.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Lifestyle.h"
#include "life/money/tax/IncomeTax.h"
#include "life/person/Attributes.h"
#include "life/person/Kids.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "life/story/GameEventParser.h"
#include "tests/life/Life.h"

struct CustomFunctionsTest : Life {
    CustomFunctionsTest() { goTo({2020, 5, 15}); }

    // What the action puts before everything else, with its data.
    std::string next(const std::string& action, int index = 0)
    {
        life.gameTimeline().clearEventSchedule();
        CustomFunctions::execute({action, std::to_string(index)});
        const auto& schedule = life.gameTimeline().schedule();
        return schedule.empty() ? "" : schedule.front().gameEventId() + " " + std::to_string(schedule.front().data());
    }
};

TEST_F(CustomFunctionsTest, theFamilyAsksForWhatIsMissing)
{
    life.specialEvents().setIsMumAlive(false);
    EXPECT_EQ(next("nag"), "auntNagMarriage 0");
    life.player().setIsMarried(true);
    EXPECT_EQ(next("nag"), "auntNagKids 0");
    life.kids().giveBirth();
    EXPECT_EQ(next("nag"), "auntNagHouse 0");
}

TEST_F(CustomFunctionsTest, aChildsEventIsAboutThatChild)
{
    life.kids().giveBirth();
    life.kids().giveBirth();
    life.kids().getKidAt(0).buyBag(10);
    EXPECT_EQ(next("kidCheckBagDialog", 0), "");
    EXPECT_EQ(next("kidCheckBagDialog", 1), "kidNewBag 1");
    EXPECT_EQ(next("kidCheckBagDialog", 7), "");
    EXPECT_EQ(next("checkKidCare", 1), "kidCareMale 1");
    life.player().setIsSpouseWorking(false);
    EXPECT_EQ(next("checkKidCare", 1), "");
}

TEST_F(CustomFunctionsTest, aDearBudgetIsMentionedOnce)
{
    EXPECT_EQ(next("checkFoodExpenseNotice"), ""); // no budget at all
    life.lifestyle().setExpense("id_food", 5000);
    EXPECT_EQ(next("checkFoodExpenseNotice"), "foodExpenseNotice 0");
    EXPECT_EQ(next("checkFoodExpenseNotice"), "");
}

TEST_F(CustomFunctionsTest, theTaxFormIsFilledInThreeTimes)
{
    for (const char* event : {"incomeTaxFlow 0", "incomeTaxFlow 0", "incomeTaxFlow 0", "incomeTaxAuto 0"})
        EXPECT_EQ(next("showIncomeTaxEvent"), event);
}

TEST_F(CustomFunctionsTest, afterHerGoodbyeMumAsksForNothing)
{
    CustomFunctions::execute({"mumLastWords", "0"});
    for (int turn = 0; turn < 20; ++turn) {
        CustomFunctions::execute({"nag", "0"});
        EXPECT_EQ(life.gameTimeline().schedule().front().gameEventId(), "auntNagMarriage");
    }
}

TEST_F(CustomFunctionsTest, aDeathInTheFamily)
{
    life.lifestyle().setExpense("id_dad_dialysis", 1500);
    const int stress = life.attributes().getAttribute(Attributes::STRESS);
    ScriptParser::parseFunction(GameEventParser::getFunction("dadPassesAway"));
    ScriptParser::parseFunction(GameEventParser::getFunction("dadPassAwayCutScene"));
    EXPECT_FALSE(life.specialEvents().isDadAlive());
    EXPECT_FALSE(life.lifestyle().getExpense("id_dad_dialysis"));
    EXPECT_EQ(life.attributes().getAttribute(Attributes::STRESS), stress + 5);
    const auto& schedule = life.gameTimeline().schedule();
    EXPECT_TRUE(std::any_of(schedule.begin(), schedule.end(), [](const GameEventSchedule& event) {
        return event.gameEventId() == "mumLastWords" && event.date() == Date(2021, 2, 15);
    }));
}
