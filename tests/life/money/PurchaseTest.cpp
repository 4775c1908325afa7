#include "life/money/Account.h"
#include "life/money/car/Car.h"
#include "life/money/car/CarPurchase.h"
#include "life/money/home/HomePurchase.h"
#include "life/money/home/House.h"
#include "life/money/home/Houses.h"
#include "life/money/loans/Loans.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "tests/life/FirstDay.h"

namespace {

struct HomePurchaseTest : FirstDay {
    HomePurchase calculator{Prices::BASE_YEAR};

    HomePurchaseTest() { life.player().setAge(35); }
};

TEST_F(HomePurchaseTest, theBankLendsMostOfIt)
{
    calculator.chooseHome(House::TYPE_HDB_RESALE);
    EXPECT_EQ(calculator.loanAmount(), 440000);
    EXPECT_EQ(calculator.downPayment(), 110000);
    EXPECT_EQ(calculator.installment(), 2203);
    EXPECT_EQ(calculator.downPaymentCashPercentage(), 25);
    EXPECT_EQ(calculator.householdItems().total(), 6300);

    EXPECT_FALSE(calculator.setLoanPercentage(19));
    EXPECT_EQ(calculator.loanAmount(), 104500);
    EXPECT_TRUE(calculator.setLoanPercentage(10));
    EXPECT_EQ(calculator.loanAmount(), 100000);
    EXPECT_EQ(calculator.loanPercentage(), 18);
    EXPECT_FALSE(calculator.setLoanPercentage(5));
    calculator.setLoanPercentage(0);
    EXPECT_EQ(calculator.installment(), 0);

    HomePurchase condominium{Prices::BASE_YEAR};
    condominium.chooseHome(House::TYPE_CONDOMINIUM);
    EXPECT_EQ(condominium.installment(), 5607);
    condominium.setLoanYears(30);
    EXPECT_EQ(condominium.installment(), 5030);
    condominium.chooseHome(House::TYPE_HDB_NEW);
    EXPECT_EQ(condominium.loanYears(), 25);
}

TEST_F(HomePurchaseTest, nobodyLendsToTheOld)
{
    life.player().setAge(60);
    calculator.chooseHome(House::TYPE_CONDOMINIUM);
    EXPECT_EQ(calculator.loanYears(), 5);
    EXPECT_EQ(calculator.loanPercentage(), 80);
    life.player().setAge(61);
    calculator.chooseHome(House::TYPE_CONDOMINIUM);
    EXPECT_EQ(calculator.loanAmount(), 0);
    EXPECT_EQ(calculator.downPayment(), 1400000);
    EXPECT_EQ(calculator.checkLoan(), "You do not have enough money for the Down Payment.");
}

TEST_F(HomePurchaseTest, theRenovationFitsTheHome)
{
    calculator.chooseHome(House::TYPE_HDB_NEW);
    EXPECT_EQ(calculator.renovationCost(), 35000);
    calculator.setRenovationCost(45000);
    calculator.chooseHome(House::TYPE_HDB_RESALE);
    EXPECT_EQ(calculator.renovationCost(), 40000);
}

TEST_F(HomePurchaseTest, aCoupleBuysAFlatTogether)
{
    Account& account = life.account();
    life.career().hackSalary(5000);
    life.player().setIsMarried(true);
    account.initSavings(200000);
    account.setCpfOA(50000);

    HomePurchase purchase;
    EXPECT_EQ(purchase.checkLoan(), "Please choose a choice to proceed.");
    ASSERT_EQ(HomePurchase::checkEligibility(House::TYPE_HDB_RESALE), "");
    purchase.chooseHome(House::TYPE_HDB_RESALE); // 572,000
    purchase.setInterestRateType(HousingLoan::INTEREST_RATE_TYPE_FLOATING);
    ASSERT_EQ(purchase.checkLoan(), "");
    EXPECT_FALSE(purchase.setDownPaymentCashPercentage(0));
    EXPECT_TRUE(purchase.setDownPaymentCashPercentage(27));
    EXPECT_EQ(purchase.downPaymentCash(), 30888);
    EXPECT_EQ(purchase.downPaymentCpf(), 83512);
    ASSERT_EQ(purchase.checkCpf(), "");
    ASSERT_EQ(purchase.checkMoney(), "");

    // Stamp duty, lawyer, agent, valuer, renovation and items.
    const int others = 11760 + 306 + 5720 + 200 + 26000 + purchase.householdItems().total();
    EXPECT_EQ(purchase.otherCosts(), others);
    const House& house = purchase.buy(true);
    EXPECT_NEAR(life.loans().housingLoans().front()->getCashInstallment(), purchase.installmentCash(), 1)
        << "as quoted";
    EXPECT_EQ(house.cpfUsed(), 83512);
    EXPECT_EQ(account.cpfOA(), 50000 + 30000 - 41756);
    EXPECT_EQ(account.cashSavings(), 200100 - 15444 - (others - 4000 + 1) / 2);
    EXPECT_EQ(life.loans().getTotalLoansAmount(), 457600);
    EXPECT_EQ(life.items().getItems(Items::TYPE_HOUSEHOLD).size(), 4u);
}

TEST_F(HomePurchaseTest, optionalThingsCanBePutBack)
{
    HouseholdItems& items = calculator.householdItems();
    const int coffeeMachine = 4;
    ASSERT_EQ(items.item(coffeeMachine).name, "Coffee Machine");
    items.choose(coffeeMachine, HouseholdItems::MEDIUM);
    EXPECT_EQ(items.total(), 6700);
    items.choose(coffeeMachine, HouseholdItems::MEDIUM);
    EXPECT_EQ(items.total(), 6300);
    items.choose(0, HouseholdItems::MEDIUM);
    EXPECT_EQ(items.total(), 6300);

    const HouseholdItems today;
    EXPECT_EQ(today.price(0, HouseholdItems::LOW), 1000);
    EXPECT_EQ(today.price(1, HouseholdItems::MEDIUM), 1050);
    EXPECT_EQ(today.price(coffeeMachine, HouseholdItems::HIGH), 1040);
}

struct CarPurchaseTest : FirstDay {};

TEST_F(CarPurchaseTest, theCalculatorIsExact)
{
    CarPurchase calculator{Prices::BASE_YEAR};
    calculator.chooseCar(Car::TYPE_TOYOTA);
    EXPECT_EQ(calculator.loanAmount(), 78000);
    EXPECT_EQ(calculator.interest(), 9750);
    EXPECT_EQ(calculator.installment(), 1462);
    calculator.chooseCar(Car::TYPE_FERRARI);
    EXPECT_EQ(calculator.loanPercentage(), 50);
    calculator.setLoanPercentage(35);
    EXPECT_EQ(calculator.loanAmount(), 472499);
    EXPECT_EQ(calculator.downPayment(), 877501);
}

TEST_F(CarPurchaseTest, whoeverPaysInCashMayOweAsMuchAsTheyLike)
{
    life.account().initSavings(200000);
    life.loans().addHousingLoan(0, 400000, 300, HousingLoan::INTEREST_RATE_TYPE_FIXED);
    life.career().hackSalary(2000);
    CarPurchase purchase;
    purchase.chooseCar(Car::TYPE_TOYOTA);
    EXPECT_NE(purchase.checkLoan(), "");
    purchase.setLoanPercentage(0);
    EXPECT_EQ(purchase.checkLoan(), "");
}

TEST_F(CarPurchaseTest, theSpousePaysHalf)
{
    life.career().hackSalary(5000);
    life.player().setIsMarried(true);
    life.account().initSavings(26940);
    CarPurchase purchase;
    purchase.chooseCar(Car::TYPE_TOYOTA); // 135,200, of which 54,080 at once
    ASSERT_EQ(purchase.checkLoan(), "");
    const Car& car = purchase.buy();
    EXPECT_EQ(life.account().cashSavings(), 0);
    EXPECT_EQ(car.getOutstandingCarLoan(), 81120);
    EXPECT_EQ(life.gameTimeline().schedule().front().gameEventId(), "newCar");
}

}
