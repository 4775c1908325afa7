#include "life/money/shares/Stocks.h"
#include "life/money/Account.h"
#include "life/money/shares/StockAlgorithm.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "tests/life/FirstDay.h"

namespace {

struct StocksTest : FirstDay {
    Stocks& stocks = life.stocks();

    // Begins anew with the cycle of 9 years and a start price of 2.
    void beginCycleOf9Years()
    {
        life.gameTimeline().clearEventSchedule();
        Random::market().script({0, 0});
        stocks.reset();
    }
};

TEST_F(StocksTest, theMarketIsClosedOnWeekends)
{
    beginCycleOf9Years();
    goTo({2014, 5, 1}); // a Sunday
    EXPECT_EQ(stocks.getStocksPrice(), 3);
    goTo({2014, 5, 2});
    const double monday = stocks.getStocksPrice();
    EXPECT_GE(monday, 2.12);
    EXPECT_LT(monday, 2.36);
    EXPECT_EQ(stocks.getStocksPrice(), monday);
    goTo({2014, 5, 6});
    const double friday = stocks.getStocksPrice();
    EXPECT_NE(friday, monday);
    goTo({2014, 5, 7});
    EXPECT_EQ(stocks.getStocksPrice(), friday);
}

TEST_F(StocksTest, aCycleEndsWhereTheNextBegins)
{
    beginCycleOf9Years();
    const std::vector<Date> warnings = datesOf(CommonEvents::ID_INVESTMENT_PRECRASH);
    const std::vector<Date> crashes = datesOf(CommonEvents::ID_INVESTMENT_POSTCRASH);
    ASSERT_EQ(warnings.size(), 1u);
    ASSERT_EQ(crashes.size(), 1u);
    EXPECT_GE(warnings[0], Date(2017, 5, 1));
    EXPECT_LE(warnings[0], Date(2017, 9, 28));
    EXPECT_GE(crashes[0], Date(2018, 9, 1));
    EXPECT_LE(crashes[0], Date(2019, 0, 28));

    goTo({2023, 3, 28});
    const double last = stocks.getStocksPrice();
    EXPECT_GE(last, 2 * 2.36);
    EXPECT_LE(last, 2 * 2.42);
    goTo({2023, 4, 1});
    const double first = stocks.getStocksPrice();
    EXPECT_GE(first, last * 1.06);
    EXPECT_LE(first, last * 1.18);
    EXPECT_EQ(datesOf(CommonEvents::ID_INVESTMENT_PRECRASH).size(), 2u);
}

TEST_F(StocksTest, sharesAreNeverWorthlessForGood)
{
    // Nobody has asked for the price in 45 years.
    goTo({2059, 5, 2});
    EXPECT_GT(stocks.getStocksPrice(), 1);

    Tree saved = stocks.save();
    saved["stockAlgorithm"]["startPrice"] = 0;
    stocks.load(saved);
    goTo({2059, 5, 3});
    EXPECT_GT(stocks.getStocksPrice(), 1);
}

TEST_F(StocksTest, oldGamesReliveRealYearsUntilTheseRunOut)
{
    Tree saved = stocks.save();
    saved["stockAlgorithmId"] = StockAlgorithm::ID_HISTORICAL_DATA_10_YEARS;
    saved["stockAlgorithm"] = nullptr;
    stocks.load(saved);
    goTo({2014, 5, 2});
    EXPECT_GE(stocks.getStocksPrice(), 1365.15 / 600);
    EXPECT_LT(stocks.getStocksPrice(), 1523.27 / 600);
    goTo({2025, 4, 30});
    const double last = stocks.getStocksPrice();
    EXPECT_GE(last, 3221.37 / 600);
    EXPECT_EQ(stocks.save().at("stockAlgorithmId"), StockAlgorithm::ID_HISTORICAL_DATA_10_YEARS);
    goTo({2025, 5, 2});
    EXPECT_GE(stocks.getStocksPrice(), last * 1.06);
    EXPECT_EQ(stocks.save().at("stockAlgorithmId"), StockAlgorithm::ID_BOOM_BUST_CYCLE);
}

TEST_F(StocksTest, ordersAreSettledInTurn)
{
    life.account().initSavings(5000);
    stocks.queueTransaction({Transaction::TYPE_BUY, 2.87, 1000, 2928.23});
    stocks.queueTransaction({Transaction::TYPE_BUY, 2.87, 1000, 2928.23});
    stocks.queueTransaction({Transaction::TYPE_SELL, 2.9, 1000, 2850});
    stocks.queueTransaction({Transaction::TYPE_SELL, 2.9, 1000, 2850});
    EXPECT_EQ(stocks.processNextTransaction(), Transaction::DONE);
    EXPECT_EQ(life.account().cashSavings(), 5100 - 2928);
    EXPECT_EQ(stocks.shares(), 1000);

    const Tree saved = stocks.save();
    stocks.reset();
    stocks.load(saved);
    EXPECT_EQ(stocks.processNextTransaction(), Transaction::TYPE_BUY);
    EXPECT_EQ(stocks.processNextTransaction(), Transaction::DONE);
    EXPECT_EQ(stocks.processNextTransaction(), Transaction::TYPE_SELL);
    EXPECT_EQ(stocks.processNextTransaction(), Transaction::DONE);
    EXPECT_EQ(life.account().cashSavings(), 5100 - 2928 + 2850);
    EXPECT_EQ(stocks.shares(), 0);
}

TEST_F(StocksTest, theChartLooksBackInEqualSteps)
{
    StockGraphHistory& history = stocks.stockGraphHistory();
    EXPECT_TRUE(history.getHistory(StockGraphHistory::TYPE_6M, 10).empty());
    for (int month = 0; month < 70; ++month) {
        goTo({2014, 5 + month, 1});
        history.update1d();
        history.update1m();
    }
    EXPECT_EQ(history.getHistory(99, 0).size(), 10u);
    const auto points = history.getHistory(StockGraphHistory::TYPE_6M, 10);
    ASSERT_EQ(points.size(), 10u);
    EXPECT_EQ(points.front().label, "SEP\n2015");
    EXPECT_EQ(points.back().label, "MAR\n2020");
    EXPECT_EQ(history.getHistory(StockGraphHistory::TYPE_1D, 1)[0].label, "01 MAR\n2020");
    EXPECT_EQ(datesOf(CommonEvents::ID_UPDATE_STOCK_HISTORY_1M).back(), Date(2020, 3, 1));

    const Tree saved = history.save();
    history.reset();
    history.load(saved);
    EXPECT_EQ(history.save(), saved);
}

}
