#include "flows/loans/TuitionFeeLoanFlow.h"

#include "life/money/Account.h"
#include "life/money/loans/Loans.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct TuitionFeeLoanFlowTest : Screen {
    TuitionFeeLoanFlowTest()
    {
        life.gameTimeline().startGame();
        life.player().setName("Muhammad Firdaus");
        life.account().initSavings(2900); // and 100 in cash
        gallery.newStreet();
    }

    void open(TuitionLoan::Occasion occasion = TuitionLoan::FIRST_TIME)
    {
        const auto flow = std::make_shared<TuitionFeeLoanFlow>(occasion);
        flow->miscSignal().add(flow.get(), [this](const std::string& outcome) { told += outcome + " "; });
        flow->show();
        robot.wait(0.1);
    }
    void ok(int times = 1)
    {
        for (int i = 0; i < times; ++i)
            robot.tap("btn_ok");
    }
    bool isOpen() const { return PopupManager::instance().hasPopup(); }

    const CollegeLoan& running = life.loans().collegeLoan();
    std::string told;
};

TEST_F(TuitionFeeLoanFlowTest, theWayToALoan)
{
    open();
    gallery.show("tuition-ask");
    robot.tap("btn_yes");
    gallery.show("tuition-amount");
    ok();
    gallery.show("tuition-interest");
    ok();
    EXPECT_TRUE(robot.sees("$376/mth"));
    EXPECT_TRUE(robot.sees("$2,560"));
    gallery.show("tuition-plan");
    robot.tap(109, 90); // a third of $3,000
    EXPECT_TRUE(robot.sees("$357/mth"));
    EXPECT_TRUE(robot.sees("$2,420"));
    for (const char* page : {"tuition-first-interest", "tuition-years", "tuition-conclude"}) {
        ok();
        gallery.show(page);
    }
    ok();
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(running.currentPrincipal(), 19000);
    EXPECT_EQ(running.monthsLeft(), 60);
    EXPECT_EQ(life.account().cashSavings(), 2000);
}

TEST_F(TuitionFeeLoanFlowTest, whoBorrowedNothingIsAskedAgainAndMaySayNo)
{
    open();
    robot.tap("btn_yes").drag({240, 170}, {10, 170});
    ok(2);
    EXPECT_TRUE(robot.sees("btn_no"));
    robot.tap("btn_no");
    EXPECT_FALSE(isOpen());
    EXPECT_FALSE(running.isActive());
}

TEST_F(TuitionFeeLoanFlowTest, aRunningLoanIsChangedOnOnePage)
{
    life.loans().collegeLoan().setLoan(2500, 60);
    open(TuitionLoan::CHANGE);
    robot.drag({25, 90}, {400, 90});
    EXPECT_TRUE(robot.sees("$0/mth"));
    gallery.show("tuition-paid-off");
    ok();
    EXPECT_FALSE(isOpen());
    EXPECT_FALSE(running.isActive());
    EXPECT_EQ(life.account().cashSavings(), 500);
}

TEST_F(TuitionFeeLoanFlowTest, asACalculatorItChangesNoLife)
{
    open(TuitionLoan::CALCULATOR);
    robot.drag({240, 170}, {470, 170});
    gallery.show("tuition-tool");
    ok(2);
    robot.drag({80, 143}, {400, 143});
    EXPECT_TRUE(robot.sees("$27,760"));
    gallery.show("tuition-dearest");
    ok(2);
    gallery.show("tuition-twenty-years");
    ok(2);
    EXPECT_EQ(told, "true false ");
    EXPECT_FALSE(isOpen());
    EXPECT_FALSE(running.isActive());
}
