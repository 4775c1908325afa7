#include "base/Text.h"
#include "events/pages/PageRegistry.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Player.h"
#include "life/save/SaveManager.h"
#include "life/tables/TextTable.h"
#include "tests/life/Life.h"
#include "tests/player/AutomaticPlayer.h"
#include "tests/player/Somebody.h"
#include "tests/player/TouchPlayer.h"

#include <gmock/gmock.h>
#include <set>

namespace {

// What may differ: how long somebody sat there, how many games were begun, and the
// lessons that only a screen gives. In one of them the player confirms what they
// spend on transport, which is looked at again a month later.
Tree saveOf(GameManager& life)
{
    Tree tree = life.save();
    tree.erase("elapsed");
    tree.erase("gameId");
    tree["player"].erase("isFinLitTutorialShown");
    std::set<std::string> schedule;
    for (const Tree& entry : tree["gameTimeline"]["gameEventSchedules"]) {
        if (entry.at("gameEventId") != "checkTransportExpenseNotice")
            schedule.insert(entry.dump());
    }
    tree["gameTimeline"]["gameEventSchedules"] = schedule;
    return tree;
}

}

// A life lived in the head, and the same with a finger on the screen.
struct LivesByTouch : Life {
    void liveTwice(const Somebody& somebody, int years)
    {
        SCOPED_TRACE(testing::PrintToString(somebody));
        Tree unseen;
        {
            AutomaticPlayer player{somebody.character, somebody.seed};
            player.beginLife(somebody.gender, somebody.race);
            player.live(years);
            unseen = saveOf(life);
        }
        life.reset();
        TouchPlayer player{robot, somebody.character, somebody.seed};
        player.beginLife(somebody.gender, somebody.race);
        player.live(years);
        EXPECT_THAT(player.faults(), testing::IsEmpty());
        const Tree differences = Tree::diff(unseen, saveOf(life));
        EXPECT_EQ(differences.size(), 0u) << "First " << differences.front();
        if (player.isOver())
            robot.waitFor("MainMenuScene");
    }

    Robot robot;
};

// Forgotten in one of these lists, a decision would be missed only by the few lives
// that come by it.
TEST_F(LivesByTouch, findEveryDecisionOfAnEventInAllLists)
{
    TouchPlayer player{robot, "saver", 1};
    player.beginLife(Player::GENDER_MALE, Player::RACE_CHINESE); // the game has its pages from now on
    enum { TYPE = 4, NAME = 5 };
    for (const TableRow& row : tableRows(Outside::instance().readTable("EventDetails"), LineBreaks::KEEP)) {
        const std::string& name = row[NAME];
        if (lowerCase(row[TYPE]) != "flow")
            continue;
        EXPECT_TRUE(PageRegistry::has(name)) << name << " is not in src/flows/Flows.cpp";
        EXPECT_TRUE(Flows::has(name)) << name << " is not in tests/player/Flows.cpp";
        EXPECT_TRUE(TouchFlows::has(name)) << name << " is not in tests/player/TouchFlows.cpp";
    }
}

struct ShortLifeByTouch : LivesByTouch, testing::WithParamInterface<int> {};

TEST_P(ShortLifeByTouch, isTheSame)
{
    liveTwice(Somebody{GetParam()}, 4);
}

INSTANTIATE_TEST_SUITE_P(Of, ShortLifeByTouch, testing::Range(0, 10));

TEST_F(LivesByTouch, areTheSameToTheEnd)
{
    liveTwice(Somebody{7}, 100); // who buys homes and cars
}

TEST_F(LivesByTouch, areTheSameForWhoeverLeavesAfterEachOfTheFirstVisits)
{
    const Date lastDay{2014, 6, 31}; // of the first episode
    const auto begin = [&](Person& player) { player.beginLife(Player::GENDER_FEMALE, Player::RACE_INDIAN); };
    const auto withoutChance = [&] {
        Tree tree = saveOf(life);
        for (const char* part : {"stocks", "loans", "history"})
            tree.erase(part);
        return tree;
    };
    Tree stayed;
    {
        AutomaticPlayer player{"saver", 3};
        begin(player);
        while (today() < lastDay)
            player.liveADay();
        stayed = withoutChance();
    }
    life.reset();
    TouchPlayer player{robot, "saver", 3};
    begin(player);
    std::set<std::string> visits;
    player.whenEventEnded = [&](const std::string& id) { visits.insert(id); };
    while (today() < lastDay && !player.isOver()) {
        const std::size_t before = visits.size();
        player.liveADay();
        if (visits.size() > before && today() < lastDay)
            player.leaveAndComeBack();
    }
    EXPECT_THAT(player.faults(), testing::IsEmpty());
    const Tree differences = Tree::diff(stayed, withoutChance());
    EXPECT_EQ(differences.size(), 0u) << "First " << differences.front();
}

TEST_F(LivesByTouch, areSavedLongBeforeTheirEpisodeEnds)
{
    TouchPlayer player{robot, "saver", 3};
    player.beginLife(Player::GENDER_FEMALE, Player::RACE_INDIAN);
    while (today() < Date{2016, 8, 1}) // in the middle of two years
        player.liveADay();
    const std::string date = SaveManager::getSaves().at(0).at(SaveManager::INFO_DATE);
    EXPECT_THAT(date, testing::EndsWith("/2016"));
}
