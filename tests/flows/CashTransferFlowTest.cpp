#include "flows/CashTransferFlow.h"

#include "life/money/Account.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct CashTransferFlowTest : Screen {
    CashTransferFlowTest() { life.gameTimeline().startGame(); }

    void open(int savings, int cash, bool isWithdrawal = true)
    {
        const int more = cash - account.cash();
        account.initSavings(more);
        account.withdrawSavings(more);
        account.initSavings(savings);
        std::make_shared<CashTransferFlow>(isWithdrawal)->show();
        robot.wait(0.1);
    }
    // Beside the knob the slider comes to the finger: 0 is its left end, 1 its right one.
    void choose(double part) { robot.tap(60 + 360 * part, 220); }
    void expectBalances(int savings, int cash)
    {
        EXPECT_FALSE(PopupManager::instance().hasPopup());
        EXPECT_EQ(account.savings(), savings);
        EXPECT_EQ(account.cash(), cash);
    }

    Account& account = life.account();
};

TEST_F(CashTransferFlowTest, takesWhatWasChosenOutOfTheSavings)
{
    open(5000, 200);
    choose(0.201);
    EXPECT_TRUE(robot.sees("$1,000"));
    gallery.show("cash-withdraw");
    robot.tap("btn_ok");
    expectBalances(4000, 1200);
}

TEST_F(CashTransferFlowTest, theOtherDirectionBeginsAnewAndReachesTheLastDollar)
{
    open(5000, 1234);
    choose(0.5);
    robot.tap("toggle_withdraw");
    EXPECT_TRUE(robot.sees("From: Cash"));
    EXPECT_FALSE(robot.sees("$2,500"));
    choose(0.999);
    EXPECT_TRUE(robot.sees("$1,230"));
    robot.drag({420, 220}, {450, 220});
    gallery.show("cash-deposit");
    robot.tap("btn_ok");
    expectBalances(6234, 0);
}

TEST_F(CashTransferFlowTest, movesNothingUnasked)
{
    open(5000, 200, false);
    robot.tap("btn_ok");
    expectBalances(5000, 200);
    open(5000, 200, false);
    choose(0.5);
    robot.tap("btn_back");
    expectBalances(5000, 200);
}

TEST_F(CashTransferFlowTest, thereIsNothingToTakeFromADebt)
{
    open(-1500, 200);
    choose(1);
    gallery.show("cash-debt");
    robot.tap("btn_ok");
    expectBalances(-1500, 200);
}

TEST_F(CashTransferFlowTest, aFortuneFits)
{
    open(1888888888, 188888888);
    choose(1.02);
    gallery.show("cash-fortune");
    robot.tap("btn_ok");
    expectBalances(0, 2077777776);
}
