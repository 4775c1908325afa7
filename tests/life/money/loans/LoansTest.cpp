#include "life/money/loans/Loans.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/car/Car.h"
#include "life/money/car/CarLoan.h"
#include "life/money/car/Cars.h"
#include "life/money/home/House.h"
#include "life/money/home/Houses.h"
#include "life/money/home/HousingLoan.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "tests/life/FirstDay.h"

namespace {

struct LoansTest : FirstDay {
    Loans& loans = life.loans();
    Account& account = life.account();

    LoansTest() { account.initSavings(1000000); }

    int monthlyRow(const std::string& id) const
    {
        const RecurringExpense* expense = life.lifestyle().getExpense(id);
        return expense ? expense->amount() : -1;
    }

    // A month end whose bank rate is 3 percent.
    void endMonthAt3Percent()
    {
        Random::life().script({0});
        loans.endOfMonth();
    }

    HousingLoan& takeHousingLoan(double cpfShare)
    {
        House& house = life.houses().buyHouse(House::TYPE_HDB_RESALE, 0);
        return loans.addHousingLoan(house.index(), 300000, 300, HousingLoan::INTEREST_RATE_TYPE_FLOATING, cpfShare);
    }
};

TEST_F(LoansTest, theTuitionLoanIsPaidBackInWholeDollars)
{
    EXPECT_EQ(CollegeLoan::getMonthlyRepayment(25000, 60), 469);
    EXPECT_EQ(CollegeLoan::getMonthlyRepayment(20000, 240), 130);

    CollegeLoan& loan = loans.collegeLoan();
    loan.setLoan(20000, 60);
    EXPECT_EQ(monthlyRow(RecurringExpense::ID_COLLEGE_LOAN_INSTALLMENT), 376);
    loans.endOfMonth();
    EXPECT_EQ(loan.currentPrincipal(), 20000 - 297);
    for (int month = 1; month < 60; ++month)
        loans.endOfMonth();
    EXPECT_FALSE(loan.isActive());
    EXPECT_EQ(monthlyRow(RecurringExpense::ID_COLLEGE_LOAN_INSTALLMENT), -1);
    EXPECT_EQ(datesOf(CommonEvents::ID_COMPLETE_TUITION_LOAN).size(), 1u);
}

TEST_F(LoansTest, theCarLoanCostsItsFlatInterestToTheDollar)
{
    const Car& car = life.cars().buyCar(Car::TYPE_TOYOTA);
    const CarLoan& loan = loans.addCarLoan(car.index(), 78000, 60);
    EXPECT_EQ(loan.installment(), 1462);
    for (int month = 0; month < 12; ++month)
        loans.endOfMonth();
    EXPECT_EQ(loan.loanAmount(), 62400);
    EXPECT_EQ(loan.getInterestRebatePenalty(), 1253);
    // The principal and the interest left, less the rebate, plus the penalty.
    EXPECT_EQ(loan.getLoanRedemptionAmount(), 62400 + 7800 - 6265 + 1253);
    EXPECT_EQ(car.getSellPrice(), car.getCarSaleValue() - 65188);

    for (int month = 12; month < 60; ++month)
        loans.endOfMonth();
    EXPECT_EQ(account.cashSavings(), 1000100 - 87750);
    EXPECT_FALSE(loans.hasLoans());
    EXPECT_EQ(monthlyRow(RecurringExpense::ID_CAR_LOAN_INSTALLMENT), -1);
    EXPECT_EQ(datesOf(CommonEvents::ID_COMPLETE_CAR_LOAN).size(), 1u);
    EXPECT_EQ(car.getOutstandingCarLoan(), 0);

    // So do installments whose cents never come out even.
    const int before = account.cashSavings();
    loans.addCarLoan(car.index(), 50000, 60);
    for (int month = 0; month < 60; ++month)
        loans.endOfMonth();
    EXPECT_EQ(before - account.cashSavings(), 56250);
}

struct HousingCase {
    const char* name;
    bool isCouple;
    int cpf;
    int fromCpf, intoHouse, inCash;
};

struct HousingInstallment : LoansTest, testing::WithParamInterface<HousingCase> {};

TEST_P(HousingInstallment, isSplitBetweenCpfAndCash)
{
    const HousingCase& given = GetParam();
    life.player().setIsMarried(given.isCouple);
    account.setCpfOA(given.cpf);
    const HousingLoan& loan = takeHousingLoan(0.5);
    EXPECT_EQ(monthlyRow(RecurringExpense::ID_HOUSING_LOAN_INSTALLMENT), 712);
    endMonthAt3Percent();
    EXPECT_EQ(given.cpf - account.cpfOA(), given.fromCpf);
    EXPECT_EQ(life.houses().getHouse(0)->cpfUsed(), given.intoHouse);
    EXPECT_EQ(1000100 - account.cashSavings(), given.inCash);
    EXPECT_EQ(loan.currentPrincipal(), 299327);
}

INSTANTIATE_TEST_SUITE_P(, HousingInstallment,
    testing::Values(HousingCase{"single", false, 5000, 711, 711, 711}, HousingCase{"couple", true, 5000, 355, 710, 711},
        HousingCase{"emptyCpf", false, 0, 0, 0, 1422}),
    [](const auto& info) { return info.param.name; });

TEST_F(LoansTest, theHomeIsPaidOffInItsLastMonth)
{
    takeHousingLoan(0);
    for (int month = 0; month < 299; ++month)
        endMonthAt3Percent();
    const int before = account.cashSavings();
    endMonthAt3Percent();
    EXPECT_EQ(before - account.cashSavings(), 1423);
    EXPECT_TRUE(loans.housingLoans().empty());
    EXPECT_EQ(datesOf(CommonEvents::ID_COMPLETE_HOUSING_LOAN).size(), 1u);
}

TEST_F(LoansTest, aFixedRateHoldsForThreeYears)
{
    const auto rateOf = [&](int loan) { return loans.housingLoans()[loan]->save().at("interestRate").get<double>(); };
    loans.addHousingLoan(0, 300000, 300, HousingLoan::INTEREST_RATE_TYPE_FIXED);
    loans.addHousingLoan(0, 300000, 300, HousingLoan::INTEREST_RATE_TYPE_FLOATING);
    for (int month = 1; month <= 36; ++month) {
        Random::life().script({0.99});
        loans.endOfMonth();
        EXPECT_EQ(rateOf(0), month < 36 ? 0.03 : 0.05);
        EXPECT_EQ(rateOf(1), 0.05);
    }
}

TEST_F(LoansTest, nobodyMayOweMoreThanMostOfTheirPay)
{
    life.career().hackSalary(5000);
    EXPECT_FALSE(loans.willDebtServicingRatioExceed(3000));
    EXPECT_TRUE(loans.willDebtServicingRatioExceed(3001));
    loans.addCarLoan(0, 78000, 60);
    EXPECT_FALSE(loans.willDebtServicingRatioExceed(1538));
    EXPECT_TRUE(loans.willDebtServicingRatioExceed(1539));
}

TEST_F(LoansTest, theLastYearsAreTooFewForALoan)
{
    const std::vector<std::pair<int, int>> yearsAtAge{{24, 25}, {45, 20}, {62, 3}, {65, 0}, {80, 0}};
    for (const auto& [age, years] : yearsAtAge) {
        life.player().setAge(age);
        EXPECT_EQ(HousingLoan::getMaxLoanPeriod(House::TYPE_HDB_NEW), years) << age;
    }
    EXPECT_EQ(HousingLoan::calculateInstallment(300000, 0, 0.03), 0);
    EXPECT_EQ(HousingLoan::calculateInstallment(300000, 300, 0), 1000);
}

TEST_F(LoansTest, loansGoOnAfterLoading)
{
    account.setCpfOA(100000);
    takeHousingLoan(0.5);
    loans.addCarLoan(0, 78000, 60);
    loans.collegeLoan().setLoan(20000, 60);
    endMonthAt3Percent();
    const Tree saved = life.save();
    endMonthAt3Percent();
    const Tree expected = life.save();

    life.reset();
    life.load(saved);
    endMonthAt3Percent();
    EXPECT_EQ(loans.save(), expected.at("loans"));
    EXPECT_EQ(life.houses().save(), expected.at("houses"));

    loans.load(Tree::object());
    EXPECT_EQ(loans.siborRate(), 0.03);
}

}
