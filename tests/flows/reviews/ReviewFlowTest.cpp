#include "flows/reviews/ReviewFlow.h"

#include "flows/reviews/LifeReviewFlow.h"
#include "life/money/Account.h"
#include "life/money/History.h"
#include "life/person/Attributes.h"
#include "life/person/LifeCards.h"
#include "life/person/Player.h"
#include "tests/robot/Screen.h"

struct ReviewFlowTest : Screen {
    ReviewFlowTest()
    {
        life.gameTimeline().startGame();
        life.player().setAge(25);
    }

    std::shared_ptr<ReviewFlow> open(const Story::Review& review)
    {
        const auto flow = std::make_shared<ReviewFlow>(review);
        flow->closedSignal().add(flow.get(), [this] { ++timesClosed; });
        flow->show();
        return flow;
    }

    // A year of a life: what was earned in it, and half of it spent.
    void live(int year, int income, const std::vector<const char*>& cards = {})
    {
        life.history().addRecord(HistoryRecord::createRecord({year, 5, 1}, "", income));
        life.history().addRecord(HistoryRecord::createRecord({year, 6, 1}, "", -income / 2));
        for (const char* card : cards)
            life.lifecards().addRecord(card, year);
        goTo({year + 1, 0, 1});
    }

    std::shared_ptr<LifeReviewFlow> openLife(int mostYears = INT_MAX)
    {
        const auto flow = std::make_shared<LifeReviewFlow>(mostYears);
        flow->closedSignal().add(flow.get(), [this] { ++timesClosed; });
        return gallery.put(flow, 0, 0);
    }

    int timesClosed = 0;
};

TEST_F(ReviewFlowTest, anEpisodeIsClosedByThePlayerAndThePageByTheGame)
{
    life.lifecards().addRecord(LifeCards::ID_GRADUATION);
    life.lifecards().endEpisode();
    for (const char* card : {LifeCards::ID_HOUSE, LifeCards::ID_CAR, LifeCards::ID_HOUSE})
        life.lifecards().addRecord(card);
    life.attributes().setAttribute(Attributes::STRESS, 0); // an empty meter is as long as any
    const auto review = open({31240, 24905, {6, -7, 0, -16}, false});
    gallery.show("review");
    for (const char* words : {"$31,240", "$24,905", "+6", "-7", "+0", "-16", "Buy House", "2", "Buy Car"})
        EXPECT_TRUE(robot.sees(words)) << words;
    EXPECT_FALSE(robot.sees("Graduation"));

    const int episode = life.gameTimeline().episode();
    robot.tap("btn_ok");
    EXPECT_THROW(robot.tap("btn_ok"), std::exception);
    EXPECT_EQ(life.gameTimeline().episode(), episode + 1);
    EXPECT_EQ(timesClosed, 1);
    EXPECT_TRUE(review->stage());
}

TEST_F(ReviewFlowTest, aRichEpisodeWithoutDecisions)
{
    open({12345678, 9876543, {-100, 100, -50, 94}, false});
    gallery.show("review-rich");
    EXPECT_TRUE(robot.sees("No Life Cards were played."));
    EXPECT_FALSE(robot.sees("btn_arrow"));
}

TEST_F(ReviewFlowTest, theLongestLife)
{
    const std::vector<const char*> decisions{LifeCards::ID_GET_A_JOB, LifeCards::ID_CAR, LifeCards::ID_HOUSE,
        LifeCards::ID_MARRIAGE, LifeCards::ID_CHILD, LifeCards::ID_UNRETIRE};
    for (int year = 0; year < 54; year += 2) {
        live(2014 + year, 40000 + 2000 * year, {decisions[std::size_t(year / 2 % 6)]});
        live(2015 + year, 41000 + 2000 * year);
    }
    for (int year = 2068; year < 2073; ++year)
        live(year, 150000);
    live(2073, 2345678, {LifeCards::ID_RETIRE, LifeCards::ID_PET, LifeCards::ID_SELL_HOUSE});
    life.account().initSavings(98765432);
    openLife();
    gallery.show("life");
    for (int i = 0; i < 24; ++i)
        robot.tap("btn_arrow");
    robot.tap("sell_house").wait(0.6);
    gallery.show("life-end");
    EXPECT_TRUE(robot.sees("2073"));
    robot.tap(415, 90);
    gallery.show("life-amount");
    EXPECT_TRUE(robot.sees("2,345,678"));
}

TEST_F(ReviewFlowTest, theSecondActLooksBackOnItsOwnYears)
{
    live(2014, 20000, {LifeCards::ID_CAR});
    live(2015, 38000, {LifeCards::ID_HOUSE, LifeCards::ID_PET});
    live(2016, 40000, {LifeCards::ID_CHILD});
    openLife(2);
    gallery.show("life-act-2");
    EXPECT_FALSE(robot.sees("2014"));
    robot.tap("buy_car").tap("btn_ok");
    EXPECT_EQ(timesClosed, 1);
}

TEST_F(ReviewFlowTest, aLifeThatEndsInItsFirstYear)
{
    life.history().addRecord(HistoryRecord::createRecord(today(), "", 20400));
    life.lifecards().addRecord(LifeCards::ID_CAR);
    openLife();
    gallery.show("life-short");
    EXPECT_TRUE(robot.sees("2014"));
    robot.drag({200, 100}, {100, 100}).tap(85, 90);
    EXPECT_TRUE(robot.sees("20,400"));
}
