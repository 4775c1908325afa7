#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Income.h"
#include "tests/robot/Screen.h"
#include "wallet/Wallet.h"

struct WalletHistoryTest : Screen {
    WalletHistoryTest()
    {
        life.gameTimeline().startGame(); // in June
        gallery.newStreet();
    }

    void earn(const std::string& title, int amount)
    {
        life.account().addIncome({today(), title, amount, Income::TYPE_NON_TAXABLE});
    }
    void spend(const std::string& title, int amount) { life.account().addExpense({today(), title, amount}, true); }
    void open()
    {
        wallet->show();
        wallet->gotoTab(Wallet::TAB_HISTORY);
        robot.wait(0.1);
    }

    const std::shared_ptr<Wallet> wallet = std::make_shared<Wallet>();
};

TEST_F(WalletHistoryTest, eachMonthIsListedWithItsBalance)
{
    earn("Birthday Money", 888);
    spend("Health Insurance for your dear Father", 1234567);
    goTo(today().plusMonths(1));
    spend("Noodles", 5);
    open();
    EXPECT_TRUE(robot.sees("Noodles") && robot.sees("-$5") && robot.sees("Balance:  -$5"));
    EXPECT_FALSE(robot.sees("Birthday Money"));
    robot.tap("JUN '14");
    gallery.show("wallet-history");
    EXPECT_TRUE(robot.sees("$888") && robot.sees("Balance:  -$1,233,679"));
    robot.tap(175, 80); // there is no month before the first one
    EXPECT_TRUE(robot.sees("Birthday Money"));

    goTo(today().plusMonths(1));
    open();
    EXPECT_FALSE(robot.sees("Noodles"));
    EXPECT_FALSE(robot.sees("Balance:  $0")) << "nothing was booked yet";
}

TEST_F(WalletHistoryTest, theChartStaysOpenAndTellsEachAmount)
{
    for (int month = 0; month < 20; ++month) {
        earn("Luck", 2000 + month);
        spend("Fun", 7500);
        goTo(today().plusMonths(1));
    }
    earn("Luck", 3000);
    open();
    robot.tap("toggle_list").wait(0.1);
    EXPECT_TRUE(robot.sees("8,000") && robot.sees("-6,000"));
    const double newest = 70 + 20 + 12, next = newest + 45, income = 170, expense = 220;
    robot.tap(newest, income);
    EXPECT_TRUE(robot.sees("3,000"));
    robot.tap(next, expense);
    EXPECT_TRUE(robot.sees("7,500"));
    gallery.show("wallet-history-chart");
    robot.tap(next + 22, expense);
    EXPECT_FALSE(robot.sees("7,500")) << "between two bars";

    robot.drag({400, 150}, {100, 150}).drag({400, 150}, {100, 150}).wait(1);
    robot.tap(407, income);
    EXPECT_TRUE(robot.sees("2,003")) << "the oldest of 18 months";
    wallet->hide();
    open();
    EXPECT_TRUE(robot.sees("toggle_graph"));
}
