#include "flows/car/CarFlow.h"

#include "life/money/Account.h"
#include "life/money/car/Cars.h"
#include "life/money/loans/Loans.h"
#include "life/person/Career.h"
#include "tests/robot/Friends.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct CarFlowTest : Screen {
    CarFlowTest()
    {
        life.gameTimeline().startGame();
        life.account().initSavings(400000);
        life.career().setJob(3, 1, 9000);
        gallery.newStreet(false);
    }

    void open(bool isMoneyTools = false)
    {
        const auto flow = std::make_shared<CarFlow>(isMoneyTools);
        flow->miscSignal().add(flow.get(), [this](const std::string& outcome) { told += outcome + " "; });
        flow->show();
        robot.wait(0.1);
    }
    bool isOpen() const { return PopupManager::instance().hasPopup(); }

    std::string told;
};

TEST_F(CarFlowTest, theWayToACar)
{
    open();
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("Please choose a choice to proceed."));
    robot.tap("btn_ok").wait(0.5);
    gallery.show("car-pick");
    robot.tap("btn_toyota");
    EXPECT_FALSE(robot.sees("Tap a car"));
    gallery.show("car-loan");
    EXPECT_TRUE(robot.sees("$1,521/mth"));
    robot.tap("btn_ok").tap("Custom Duty").tap("Certificate of Entitlement"); // no explanation hides the next row
    gallery.show("car-costs");
    for (const char* page : {"car-interest", "car-time", "car-installment", "car-new"}) {
        robot.tap("btn_ok");
        gallery.show(page);
    }
    robot.tap("btn_back").tap("btn_ok").tap("btn_ok");
    EXPECT_FALSE(isOpen()) << "there is no network of friends to tell";
    EXPECT_EQ(life.cars().numCarsOwn(), 1);
    EXPECT_EQ(life.account().cashSavings(), 400100 - 54080);
    EXPECT_EQ(life.loans().carLoans().size(), 1u);
}

TEST_F(CarFlowTest, withoutALoanThereIsNoTalkOfOne)
{
    open();
    robot.tap("btn_toyota").drag({275, 188}, {10, 188});
    EXPECT_TRUE(robot.sees("$0/mth"));
    gallery.show("car-no-loan");
    robot.tap("btn_ok").tap("btn_ok");
    EXPECT_TRUE(robot.sees("With a car"));
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("Congratulations!"));
    robot.tap("btn_back").tap("btn_back").tap("btn_back").tap("btn_close");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(life.cars().numCarsOwn(), 0);
}

TEST_F(CarFlowTest, aDearerCarIsLentLessOn)
{
    goTo({2055, 0, 1});
    life.account().initSavings(99999999);
    life.career().setJob(3, 1, 999999);
    open();
    robot.tap("btn_toyota").tap("btn_ferrari");
    EXPECT_TRUE(robot.sees("50%"));
    gallery.show("car-loan-dearest");
    robot.tap("btn_ok");
    gallery.show("car-costs-dearest");
    robot.tap("btn_ok");
    gallery.show("car-interest-dearest");
    robot.tap("btn_back").tap("btn_back").tap("btn_toyota");
    EXPECT_TRUE(robot.sees("50%"));
}

TEST_F(CarFlowTest, aFriendKnowsACheaperDealer)
{
    Friends friends;
    friends.takesPosts = false;
    open();
    robot.tap("btn_toyota");
    while (!robot.sees("btn_yes"))
        robot.tap("btn_ok");
    gallery.show("car-share");
    robot.tap("btn_yes").tap("btn_ok");
    friends.takesPosts = true;
    EXPECT_EQ(life.cars().numCarsOwn(), 0) << "what only failed can be tried again";
    robot.tap("btn_yes").tap("btn_ok");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(life.cars().numCarsOwn(), 1);
    constexpr int DISCOUNT = 1751; // 10% of the premium
    EXPECT_EQ(life.account().cashSavings(), 400100 - 54080 + DISCOUNT);
}

TEST_F(CarFlowTest, asACalculatorItChangesNoLife)
{
    life.account().initSavings(0);
    open(true);
    robot.tap("btn_toyota").tap("btn_ok");
    EXPECT_TRUE(robot.sees("60% of your gross")) << "said once";
    robot.tap("btn_ok").tap("btn_back").tap("btn_ok");
    EXPECT_FALSE(robot.sees("60% of your gross"));
    EXPECT_TRUE(robot.sees("$52,000"));
    while (isOpen())
        robot.tap("btn_ok");
    EXPECT_EQ(told, "true false ");
    EXPECT_EQ(life.cars().numCarsOwn(), 0);
}
