#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/person/SpecialEvents.h"
#include "life/person/Thoughts.h"
#include "life/story/GameEventParser.h"
#include "tests/life/Life.h"

#include <gmock/gmock.h>

#include <cmath>

using testing::ElementsAre;

namespace {

struct Recorder : CommandTarget {
    std::vector<std::string> commands;
    void parseCommand(const std::string& name, const std::vector<std::string>&) override { commands.push_back(name); }
};

}

TEST(Script, splitsACellIntoItsCommands)
{
    const CallList& calls
        = ScriptParser::parseCell("addAttribute(STRESS, -4) skip(1), finLit(Crash Event (first time only)), skip(2");
    ASSERT_EQ(calls.size(), 3u); // the last bracket stays open
    EXPECT_EQ(calls[0].name, "addAttribute");
    EXPECT_THAT(calls[0].arguments, ElementsAre("STRESS", "-4"));
    EXPECT_THAT(calls[2].arguments, ElementsAre("Crash Event (first time only)"));
    EXPECT_TRUE(ScriptParser::parseCell("[handled in the dialog itself]").empty());
}

TEST(Script, whatIsPaidForComesAfterThePayment)
{
    const CallList& calls = ScriptParser::parseCell("pay(1), enjoy(2), skip(1)");
    Recorder first, second;
    ScriptParser::readLines(first, calls, false, "pay");
    ScriptParser::readLines(second, calls, true, "pay");
    EXPECT_THAT(first.commands, ElementsAre("pay"));
    EXPECT_THAT(second.commands, ElementsAre("enjoy", "skip"));
}

struct ScriptInALife : Life {};

TEST_F(ScriptInALife, conditions)
{
    struct Case {
        const char* condition;
        bool holds;
    };
    for (const auto& [condition, holds] : {
             Case{"", true},
             Case{"GameManager.instance.account.overspent > 0", false},
             Case{"!GameManager.instance.specialEvents.isMumAlive", false},
             Case{"GameManager.instance.lifestyle.getExpense(id_dad_insurance) == null", true},
             Case{"GameManager.instance.creditCards.getCreditCard(0).isActive", false},
             Case{"null == 0", false},
             Case{"3 == 3.0", true},
             Case{"TRUE || false && false", false}, // "&&" is looked for first
             Case{"false && true || true", false},
             Case{"GameManager.instance.weather.isSunny", false},
             Case{"GameManager.instance.kids.getKidAt(7).age > 3", false},
         })
        EXPECT_EQ(ScriptParser::parseIfStatement(condition), holds) << condition;
}

TEST_F(ScriptInALife, expressions)
{
    EXPECT_EQ(ScriptParser::resolveExpression("id_dad_insurance").asText(), "id_dad_insurance");
    EXPECT_EQ(ScriptParser::resolveExpression("").number(), 0);
    EXPECT_TRUE(ScriptParser::resolveExpression("null").isNull());
    EXPECT_TRUE(std::isnan(ScriptParser::resolveExpression("<cost> * 2").number()));

    life.thoughts().setTurnsLeft(3);
    ScriptParser::direct({"GameManager.instance.thoughts.turnsLeft--"});
    ScriptParser::direct({"GameManager.instance.specialEvents.isDadAlive = false"});
    ScriptParser::direct({"GameManager.instance.stocks.addPrecrashEvent"}); // only looked at
    ScriptParser::direct({"GameManager.instance.player.isMale = false"}); // not a cell's business
    EXPECT_EQ(life.thoughts().turnsLeft(), 2);
    EXPECT_FALSE(life.specialEvents().isDadAlive());
}

TEST_F(ScriptInALife, aFunctionQueuesWhatFollows)
{
    const auto run = [&](const char* function, int data = -1) {
        ScriptParser::parseFunction(GameEventParser::getFunction(function), data);
        return life.gameTimeline().schedule().empty() ? GameEventSchedule{} : life.gameTimeline().schedule().front();
    };
    EXPECT_EQ(run("checkOverspent").gameEventId(), "playerNoOverspent");
    EXPECT_EQ(run("checkKidSecondary", 2).gameEventId(), "kidGoesSecondaryMale");
    EXPECT_EQ(run("checkKidSecondary", 2).data(), 2);

    life.lifestyle().setExpense("id_kid_laptop1", 100);
    EXPECT_NE(run("kidFinishPayingLaptop", 0).gameEventId(), "kidFinishPayingLaptopNotice");
    EXPECT_EQ(run("kidFinishPayingLaptop", 1).gameEventId(), "kidFinishPayingLaptopNotice");
    EXPECT_EQ(run("kidFinishPayingLaptop", 1).data(), 1);
    EXPECT_FALSE(life.lifestyle().getExpense("id_kid_laptop1"));
}
