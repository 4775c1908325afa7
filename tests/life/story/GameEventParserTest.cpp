#include "life/story/GameEventParser.h"
#include "life/clock/GameEventSchedule.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Kids.h"
#include "life/person/SpecialEvents.h"
#include "life/story/NpcId.h"
#include "tests/life/Life.h"

struct Calendar : Life {
    static const GameEventSchedule& find(const std::vector<GameEventSchedule>& events, const std::string& id)
    {
        return *std::find_if(events.begin(), events.end(), [&](auto& event) { return event.gameEventId() == id; });
    }
};

TEST_F(Calendar, datesMayLieInARangeAndAreRemembered)
{
    const auto first = GameEventParser::getFixedEvents(0);
    EXPECT_EQ(first.size(), 32u);
    EXPECT_EQ(find(first, "setGradTrip").date(), Date(2014, 5, 9));
    EXPECT_EQ(life.specialEvents().gradTripDate(), Date(2014, 5, 9));
    EXPECT_TRUE(find(first, "updateStockHistory1d").isPassive());

    for (int i = 0; i < 50; ++i) {
        const Date arrest = find(GameEventParser::getFixedEvents(3), "checkDadCardiacArrest").date();
        EXPECT_GE(arrest, Date(2034, 9, 2));
        EXPECT_LE(arrest, Date(2034, 11, 18));
        const Date aunt = find(GameEventParser::getFixedEvents(4), "auntActiveAging").date();
        EXPECT_GE(aunt, Date(2036, 0, 3));
        EXPECT_LE(aunt, Date(2039, 11, 28));
    }
    EXPECT_TRUE(GameEventParser::getFixedEvents(5).empty());
}

TEST_F(Calendar, aChildGrowsUpByItsOwnPlan)
{
    life.kids().giveBirth();
    const bool isGoingJc = life.kids().getKidAt(0).isGoingJc();
    const auto plan = GameEventParser::getKidEvents(0, {2020, 0, 31});
    EXPECT_EQ(find(plan, "kidBabyBonus").date(), Date(2020, 2, 2)); // there is no 31 February
    EXPECT_EQ(find(plan, "kidGameConsole").date(), Date(2035, 9, 6));
    EXPECT_EQ(std::any_of(plan.begin(), plan.end(), [](auto& event) { return event.gameEventId() == "kidGoesJc"; }),
        isGoingJc);
}

TEST_F(Calendar, someRandomEventsNeedAChildOfTheRightAge)
{
    const std::string swimming = GameEventParser::getRandomEvents(1)[10].exception;
    EXPECT_TRUE(GameEventParser::parseException(swimming)); // nobody to swim with
    EXPECT_TRUE(GameEventParser::parseException("custom(kidLegoSet)"));
    EXPECT_EQ(GameEventParser::getKidIndexForRandomEvent("kidLegoSet"), -1);
    life.kids().giveBirth();
    EXPECT_EQ(GameEventParser::getKidIndexForRandomEvent("kidLegoSet"), -1); // too young to ask for toys
    const Date birth = life.gameTimeline().currentDate();
    goTo({birth.year() + 3, 5, 14});
    EXPECT_FALSE(GameEventParser::parseException("custom(kidLegoSet)"));
    EXPECT_EQ(GameEventParser::getKidIndexForRandomEvent("kidLegoSet"), 0);
    EXPECT_FALSE(GameEventParser::parseException(""));
    EXPECT_FALSE(GameEventParser::parseException("custom(somethingElse)"));
}

TEST_F(Calendar, theDeadDontVisit)
{
    EXPECT_EQ(GameEventParser::getEventDetails("mumMercyRelief")->npc(), NpcId::ID_MAMA);
    life.specialEvents().setIsMumAlive(false);
    EXPECT_EQ(GameEventParser::getEventDetails("mumMercyRelief")->npc(), NpcId::ID_AUNT);
    EXPECT_FALSE(GameEventParser::getEventDetails("noSuchEvent"));
}

TEST_F(Calendar, aTitleBetweenTheEventsChangesNothing)
{
    const std::string table = Outside::instance().readTable("EventDetails");
    GameEventParser::parseEventDetails("EventDetails",
        "0\n1\nold\tHDB\tPAPA\t\tChat\ta\nbad\tMARS\tPAPA\tsfx_party\tFunction\tb\t\t<data>\nChapter "
        "2\tHDB\tNON\t\tChat\tc\n"
        "\t\t\t\tFunction\td\t\t3\nold\tCBD\tNON\t\tFlow\te\n");
    const GameEventDetails bad = *GameEventParser::getBlock("bad");
    const GameEventDetails old = *GameEventParser::getBlock("old");
    GameEventParser::parseEventDetails("EventDetails", table);
    EXPECT_EQ(bad.backgroundId, -1);
    EXPECT_EQ(bad.sound, "Event_Party");
    ASSERT_EQ(bad.eventDatas.size(), 2u);
    EXPECT_TRUE(bad.eventDatas[0].useGivenData);
    EXPECT_EQ(bad.eventDatas[1].typeType, 3);
    EXPECT_EQ(old.eventDatas.size(), 1u); // the later block is the event
}
