#include "flows/car/CoeExpiryFlow.h"
#include "life/money/Account.h"
#include "life/money/car/Car.h"
#include "life/money/car/Cars.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct CoeExpiryFlowTest : Screen {
    CoeExpiryFlowTest()
    {
        life.gameTimeline().startGame();
        gallery.newStreet();
    }

    void open()
    {
        std::make_shared<CoeExpiryFlow>()->show();
        robot.wait(0.1);
    }
    void driveForTenYears(int type)
    {
        life.cars().buyCar(type);
        goTo(today().plusYears(10));
    }
    bool isOpen() const { return PopupManager::instance().hasPopup(); }
};

TEST_F(CoeExpiryFlowTest, tenMoreYearsHaveTheirPrice)
{
    driveForTenYears(Car::TYPE_VOLKSWAGEN);
    const int price = Car::getCost(Car::TYPE_VOLKSWAGEN, Car::COE);
    open();
    gallery.show("coe-expired");
    robot.tap("Renew the COE");
    gallery.show("coe-renew");
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("You only have $100."));
    robot.tap("btn_ok");
    life.account().initSavings(price);
    robot.tap("btn_ok");
    gallery.show("coe-renewed");
    EXPECT_EQ(life.account().cashSavings(), 100);
    EXPECT_EQ(datesOf("coeExpire").back(), today().plusYears(10));
    robot.tap("btn_ok");
    EXPECT_FALSE(isOpen());
}

TEST_F(CoeExpiryFlowTest, anOldCarIsStillWorthSomething)
{
    driveForTenYears(Car::TYPE_FERRARI);
    const int rest = life.cars().cars().front()->getSellPrice();
    open();
    robot.tap("Renew the COE").tap("btn_back").tap("Scrap the Car");
    gallery.show("coe-scrap");
    robot.tap("btn_ok");
    gallery.show("coe-scrapped");
    robot.tap("btn_ok");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(life.cars().numCarsOwn(), 0);
    EXPECT_EQ(life.account().cashSavings(), 100 + rest);
}

TEST_F(CoeExpiryFlowTest, withoutACarThereIsNothingToAsk)
{
    open();
    EXPECT_FALSE(isOpen());
}
