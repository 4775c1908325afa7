#include "life/person/LifeCards.h"

#include "life/clock/GameTimeline.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "life/save/Variables.h"
#include "tests/life/Life.h"

#include <gmock/gmock.h>

class LifeCardsTest : public Life {};

TEST_F(LifeCardsTest, offersTheDecisionsThatAreOpen)
{
    life.setIsTutorial(true);
    EXPECT_THAT(
        life.lifecards().getActiveLifeCards(), testing::ElementsAre("marriage", "house", "buy_car", "get_a_job"));

    life.setIsTutorial(false);
    life.player().setIsMarried(true);
    life.career().setIsWorking(true);
    life.specialEvents().setIsRetirementLifeCardUnlocked(true);
    life.specialEvents().setIsFindAJobLifeCardUnlocked(true);
    life.specialEvents().setIsAdoptAPetLifeCardUnlocked(true);
    EXPECT_THAT(
        life.lifecards().getActiveLifeCards(), testing::ElementsAre("retire", "child", "house", "buy_car", "pet"));
}

TEST_F(LifeCardsTest, remembersWhatWasPlayed)
{
    LifeCards& cards = life.lifecards();
    goTo({2031, 3, 1});
    cards.addRecord(LifeCards::ID_MARRIAGE, 2030);
    cards.endEpisode();
    cards.addRecord(LifeCards::ID_HOUSE);
    const Tree saved = cards.save();
    cards.reset();
    cards.load(saved);
    EXPECT_EQ(cards.currentEpisodeIndex(), 1);
    ASSERT_EQ(cards.lifeCardRecords().size(), 2u);
    EXPECT_EQ(cards.lifeCardRecords()[1].id(), "house");
    EXPECT_EQ(cards.lifeCardRecords()[1].yearPlayed(), 2031);
}
