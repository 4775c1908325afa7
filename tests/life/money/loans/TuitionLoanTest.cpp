#include "life/money/loans/TuitionLoan.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/loans/Loans.h"
#include "life/story/CommonEvents.h"
#include "tests/life/FirstDay.h"

#include <algorithm>
#include <numeric>

namespace {

struct TuitionLoanTest : FirstDay {
    Account& account = life.account();
    const CollegeLoan& running = life.loans().collegeLoan();
};

TEST_F(TuitionLoanTest, moreYearsCostMoreInterest)
{
    account.initSavings(50000);
    const struct {
        int amount, repayment, months, balance, interest, installment;
    } CASES[] = {
        {20000, 0, 60, 20000, 2560, 376},
        {20000, 1000, 60, 19000, 2420, 357},
        {50000, 0, 240, 50000, 27760, 324},
        {20000, 20000, 60, 0, 0, 0},
    };
    for (const auto& c : CASES) {
        TuitionLoan loan;
        loan.setAmount(c.amount);
        loan.setRepayment(c.repayment);
        loan.setMonths(c.months);
        EXPECT_EQ(loan.balance(), c.balance);
        EXPECT_EQ(loan.interest(), c.interest) << c.amount;
        EXPECT_EQ(loan.installment(), c.installment) << c.amount;
    }
}

TEST_F(TuitionLoanTest, theInterestShrinksWithTheLoan)
{
    const TuitionLoan loan;
    EXPECT_EQ(loan.interestAtFirst(), 79);
    const std::vector<int> years = loan.interestByYear();
    ASSERT_EQ(years.size(), 5u);
    EXPECT_TRUE(std::is_sorted(years.rbegin(), years.rend()));
    EXPECT_EQ(std::accumulate(years.begin(), years.end(), 0), 2470); // the last installment is smaller
}

TEST_F(TuitionLoanTest, nobodyPaysBackMoreThanThereIs)
{
    account.initSavings(2900); // and 100 in cash
    TuitionLoan loan;
    loan.setRepayment(9000);
    EXPECT_EQ(loan.repayment(), 3000);
    loan.setAmount(2000);
    EXPECT_EQ(loan.balance(), 0);
    EXPECT_EQ(TuitionLoan(TuitionLoan::CALCULATOR).maxRepayment(), 1000);
}

TEST_F(TuitionLoanTest, aSignedLoanRunsAndCanBeChanged)
{
    account.initSavings(5000);
    TuitionLoan{}.sign();
    EXPECT_EQ(account.cashSavings(), 5100);
    EXPECT_EQ(running.currentPrincipal(), 20000);
    EXPECT_EQ(running.monthsLeft(), 60);

    goTo({2017, 7, 5});
    TuitionLoan change{TuitionLoan::CHANGE};
    EXPECT_EQ(change.amount(), 20000);
    EXPECT_EQ(change.months(), 60);
    change.setMonths(0);
    EXPECT_EQ(change.months(), 1);
    change.setMonths(240);
    EXPECT_EQ(change.months(), 202);
    change.setRepayment(5000);
    change.sign();
    EXPECT_EQ(account.cashSavings(), 100);
    EXPECT_EQ(running.currentPrincipal(), 15000);
    EXPECT_EQ(running.monthsLeft(), 202);
}

// A month's installment counts at its end and is paid on the next morning.
TEST_F(TuitionLoanTest, isPaidBackToTheLastDollar)
{
    const struct {
        int amount, months, paid;
    } CASES[] = {{20000, 60, 22470}, {1000, 240, 1327}, {20000, 1, 20079}};
    for (const auto& c : CASES) {
        account.initSavings(50000);
        const int before = account.cashSavings();
        life.loans().collegeLoan().setLoan(c.amount, c.months);
        for (int month = 0; month < c.months; ++month) {
            life.loans().endOfMonth();
            life.lifestyle().endMonth();
        }
        EXPECT_EQ(before - account.cashSavings(), c.paid) << c.amount << " over " << c.months;
    }
}

TEST_F(TuitionLoanTest, changedInTheNightAfterAMonthEndCostsNoMore)
{
    account.initSavings(50000);
    life.loans().collegeLoan().setLoan(20000, 60);
    life.loans().endOfMonth();
    life.gameTimeline().addPassiveGameEvent({2014, 6, 1}, "addLifestyleExpenses");
    life.gameTimeline().addGameEvent({2014, 6, 31}, "month_ended");

    TuitionLoan change{TuitionLoan::CHANGE};
    change.setMonths(1);
    change.sign();
    life.lifestyle().endMonth();
    life.loans().endOfMonth();
    EXPECT_EQ(50100 - account.cashSavings(), 376 + 19703 + 77);
}

TEST_F(TuitionLoanTest, whoBorrowsNothingSignsNothing)
{
    TuitionLoan loan;
    loan.setAmount(0);
    loan.sign();
    EXPECT_TRUE(datesOf(CommonEvents::ID_COMPLETE_TUITION_LOAN).empty());
}

}
