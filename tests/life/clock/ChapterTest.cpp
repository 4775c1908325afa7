#include "life/clock/Chapter.h"

#include "life/clock/Chapters.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "tests/life/Life.h"

#include <gmock/gmock.h>

class ChapterTest : public Life {};

TEST_F(ChapterTest, spacesRandomEventsByChapter)
{
    EXPECT_EQ(Chapter1().getNextRandomEventDate({2014, 5, 1}).text(), "2014-08-02");
    EXPECT_EQ(Chapter1().getNextRandomEventDate({2014, 7, 2}).text(), "2014-08-30");
    EXPECT_EQ(Chapter2().getNextRandomEventDate({2015, 0, 31}).text(), "2015-10-01");
    EXPECT_EQ(Chapter5().getNextRandomEventDate({2034, 11, 31}).text(), "2035-12-31");
}

TEST_F(ChapterTest, neverDrawsTheSameEventTwiceInARowNorWhatDoesNotFit)
{
    const auto chapter = Chapter::create(GameTimeline::CHAPTER_1);
    std::string last;
    int bonuses = 0;
    for (int turn = 0; turn < 300; ++turn) {
        const std::string id = chapter->getRandomEventId();
        ASSERT_FALSE(id.empty());
        EXPECT_NE(id, last);
        EXPECT_NE(id, "workOvertime"); // nobody works yet
        bonuses += id == "friendBonus";
        last = id;
    }
    EXPECT_EQ(bonuses, 1); // comes only once
}

TEST_F(ChapterTest, offersTheThoughtsOfTheDay)
{
    GameTimeline& calendar = life.gameTimeline();
    const auto chapter = Chapter::create(GameTimeline::CHAPTER_1);
    life.setChapter(Chapter::create(GameTimeline::CHAPTER_1));
    calendar.setCurrentDate({2014, 5, 10}); // after the trip was planned, before the hobbies are
    life.pets().addPet(Pet::TYPE_DOG, "Rex", Player::GENDER_MALE, Pet::FOOD_DRY, {2014, 0, 1}, "Rocky");
    life.pets().addPet(Pet::TYPE_CAT, "Tom", Player::GENDER_MALE, Pet::FOOD_DRY, {2014, 0, 1}, "Leo");
    EXPECT_THAT(chapter->getDefaultThoughts(),
        testing::ElementsAre("upgradeSkills", "exercise", "meetFriends", "dogActivity", "catActivity", "travel"));

    SpecialEvents& story = life.specialEvents();
    calendar.setCurrentDate({2014, 8, 1});
    story.setIsDadDialysisThoughtUnlocked(true);
    EXPECT_THAT(chapter->getDefaultThoughts(), testing::Contains("wisdomToothacheThought"));
    EXPECT_THAT(chapter->getDefaultThoughts(), testing::Contains("dadDialysisThought"));
    story.setIsWisdomToothRemoved(true);
    story.setIsDadAlive(false);
    EXPECT_THAT(chapter->getDefaultThoughts(), testing::Not(testing::Contains("wisdomToothacheThought")));
    EXPECT_THAT(chapter->getDefaultThoughts(), testing::Not(testing::Contains("dadDialysisThought")));
}
