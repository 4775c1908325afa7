#include "life/money/home/Houses.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/home/House.h"
#include "life/money/home/HousingLoan.h"
#include "life/money/home/HousingText.h"
#include "life/money/loans/Loans.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "tests/life/FirstDay.h"

namespace {

struct HousesTest : FirstDay {
    Houses& houses = life.houses();

    void live(int age, int salary, bool isMarried = false, bool isSpouseWorking = false)
    {
        life.player().setAge(age);
        life.player().setIsMarried(isMarried);
        life.player().setIsSpouseWorking(isSpouseWorking);
        life.career().hackSalary(salary);
    }
};

TEST_F(HousesTest, theBillOfAHome)
{
    EXPECT_EQ(House::getHouseValue(House::TYPE_HDB_NEW), 391040);
    EXPECT_EQ(House::getHouseValue(House::TYPE_LANDED, Prices::BASE_YEAR), 5000000);
    EXPECT_EQ(House::getCost(House::TYPE_HDB_RESALE, House::STAMP_DUTY, 0, Prices::BASE_YEAR), 11100);
    EXPECT_EQ(House::getCost(House::TYPE_HDB_NEW, House::AGENT_FEE), 3910);
    EXPECT_EQ(House::getCost(House::TYPE_HDB_NEW, House::BANK_FEE), 0);
    EXPECT_EQ(House::getCost(House::TYPE_HDB_NEW, House::BANK_FEE, 100000), 200);
    EXPECT_EQ(House::getRenovationCostRange(House::TYPE_HDB_NEW).preset, 36400);

    const std::vector<std::pair<int, int>> conveyance{
        {0, 21}, {30000, 29}, {45000, 40}, {60000, 51}, {100000, 77}, {300000, 205}};
    for (const auto& [loan, fee] : conveyance)
        EXPECT_EQ(House::getCost(House::TYPE_HDB_NEW, House::CONVEYANCE_FEE, loan), fee) << loan;
}

TEST_F(HousesTest, whoMayBuyAPublicFlat)
{
    struct Case {
        int age, salary;
        bool isMarried, isSpouseWorking;
        int newFlat, resaleFlat, grant;
    };
    const std::vector<Case> cases{
        {34, 3000, false, false, Houses::ERROR_NOT_35_OR_MARRIED, Houses::ERROR_NOT_35_OR_MARRIED, 15000},
        {35, 5000, false, false, 1, 1, 15000},
        {35, 5001, false, false, Houses::ERROR_ABOVE_INCOME_CEILING, 1, 0},
        {25, 5000, true, true, 1, 1, 30000},
        {25, 5001, true, true, Houses::ERROR_ABOVE_INCOME_CEILING, 1, 0},
        {25, 10000, true, false, 1, 1, 30000},
    };
    for (const Case& given : cases) {
        live(given.age, given.salary, given.isMarried, given.isSpouseWorking);
        EXPECT_EQ(houses.checkEligibility(House::TYPE_HDB_NEW), given.newFlat) << given.salary;
        EXPECT_EQ(houses.checkEligibility(House::TYPE_HDB_RESALE), given.resaleFlat) << given.salary;
        EXPECT_EQ(houses.getGrantAmount(House::TYPE_HDB_RESALE), given.grant) << given.salary;
    }
    houses.takeGrant(30000);
    EXPECT_EQ(houses.getGrantAmount(House::TYPE_HDB_RESALE), 0);

    houses.buyHouse(House::TYPE_CONDOMINIUM, 0);
    EXPECT_EQ(houses.checkEligibility(House::TYPE_HDB_NEW), Houses::ERROR_ALREADY_OWN_HOUSE);
    houses.buyHouse(House::TYPE_HDB_NEW, 0);
    EXPECT_EQ(houses.checkEligibility(House::TYPE_HDB_NEW), Houses::ERROR_ALREADY_OWN_HDB);
}

TEST_F(HousesTest, aWorkingSpousePaysHalfOfWhatAHomeCosts)
{
    live(30, 5000, true, true);
    const House& house = houses.buyHouse(House::TYPE_HDB_NEW, 0);
    EXPECT_EQ(life.lifestyle().getExpense("property_tax0")->amount(), 44);
    EXPECT_EQ(life.lifestyle().getExpense("housing_insurance0")->amount(), 33);
    EXPECT_EQ(life.lifestyle().getExpense("maintenance_fee0")->amount(), 52);
    life.loans().addHousingLoan(house.index(), 300000, 300, HousingLoan::INTEREST_RATE_TYPE_FIXED, 0.5);
    houses.addSpouseHousingContribution();
    EXPECT_EQ(life.account().cash(), 100 + 420);
}

TEST_F(HousesTest, aSaleGivesTheCpfBackAndPaysTheBank)
{
    House& house = houses.buyHouse(House::TYPE_HDB_RESALE, 100000);
    life.loans().addHousingLoan(house.index(), 400000, 300, HousingLoan::INTEREST_RATE_TYPE_FIXED);
    letDaysPass(1824);
    EXPECT_FALSE(house.isOverMinimumOccupationPeriod());
    letDaysPass(1);
    EXPECT_TRUE(house.isOverMinimumOccupationPeriod());
    const int value = House::getHouseValue(House::TYPE_HDB_RESALE);
    EXPECT_EQ(houses.sellHouse(house.index()), 100000);
    EXPECT_EQ(life.account().cash(), 100 + value - 500000);
    EXPECT_EQ(life.account().cpfOA(), 100000);
    EXPECT_TRUE(life.lifestyle().recurringExpenses().empty());
    EXPECT_FALSE(life.loans().hasLoans());
    EXPECT_FALSE(houses.ownHouse());
}

TEST_F(HousesTest, theTaxMustBeCoveredByTheSaleAndSavings)
{
    const House& house = houses.buyHouse(House::TYPE_CONDOMINIUM, 1300000);
    const int missing = house.getSellerStampDutyAmount() - house.getCashFromSelling() - life.account().cash();
    ASSERT_GT(missing, 0);
    life.account().initSavings(missing - 1);
    EXPECT_FALSE(house.canPaySellerStampDuty());
    life.account().initSavings(missing);
    EXPECT_TRUE(house.canPaySellerStampDuty());
}

TEST_F(HousesTest, aQuickSaleIsTaxed)
{
    House& house = houses.buyHouse(House::TYPE_CONDOMINIUM, 0);
    int day = 0;
    const std::vector<std::pair<int, int>> percentAfterDays{{400, 16}, {800, 12}, {1461, 4}, {1825, 0}};
    for (const auto& [days, percent] : percentAfterDays) {
        letDaysPass(days - day);
        day = days;
        EXPECT_EQ(house.getSellerStampDutyPercent(), percent) << days;
    }
}

TEST_F(HousesTest, cpfInAHomeEarnsInterest)
{
    houses.buyHouse(House::TYPE_CONDOMINIUM, 100000);
    houses.buyHouse(House::TYPE_CONDOMINIUM, 33333);
    houses.compoundCpfInterest();
    EXPECT_EQ(houses.getHouse(0)->cpfUsed(), 102500);
    EXPECT_EQ(houses.getHouse(1)->cpfUsed(), 34166);
    EXPECT_EQ(houses.sellAllHouse(), 102500 + 34166);
    EXPECT_FALSE(houses.ownHouse());
}

TEST_F(HousesTest, linesExplainThemselvesByKeyAndByTitle)
{
    EXPECT_EQ(HousingText::getDescription(House::STAMP_DUTY), HousingText::getDescription("Stamp Duty"));
    EXPECT_EQ(HousingText::getDescription(House::RENOVATIONS), "");
    EXPECT_NE(HousingText::getDescription(HousingLoan::INTEREST_RATE_TYPE_FIXED), "");
    EXPECT_NE(HousingText::getDescription(HousingLoan::INTEREST_RATE_TYPE_FLOATING), "");
    EXPECT_EQ(HousingText::getDescription(HousingText::MIN_BANK_LOAN), "Minimum bank loan amount is $100,000.");
    EXPECT_TRUE(HousingText::getDescription(HousingText::MIN_CASH_PAYMENT).starts_with("A minimum of 5% of the "));
}

}
