#include "wallet/Wallet.h"

#include "life/money/Account.h"
#include "life/money/insurance/Insurance.h"
#include "life/money/loans/Loans.h"
#include "life/money/shares/Investment.h"
#include "tests/robot/Screen.h"

struct WalletTest : Screen {
    WalletTest()
    {
        life.gameTimeline().startGame();
        life.account().initSavings(12345);
        gallery.newStreet();
    }

    const std::shared_ptr<Wallet> wallet = std::make_shared<Wallet>();
};

TEST_F(WalletTest, opensWithAllLinesClosedAndTheFiguresOfToday)
{
    wallet->show();
    robot.wait(0.1);
    gallery.show("wallet-accounts-new");
    EXPECT_FALSE(robot.sees("Ordinary Account"));
    robot.tap("CPF").wait(0.1);
    gallery.show("wallet-accounts-open");
    EXPECT_TRUE(robot.sees("Ordinary Account"));
    robot.tap("No Loans").tap("btn_wallet_close");

    life.account().initSavings(500);
    life.loans().addCarLoan(0, 20000, 12);
    life.loans().addHousingLoan(0, 300000, 240, "fixed", 0.5);
    life.insurance().unlockAccident();
    life.investment().activate();
    wallet->show();
    robot.wait(0.1);
    EXPECT_FALSE(robot.sees("Ordinary Account"));
    EXPECT_TRUE(robot.sees("$500"));
    robot.tap("Loans").wait(0.1);
    EXPECT_TRUE(robot.sees("Housing Loan"));
    gallery.show("wallet-accounts-full");
}

TEST_F(WalletTest, aFingerThatScrollsClosesNothing)
{
    life.loans().addCarLoan(0, 20000, 12);
    life.insurance().unlockAccident();
    life.investment().activate();
    wallet->show();
    robot.wait(0.1)
        .tap("Loans")
        .wait(0.5)
        .tap("Investments")
        .wait(0.5)
        .tap("CPF")
        .wait(0.5)
        .drag({100, 140}, {100, 128})
        .wait(1);
    EXPECT_TRUE(robot.sees("Ordinary Account"));
    robot.tap("CPF");
    EXPECT_FALSE(robot.sees("Ordinary Account"));
}
