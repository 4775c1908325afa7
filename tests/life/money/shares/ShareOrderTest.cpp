#include "life/money/shares/ShareOrder.h"
#include "life/money/Account.h"
#include "life/money/shares/Stocks.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "tests/life/FirstDay.h"

namespace {

constexpr int BUY = Transaction::TYPE_BUY;
constexpr int SELL = Transaction::TYPE_SELL;

struct ShareOrderTest : FirstDay {
    Stocks& stocks = life.stocks();

    void setPrice(double price)
    {
        Tree saved = stocks.save();
        saved["sharePrice"] = price;
        stocks.load(saved);
    }
};

TEST_F(ShareOrderTest, theBrokerChargesToTheCent)
{
    const struct {
        double price;
        int shares, value;
        double commission, clearingFee, accessFee, gst;
    } CASES[] = {
        {3, 10000, 30000, 84, 12, 2.25, 6.88},
        {3, 1000, 3000, 25, 1.2, 0.22, 1.85},
        {15, 1000, 15000, 42, 6, 1.13, 3.44},
        {50, 1000, 50000, 140, 20, 3.75, 11.46},
        {50.01, 1000, 50010, 110.02, 20, 3.75, 9.36},
        {100, 1000, 100000, 220, 40, 7.5, 18.73},
        {100.009, 1000, 100010, 180.02, 40, 7.5, 15.93},
        {2000, 1000, 2000000, 3600, 600, 150, 304.5},
    };
    for (const auto& c : CASES) {
        setPrice(c.price);
        const ShareOrder order{BUY, c.shares};
        EXPECT_EQ(order.value(), c.value);
        EXPECT_DOUBLE_EQ(order.commission(), c.commission) << c.value;
        EXPECT_DOUBLE_EQ(order.clearingFee(), c.clearingFee) << c.value;
        EXPECT_DOUBLE_EQ(order.accessFee(), c.accessFee) << c.value;
        EXPECT_DOUBLE_EQ(order.gst(), c.gst) << c.value;
        const double charges = c.commission + c.clearingFee + c.accessFee + c.gst;
        EXPECT_DOUBLE_EQ(order.total(), c.value + charges);
        EXPECT_DOUBLE_EQ(ShareOrder(SELL, c.shares).total(), c.value - charges);
    }
}

TEST_F(ShareOrderTest, nobodyTradesLessThanABlock)
{
    life.account().initSavings(2899); // and 100 in cash
    EXPECT_EQ(ShareOrder::check(BUY), "You do not have enough money to buy the minimum of 1000 shares.");
    life.account().initSavings(2900);
    EXPECT_EQ(ShareOrder::check(BUY), "");
    EXPECT_EQ(ShareOrder::getMaxShares(BUY), 1000);
    EXPECT_EQ(ShareOrder::check(SELL), "You do not have any shares to sell.");
    stocks.add(2999);
    EXPECT_EQ(ShareOrder::getMaxShares(SELL), 2000);
}

TEST_F(ShareOrderTest, weekendsDelayTheSettlement)
{
    const struct {
        int day, type, settled; // of June 2014, whose second is a Monday
    } CASES[] = {{2, BUY, 5}, {5, BUY, 10}, {6, BUY, 11}, {7, BUY, 12}, {8, BUY, 12}, {2, SELL, 6}, {6, SELL, 12}};
    for (const auto& c : CASES) {
        goTo({2014, 5, c.day});
        EXPECT_EQ(ShareOrder(c.type, 1000).settlementDate(), Date(2014, 5, c.settled)) << c.day;
    }
}

TEST_F(ShareOrderTest, moneyAndSharesMoveAtTheSettlement)
{
    life.account().initSavings(50000);
    goTo({2014, 5, 2});
    EXPECT_TRUE(ShareOrder(BUY, 10000).place());
    EXPECT_FALSE(ShareOrder(BUY, 1000).place());
    EXPECT_TRUE(ShareOrder(SELL, 10000).place());
    EXPECT_EQ(life.account().cashSavings(), 50100);
    EXPECT_EQ(
        datesOf(CommonEvents::ID_MAKE_TRANSACTION), (std::vector<Date>{{2014, 5, 5}, {2014, 5, 5}, {2014, 5, 6}}));

    stocks.processNextTransaction();
    EXPECT_EQ(life.account().cashSavings(), 50100 - 30105);
    stocks.processNextTransaction();
    EXPECT_EQ(stocks.shares(), 11000);
    stocks.processNextTransaction();
    EXPECT_EQ(life.account().cashSavings(), 50100 - 30105 - 3028 + 29894);
}

}
