#include "life/story/Story.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Career.h"
#include "life/person/LifeCards.h"
#include "life/person/Player.h"
#include "life/person/Thoughts.h"
#include "life/story/Acts.h"
#include "tests/life/FirstDay.h"

// Somebody with a job, in the first days of a game.
struct StoryTest : FirstDay {
    StoryTest()
    {
        life.gameTimeline().startGame();
        life.gameTimeline().clearEventSchedule();
        life.career().setJob(Occupation::ENGINEER, 1, 3500);
    }

    void visit(const std::string& event, bool isRandom)
    {
        ASSERT_NE(story.beginEvent(event, isRandom), nullptr);
        story.keepAsThought();
        story.endEvent();
        story.visitorLeft();
    }

    Story story;
};

TEST_F(StoryTest, chanceLeavesTimeToThinkAndFriendsLeaveThoughts)
{
    visit("tipReserve", false);
    EXPECT_TRUE(life.thoughts().getThoughts().empty());

    life.thoughts().setTurnsReduced(1);
    visit("friendDrinks", true);
    EXPECT_EQ(life.thoughts().turnsLeft(), life.career().getTurnsGiven() - 1);
    std::vector<std::string> kept;
    for (const Thought& thought : life.thoughts().getThoughts()) {
        if (!thought.isDefault())
            kept.push_back(thought.id());
    }
    EXPECT_EQ(kept, std::vector<std::string>{"tipReserve"});

    life.thoughts().setTurnsLeft(0);
    life.player().setState(Player::STATE_SICK);
    visit("friendDrinks", true);
    EXPECT_EQ(life.thoughts().turnsLeft(), 0) << "nobody goes out with a fever";
}

TEST_F(StoryTest, theBankWaitsForTheFirstOfOctober)
{
    life.career().salary80kPerAnnumSignal.dispatch();
    goTo({2014, 11, 5});
    life.career().salary80kPerAnnumSignal.dispatch();
    EXPECT_EQ(datesOf("skywardCreditCardOffer"), (std::vector<Date>{{2014, 9, 2}, {2014, 11, 5}}));
}

TEST_F(StoryTest, nobodyRetiresInTheirFirstYear)
{
    EXPECT_EQ(Story::playLifeCard(LifeCards::ID_RETIRE), "You cannot retire in this chapter.");
    life.gameTimeline().setChapterId(GameTimeline::CHAPTER_2);
    EXPECT_EQ(Story::playLifeCard(LifeCards::ID_RETIRE), "");
    life.player().setAge(65);
    Story::playLifeCard(LifeCards::ID_RETIRE);
    EXPECT_EQ(datesOf("retire").size(), 1u);
}

TEST_F(StoryTest, whoCanPayForTheDialysisPays)
{
    struct Case {
        int salary;
        bool isMarried, isSpouseWorking;
        int perHead;
        const char* event;
    };
    for (const Case& c : {Case{2850, false, false, 950, "dadDialysisPaymentLowIncome"},
             Case{2853, false, false, 951, "dadDialysisPayment"}, Case{3900, true, false, 975, "dadDialysisPayment"},
             Case{5000, true, true, 2500, "dadDialysisPayment"}}) {
        life.career().hackSalary(c.salary);
        life.player().setIsMarried(c.isMarried);
        life.player().setIsSpouseWorking(c.isSpouseWorking);
        EXPECT_EQ(Acts::getHouseholdIncomePerHead(), c.perHead);
        EXPECT_EQ(Acts::getDialysisPaymentEvent(), c.event) << c.salary;
    }
    life.lifestyle().setExpense(RecurringExpense::ID_DAD_INSURANCE, 50);
    EXPECT_EQ(Acts::getDialysisPaymentEvent(), "dadDialysisPaymentInsurance");
}

TEST_F(StoryTest, theSecondActBeginsWithTheFather)
{
    Acts::beginSecondAct();
    std::vector<std::string> events;
    for (const auto& entry : life.gameTimeline().schedule())
        events.push_back(entry.gameEventId());
    EXPECT_EQ(events, (std::vector<std::string>{"dadDialysisThoughtUnlocked", "retireUnlocked", "dadInsuranceRegret"}));
}
