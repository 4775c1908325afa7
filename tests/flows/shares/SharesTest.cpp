#include "flows/shares/BuySellStocksFlow.h"
#include "flows/shares/ChooseBrokerageFlow.h"
#include "flows/shares/InvestProjectionsFlow.h"
#include "flows/shares/StockPriceFlow.h"
#include "life/money/Account.h"
#include "life/money/shares/Stocks.h"
#include "life/story/CommonEvents.h"
#include "life/words/FlowText.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct SharesTest : Screen {
    SharesTest()
    {
        life.gameTimeline().startGame();
        life.gameTimeline().clearEventSchedule();
        goTo({2014, 5, 2}); // a Monday
        setPrice(3);
        gallery.newBank();
    }

    void setPrice(double price)
    {
        stocks.getStocksPrice(); // today's is drawn, and stays as it is set
        Tree saved = stocks.save();
        saved["sharePrice"] = price;
        stocks.load(saved);
    }
    template <class AnyFlow, class... Values>
    void open(Values... values)
    {
        std::make_shared<AnyFlow>(values...)->show();
        robot.wait(0.1);
    }
    void expectTexts(const std::vector<std::string>& texts)
    {
        for (const std::string& text : texts)
            EXPECT_TRUE(robot.sees(text)) << text;
    }
    static bool isOpen() { return PopupManager::instance().hasPopup(); }

    Stocks& stocks = life.stocks();
};

TEST_F(SharesTest, thePlayerBuysAndSeesEveryFee)
{
    life.account().initSavings(30000);
    open<BuySellStocksFlow>();
    gallery.show("shares-buy");
    robot.tap("Order Type");
    gallery.show("shares-tip");
    robot.drag({300, 190}, {460, 190}); // closes the explanation, too
    EXPECT_FALSE(robot.sees("Limit orders"));
    expectTexts({"$3.00", "10,000"});
    robot.tap("btn_ok");
    expectTexts({"10000 Shares", "$30,000.00", "$84.00", "$12.00", "$2.25", "$6.88", "$30,105.13"});
    gallery.show("shares-bill");
    robot.tap("Commission");
    gallery.show("shares-fee");
    const DisplayObject& explanation = *robot.find(FlowText::getText(FlowText::STOCKS_COMMISSION_TIP));
    EXPECT_GT(explanation.localToGlobal({}).y, robot.find("Commission")->localToGlobal({0, 14}).y)
        << "what is explained can still be read";
    robot.tap("btn_back");
    EXPECT_TRUE(robot.sees("10,000"));
    EXPECT_EQ(dateOf(CommonEvents::ID_MAKE_TRANSACTION), "never");

    robot.tap("btn_ok").tap("btn_ok");
    gallery.show("shares-bought");
    EXPECT_EQ(dateOf(CommonEvents::ID_MAKE_TRANSACTION), "2014-06-05");
    robot.tap("btn_ok");
    EXPECT_FALSE(isOpen());

    open<BuySellStocksFlow>(); // the second time nothing needs to be explained
    robot.tap("btn_ok").tap("btn_ok");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(datesOf(CommonEvents::ID_MAKE_TRANSACTION).size(), 2u);
}

TEST_F(SharesTest, eachSideRemembersItsQuantity)
{
    life.account().initSavings(30000);
    stocks.add(4000);
    open<BuySellStocksFlow>();
    robot.drag({60, 190}, {460, 190}).tap("toggle_buy");
    EXPECT_TRUE(robot.sees("1,000"));
    robot.drag({60, 190}, {460, 190});
    gallery.show("shares-sell");
    robot.tap("toggle_sell");
    EXPECT_TRUE(robot.sees("10,000"));
    robot.tap("toggle_buy").tap("btn_ok");
    expectTexts({"4000 Shares", "-$33.60", "$11,957.95"});
    gallery.show("shares-sell-bill");
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("$11,958 will reach")) << "whole dollars";
}

TEST_F(SharesTest, whoCantTradeABlockIsToldSo)
{
    open<BuySellStocksFlow>();
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("You do not have enough money to buy the minimum of 1000 shares."));
    gallery.show("shares-poor");
    EXPECT_FALSE(robot.sees("CONFIRMATION"));
}

TEST_F(SharesTest, aSingleBlockStaysChosen)
{
    life.account().initSavings(2900);
    open<BuySellStocksFlow>();
    robot.drag({420, 190}, {60, 190});
    EXPECT_TRUE(robot.sees("1,000"));
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("$3,028.27"));
}

TEST_F(SharesTest, theCalculatorTradesNothing)
{
    open<BuySellStocksFlow>(true);
    EXPECT_FALSE(robot.sees("Price Chart"));
    gallery.show("shares-calculator");
    robot.tap("btn_ok").tap("btn_ok");
    gallery.show("shares-calculator-result");
    robot.tap("btn_back");
    EXPECT_TRUE(robot.sees("CONFIRMATION"));
    robot.tap("btn_ok").tap("btn_ok");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(dateOf(CommonEvents::ID_MAKE_TRANSACTION), "never");
    EXPECT_TRUE(stocks.isFirstTimeBuy());
}

TEST_F(SharesTest, aFortuneInSharesFits)
{
    life.account().initSavings(1888888888);
    stocks.add(8888000);
    setPrice(188.88);
    open<BuySellStocksFlow>();
    robot.drag({60, 190}, {460, 190});
    gallery.show("shares-fortune");
    robot.tap("btn_ok");
    gallery.show("shares-fortune-bill");
}

TEST_F(SharesTest, theChartTellsThePriceOfEveryPoint)
{
    StockGraphHistory& history = stocks.stockGraphHistory();
    for (int day = 2; day < 12; ++day) {
        goTo({2014, 5, day});
        setPrice(3);
        history.update1d();
    }
    int month = 0;
    for (const double price : {3.02, 2.86, 3.1, 3.34, 3.21, 3.55, 3.48, 3.81, 3.67, 4.12}) {
        goTo({2015, month++, 1});
        setPrice(price);
        history.update1m();
    }
    int year = 2016;
    for (const double price : {3.0, 14.0, 55.5, 31.0, 120.0, 88.0, 61.0, 140.0, 181.0, 1234.56}) {
        goTo({year++, 0, 1});
        setPrice(price);
        history.update1y();
    }
    life.account().initSavings(30000);
    open<BuySellStocksFlow>();
    robot.tap("Price Chart").wait(0.1);
    EXPECT_TRUE(robot.sees("$3.00"));
    gallery.show("chart-days");
    robot.tap("1M");
    EXPECT_TRUE(robot.sees("$4.12"));
    robot.tap(50 + 7 * 41.1, 196);
    EXPECT_TRUE(robot.sees("$3.81"));
    gallery.show("chart-months");
    robot.tap(250, 260);
    EXPECT_FALSE(robot.sees("$3.81"));
    robot.tap("1Y");
    gallery.show("chart-years");
    robot.tap("1W"); // nothing noted yet
    gallery.show("chart-empty");
    robot.tap(200, 200).tap("btn_close");
    EXPECT_TRUE(robot.sees("BUY/SELL STOCKS"));
}

TEST_F(SharesTest, theBrokerExplainsBeforeTheFirstTrade)
{
    open<ChooseBrokerageFlow>();
    gallery.show("brokerage-accounts");
    for (const char* account : {"CDP Account", "Trading Account"}) {
        robot.tap(account);
        gallery.show(std::string("brokerage-") + account[0]);
        robot.tap("btn_back");
    }
    for (const char* page : {"brokerage-share", "brokerage-srs", "brokerage-game"}) {
        robot.tap("btn_ok");
        gallery.show(page);
    }
    robot.tap("btn_ok");
    EXPECT_FALSE(isOpen());
}

TEST_F(SharesTest, savingsGrowWithTheRate)
{
    open<InvestProjectionsFlow>();
    expectTexts({"$20,352", "$400,000", "$40,000"});
    EXPECT_FALSE(robot.sees("$2,000"));
    gallery.show("projections-low");
    robot.tap("Degree");
    const struct {
        double percent;
        const char* savings;
    } CASES[]{{3, "$56,277"}, {5, "$110,320"}, {7, "$213,531"}, {10, "$562,048"}, {12, "$1,055,992"}};
    for (const auto& c : CASES) {
        robot.tap(265 + 165 * (c.percent - 0.05) / 11.95, 70);
        EXPECT_TRUE(robot.sees(c.savings)) << c.percent;
    }
    gallery.show("projections-high");
    robot.tap("btn_close");
    EXPECT_FALSE(isOpen());
}
