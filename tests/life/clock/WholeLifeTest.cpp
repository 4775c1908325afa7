#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/person/Attributes.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/save/SaveCheck.h"
#include "life/save/Variables.h"
#include "life/story/Pages.h"
#include "life/story/Story.h"
#include "tests/life/Life.h"
#include "tests/life/money/Books.h"

// A life that nobody watches: every question gets the answer that costs least, as
// in a scene without a screen. In the lives of tests/player somebody answers. Only
// a first job, a child and a dog are a matter of course.
class WholeLifeTest : public Life {
protected:
    WholeLifeTest()
    {
        GameTimeline& calendar = life.gameTimeline();
        calendar.newEventSignal.add(&listener, [this](const std::string& id, bool, int data) { play(id, data); });
        calendar.episodeEndedSignal.add(&listener, [this] { endEpisode(); });
        life.player().setGender(Player::GENDER_FEMALE);
        life.player().setBirthday({1990, 2, 10});
        life.init();
        life.career().setJob(Occupation::ENGINEER, 1, 3500);
    }

    void play(const std::string& id, int data)
    {
        diary.push_back(life.gameTimeline().currentDateString() + " " + id);
        Pages::playThrough(id, data);
        if (id == "month_ended" && books)
            books->check();
        if (id == "kidResult" && !life.kids().isConceived())
            life.kids().pregnancyTestDone();
        if (id == "kidBorn")
            life.kids().giveBirth();
        life.gameTimeline().eventCompleted();
    }

    void endEpisode()
    {
        life.attributes().endEpisode();
        life.account().endEpisode();
        life.gameTimeline().endEpisode();
        const bool hadDog = life.pets().getDogMaleNamesLength() < 7;
        if (life.gameTimeline().chapterId() >= GameTimeline::CHAPTER_2 && !hadDog) {
            life.player().setIsMarried(true);
            life.pets().addPet(Pet::TYPE_DOG, "Rex", 0, Pet::FOOD_DRY, life.gameTimeline().currentDate(), "Rocky");
        }
        if (life.player().isMarried() && life.kids().getNumKids() == 0)
            life.kids().attemptToConceive();
        isSavePoint = true;
    }

    // A save must hold all that the future depends on: the next month is lived
    // twice, by the life that goes on and by the one that was loaded. Only the
    // share market has a mind of its own.
    void liveNextMonthTwice()
    {
        const Tree saved = life.save();
        const Date end = life.gameTimeline().currentDate().plusMonths(1);
        const auto liveNextMonth = [&] {
            Random::seedAll(7);
            life.gameTimeline().load(saved.at("gameTimeline"));
            live(end);
            Tree later = life.save();
            later.erase("stocks");
            return later;
        };
        ASSERT_EQ(SaveCheck::faultIn(saved), "");
        const Tree wentOn = liveNextMonth();

        life.reset();
        ASSERT_EQ(SaveCheck::faultIn(saved), "");
        life.load(saved);
        ASSERT_EQ(Tree::diff(saved, life.save()), Tree::array()) << life.gameTimeline().currentDateString();
        ASSERT_EQ(Tree::diff(wentOn, liveNextMonth()), Tree::array()) << "in the month before " << end.text();
    }

    void live(const Date& until, double secondsAFrame = 0.25)
    {
        for (int frame = 0; life.gameTimeline().currentDate() < until; ++frame) {
            ASSERT_LT(frame, 100000) << "the clock stands still on " << life.gameTimeline().currentDateString();
            life.advanceDay(secondsAFrame);
        }
    }

    std::vector<std::string> diary;
    std::optional<Books> books;
    Listener listener;
    bool isSavePoint = false;
};

TEST_F(WholeLifeTest, isLivedToItsEndAndSavedOnTheWay)
{
    const Date end{2044, 11, 11};
    while (life.gameTimeline().currentDate() < end && !HasFatalFailure()) {
        life.advanceDay(0.25);
        if (std::exchange(isSavePoint, false))
            liveNextMonthTwice();
    }
    EXPECT_EQ(life.gameTimeline().chapterId(), GameTimeline::CHAPTER_5);
    EXPECT_EQ(life.player().age(), 24 + 30);
    EXPECT_EQ(life.kids().getNumKids(), 1);
    EXPECT_EQ(life.pets().numPetsOwn(), 0);
}

TEST_F(WholeLifeTest, isAccountedForToTheDollar)
{
    books.emplace();
    live({2044, 10, 11});
}

TEST_F(WholeLifeTest, isTheSameOnASlowMachine)
{
    const Story story; // the boss comes when a year is over
    const Tree firstDay = life.save();
    const auto liveWith = [&](double secondsAFrame) {
        Random::seedAll(7);
        life.reset();
        life.load(firstDay);
        diary.clear();
        live({2020, 0, 31}, secondsAFrame);
        return diary;
    };
    EXPECT_EQ(liveWith(0.02), liveWith(1));
}
