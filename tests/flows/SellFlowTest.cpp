#include "flows/car/SellCarFlow.h"
#include "flows/home/SellHouseFlow.h"

#include "base/Utils.h"
#include "life/money/Account.h"
#include "life/money/car/Car.h"
#include "life/money/car/Cars.h"
#include "life/money/home/House.h"
#include "life/money/home/Houses.h"
#include "life/money/home/HousingLoan.h"
#include "life/money/loans/Loans.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct SellFlowTest : Screen {
    SellFlowTest()
    {
        life.gameTimeline().startGame();
        gallery.newStreet(false);
    }

    template <class Flow>
    void open()
    {
        std::make_shared<Flow>()->show();
        robot.wait(0.1);
    }
    bool isOpen() const { return PopupManager::instance().hasPopup(); }
    void live(int days) { goTo(today().plusDays(days)); }
};

TEST_F(SellFlowTest, aCarOnCreditPaysItsLoanFirst)
{
    const Car& car = life.cars().buyCar(Car::TYPE_FERRARI);
    life.loans().addCarLoan(car.index(), 700000, 60);
    const int value = car.getCarSaleValue(), debt = car.getOutstandingCarLoan(),
              penalty = car.getInterestRebatePenalty(), rest = car.getSellPrice();
    EXPECT_EQ(debt, 700000);
    EXPECT_EQ(penalty, 17500);
    EXPECT_EQ(rest, value - debt - penalty);

    open<SellCarFlow>();
    gallery.show("sell-car-pick");
    robot.tap("458 Spider");
    for (const char* page : {"sell-car-value", "sell-car-loan", "sell-car-penalty"}) {
        gallery.show(page);
        robot.tap("btn_ok");
    }
    gallery.show("sell-car-summary");
    robot.tap("btn_no").tap("btn_ok").tap("btn_yes");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(life.cars().numCarsOwn(), 0);
    EXPECT_EQ(life.account().cashSavings(), 100 + rest);
    EXPECT_EQ(life.gameTimeline().schedule().front().gameEventId(), "soldCar");
}

TEST_F(SellFlowTest, ofThreeCarsTwoAreInSight)
{
    for (const int type : {Car::TYPE_TOYOTA, Car::TYPE_VOLKSWAGEN, Car::TYPE_BMW})
        life.cars().buyCar(type);
    open<SellCarFlow>();
    gallery.show("sell-car-three");
    EXPECT_FALSE(robot.sees("520i"));
    robot.tap("btn_arrow");
    EXPECT_FALSE(robot.sees("Corolla"));
    robot.tap("520i").tap("btn_ok");
    EXPECT_TRUE(robot.sees("Sell your car?")) << "no talk of a loan";
    robot.tap("btn_no").tap("btn_back");
    EXPECT_TRUE(robot.sees("520i")) << "where the player left the list";
    robot.tap("btn_back");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(life.cars().numCarsOwn(), 3);
}

TEST_F(SellFlowTest, withNothingToSellThereIsAWayBack)
{
    open<SellHouseFlow>();
    gallery.show("sell-nothing");
    robot.tap("btn_back");
    EXPECT_FALSE(isOpen());
}

TEST_F(SellFlowTest, aFlatIsLivedInForFiveYears)
{
    life.houses().buyHouse(House::TYPE_HDB_NEW, 123456);
    live(1824);
    open<SellHouseFlow>();
    gallery.show("sell-home-pick");
    robot.tap("HDB (New)");
    gallery.show("sell-home-value");
    robot.tap("btn_yes");
    EXPECT_TRUE(robot.sees("minimum occupation period"));
    robot.tap("btn_ok");
    live(1);
    robot.tap("btn_yes");
    EXPECT_TRUE(robot.sees("$123,456 has been returned"));
    gallery.show("sell-home-cpf");
    robot.tap("btn_ok");
    EXPECT_FALSE(isOpen());
    EXPECT_FALSE(life.houses().ownHouse());
}

TEST_F(SellFlowTest, whoSellsEarlyPaysADuty)
{
    const House& home = life.houses().buyHouse(House::TYPE_LANDED, 0);
    life.loans().addHousingLoan(
        home.index(), home.getHouseValue(home.type()), 360, HousingLoan::INTEREST_RATE_TYPE_FIXED);
    live(2 * 365);
    const int duty = home.getSellerStampDutyAmount();
    open<SellHouseFlow>();
    robot.tap("Landed");
    EXPECT_TRUE(robot.sees(dollars(home.getCashFromSelling() - duty)));
    robot.tap("btn_yes");
    gallery.show("sell-home-duty");
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("not have enough money to pay for stamp duty"));
    robot.tap("btn_ok");
    life.account().initSavings(duty);
    const int rest = life.account().cashSavings() + home.getCashFromSelling() - duty;
    robot.tap("btn_back").tap("btn_yes").tap("btn_ok");
    EXPECT_TRUE(robot.sees("$0 has been returned"));
    EXPECT_EQ(life.account().cashSavings(), rest);
}
