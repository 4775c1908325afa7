#include "life/clock/GameTimeline.h"

#include "life/clock/GameDate.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/story/GameEventParser.h"
#include "tests/life/Life.h"

using Schedule = GameEventSchedule;

// The calendar alone: no chapter has filled it, and events are only noted down.
class GameTimelineTest : public Life {
protected:
    GameTimelineTest()
    {
        calendar.newEventSignal.add(&listener, [this](const std::string& id, bool, int) {
            played.push_back(id);
            calendar.eventCompleted();
        });
        calendar.setCurrentDate({2014, 5, 1});
    }

    std::vector<std::string> playAll()
    {
        played.clear();
        for (int frame = 0; frame < 50; ++frame)
            calendar.update(0.25); // a day, unless an event is due
        return played;
    }

    Listener listener;
    GameTimeline& calendar = life.gameTimeline();
    std::vector<std::string> played;
    const Date today{2014, 5, 1};
};

TEST_F(GameTimelineTest, playsEventsInTheOrderThatPlayersExpect)
{
    calendar.addPassiveGameEvent(today, "passive");
    calendar.addGameEvent(today.plusDays(-1), "yesterday");
    calendar.addGameEventToday("today");
    calendar.addGameEventToday("today too");
    calendar.addNextEvent("second");
    calendar.addNextEvent("first");
    EXPECT_EQ(playAll(), (std::vector<std::string>{"first", "second", "yesterday", "today", "today too"}));

    // One more entry puts the whole day in order: what is overdue goes first.
    calendar.setCurrentDate(today);
    calendar.addGameEvent(today.plusDays(-1), "yesterday");
    calendar.addNextEvent("next");
    calendar.addGameEventToday("today");
    EXPECT_EQ(playAll(), (std::vector<std::string>{"yesterday", "next", "today"}));
}

TEST_F(GameTimelineTest, paysTheLastMonthBeforeTheReviewOfTheEpisode)
{
    calendar.addGameEventToday("visit");
    calendar.addGameEventToday("episode_ended");
    calendar.addGameEventToday("late visit");
    calendar.addGameEventToday("month_ended");
    EXPECT_EQ(playAll(), (std::vector<std::string>{"visit", "month_ended", "episode_ended", "late visit"}));
}

TEST_F(GameTimelineTest, givesTheRaiseBeforeTheActEnds)
{
    life.career().setIsWorking(true);
    calendar.addGameEventToday("act_1_ended");
    calendar.addPassiveGameEvent(today, "year_ended");
    life.career().payRaiseSignal.add(&listener, [this] { calendar.addGameEventToday("payRaise"); });
    EXPECT_EQ(playAll(), (std::vector<std::string>{"payRaise", "act_1_ended"}));
}

TEST_F(GameTimelineTest, removesTheFirstEventThatIsMeant)
{
    struct Case {
        std::optional<Date> date;
        int data;
        std::vector<std::string> left; // by data
    };
    const Date other = today.plusDays(2);
    for (const Case& test : {Case{{}, -1, {"2", "3"}}, Case{other, -1, {"1", "3"}}, Case{{}, 3, {"1", "2"}},
             Case{today.plusDays(9), -1, {"1", "2", "3"}}, Case{other, 1, {"2", "3"}}}) {
        calendar.clearEventSchedule();
        for (int data = 1; data <= 3; ++data)
            calendar.addGameEvent(today.plusDays(data), "petSick", data);
        calendar.removeGameEvent("petSick", test.date, test.data);
        std::vector<std::string> left;
        for (const Schedule& entry : calendar.schedule())
            left.push_back(std::to_string(entry.data()));
        EXPECT_EQ(left, test.left);
    }
}

TEST_F(GameTimelineTest, passesFourDaysASecondInTheFirstChapter)
{
    for (int frame = 0; frame < 3; ++frame)
        calendar.update(0.1);
    EXPECT_EQ(calendar.currentDateString(), "2014-06-02");
    calendar.update(0.201); // 0.2 of a day was left over
    EXPECT_EQ(calendar.currentDateString(), "2014-06-03");
}

TEST_F(GameTimelineTest, stopsOnTheDayOfAVisitHoweverLongAFrameTakes)
{
    calendar.setChapterId(GameTimeline::CHAPTER_3);
    calendar.addPassiveGameEvent(today.plusDays(1), "updateStockHistory1y");
    calendar.addGameEvent(today.plusDays(10), "visit");
    calendar.update(1);
    EXPECT_EQ(calendar.currentDate(), today.plusDays(10));
    calendar.update(1);
    calendar.update(1);
    EXPECT_EQ(calendar.currentDate(), today.plusDays(10));
    EXPECT_EQ(played, std::vector<std::string>{"visit"});
}

TEST_F(GameTimelineTest, bringsRecurringEventsBackOnTheirDay)
{
    struct Case {
        const char* name;
        int type;
        Date first;
        std::vector<std::string> dates;
    };
    life.player().setBirthday({1992, 1, 29});
    const Case cases[]{
        {"month end", Schedule::RECURRING_LAST_DAY_OF_MONTH, {2015, 0, 31}, {"2015-02-28", "2015-03-31"}},
        {"month end in a leap year", Schedule::RECURRING_LAST_DAY_OF_MONTH, {2016, 0, 31},
            {"2016-02-29", "2016-03-31"}},
        {"the 31st of every month", Schedule::RECURRING_MONTHLY, {2015, 0, 31}, {"2015-03-03", "2015-04-03"}},
        {"29 February of every year", Schedule::RECURRING_YEARLY, {2016, 1, 29}, {"2017-03-01", "2018-03-01"}},
        {"birthday on 29 February", Schedule::RECURRING_BIRTHDAY, {2014, 1, 28}, {"2015-02-28", "2016-02-29"}},
    };
    for (const Case& test : cases) {
        Schedule entry(test.first, "event", false, 0, test.type);
        for (const std::string& date : test.dates) {
            entry.next(entry.date());
            EXPECT_EQ(entry.date().text(), date) << test.name;
        }
    }
}

TEST_F(GameTimelineTest, listsNoMonthBeforeTheGameBegan)
{
    using Month = GameTimeline::Month;
    calendar.setCurrentDate({2014, 6, 31});
    EXPECT_EQ(calendar.getPast6Months(), (std::vector<Month>{{6, 2014}, {5, 2014}}));
    life.gameDate().load(Tree::object()); // a game of the first releases
    EXPECT_EQ(calendar.getPast6Months(),
        (std::vector<Month>{{6, 2014}, {5, 2014}, {4, 2014}, {3, 2014}, {2, 2014}, {1, 2014}}));
}

// --- A life with its chapters

class NewLifeTest : public Life {
protected:
    void begin()
    {
        life.player().setGender(Player::GENDER_MALE);
        life.player().setBirthday({1990, 8, 15});
        life.gameTimeline().startGame();
    }
};

TEST_F(NewLifeTest, beginsWithItsGreatDatesSet)
{
    begin();
    EXPECT_EQ(life.gameTimeline().currentDateString(), "2014-06-01");
    EXPECT_EQ(dateOf("episode_ended"), "2014-07-31");
    EXPECT_EQ(dateOf("month_ended"), "2014-06-30");
    EXPECT_EQ(dateOf("random_event"), "2014-08-02");
    EXPECT_EQ(dateOf("birthday"), "2014-09-15");
    EXPECT_EQ(dateOf("year_ended"), "2015-01-01");
    EXPECT_EQ(dateOf("careerCrisis"), "2024-12-01");
    EXPECT_EQ(dateOf("act_1_ended"), "2025-01-01");
}

TEST_F(NewLifeTest, goesThroughFiveChaptersAndOn)
{
    begin();
    GameTimeline& calendar = life.gameTimeline();
    std::vector<std::string> ends;
    for (int episode = 0; episode < 7 + 4 + 5 + 10 + 12 + 2; ++episode) {
        calendar.setCurrentDate(calendar.episodeEndDate());
        if (calendar.episodesLeft() == 1)
            ends.push_back(calendar.episodeEndDate().text());
        calendar.endEpisode();
    }
    // A life that is not over when the last chapter is gets one year more at a time.
    EXPECT_EQ(ends,
        (std::vector<std::string>{
            "2015-01-31", "2019-12-31", "2024-12-31", "2034-12-31", "2046-12-31", "2047-12-31", "2048-12-31"}));
    EXPECT_EQ(calendar.chapterId(), GameTimeline::CHAPTER_5);
}

TEST_F(NewLifeTest, playsAnEventOfAnEpisodesLastDayOnce)
{
    GameEventParser::parseFixedEvents("Fixed", "0\nEvent ID\nlastDayParty\t1\t2013\t7\t31\t\t\n");
    begin();
    EXPECT_EQ(dateOf("lastDayParty"), "2014-07-31");
    GameTimeline& calendar = life.gameTimeline();
    calendar.setCurrentDate(calendar.episodeEndDate());
    calendar.clearEventSchedule();
    calendar.endEpisode();
    EXPECT_EQ(dateOf("lastDayParty"), "never");
    GameEventParser::parseFixedEvents("Fixed", Outside::instance().readTable("Fixed"));
}

TEST_F(NewLifeTest, aChallengeBeginsAMonthLaterAndNoMonthEndPullsTheClockBack)
{
    life.setMode(GameManager::MODE_CHALLENGE);
    begin();
    EXPECT_EQ(life.gameTimeline().currentDateString(), "2014-07-01");
    EXPECT_EQ(dateOf("month_ended"), "2014-07-31");
    EXPECT_EQ(dateOf("addLifestyleExpenses"), "2014-07-01");
}

TEST_F(NewLifeTest, aDeveloperStartsOnTheFirstDayOfAChapterAndNothingPullsTheClockBack)
{
    const std::string firstDays[]{"2014-09-01", "2015-01-01", "2022-06-01", "2034-06-01", "2059-06-01"};
    for (int chapter = 1; chapter <= 5; ++chapter) {
        life.reset();
        GameManager::hack = chapter;
        begin();
        GameManager::hack = 0;
        const GameTimeline& calendar = life.gameTimeline();
        EXPECT_EQ(calendar.chapterId(), chapter - 1);
        EXPECT_EQ(calendar.currentDateString(), firstDays[chapter - 1]);
        EXPECT_GE(calendar.schedule().front().date(), calendar.currentDate());
        EXPECT_NE(dateOf("birthday"), "never");
        const auto isYearEnd = [](const Schedule& entry) { return entry.gameEventId() == "year_ended"; };
        EXPECT_EQ(std::count_if(calendar.schedule().begin(), calendar.schedule().end(), isYearEnd), 1);
        EXPECT_EQ(life.career().isWorking(), chapter < 5);
    }
}
