#include "life/money/Account.h"
#include "base/Money.h"
#include "life/money/Cpf.h"
#include "life/money/Expense.h"
#include "life/money/History.h"
#include "life/money/Income.h"
#include "life/money/Lifestyle.h"
#include "life/money/tax/IncomeTax.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "tests/life/FirstDay.h"

struct Money : FirstDay {
    Account& account = life.account();
    Listener listener;
    std::vector<int> usedSavings;
    std::vector<int> warnings;
    int bankruptcies = 0;

    Money()
    {
        account.usedSavingsSignal.add(&listener, [this](int amount) { usedSavings.push_back(amount); });
        account.cashflowWarningSignal.add(&listener, [this](int type) { warnings.push_back(type); });
        account.bankruptSignal.add(&listener, [this] { ++bankruptcies; });
    }

    bool spend(int amount, bool force = false) { return account.addExpense({today(), "Things", amount}, force); }
};

TEST_F(Money, aSalaryIsSplitByAge)
{
    const struct {
        int age, salary, ordinary, special, medisave, takeHome;
    } CASES[] = {
        {24, 3000, 690, 180, 240, 2400},
        {24, 6000, 1150, 300, 400, 5000}, // only the first 5000 count
        {36, 3000, 630, 210, 270, 2400},
        {55, 3000, 420, 315, 315, 2430},
        {56, 3333, 400, 83, 350, 2900},
        {66, 3000, 30, 30, 315, 2850},
    };
    for (const auto& c : CASES) {
        SCOPED_TRACE(std::to_string(c.salary) + " at " + std::to_string(c.age));
        life.reset();
        life.player().setAge(c.age);
        account.setRegularSavings(300);
        account.addIncome({today(), "Salary", c.salary, Income::TYPE_SALARY});
        EXPECT_EQ(account.cpfOA(), c.ordinary);
        EXPECT_EQ(account.cpfSA(), c.special);
        EXPECT_EQ(account.cpfMA(), c.medisave);
        EXPECT_EQ(account.cash(), 100 + c.takeHome - 300);
        EXPECT_EQ(account.savings(), 300);
        EXPECT_EQ(account.episodeIncome(), c.salary);
        EXPECT_EQ(life.history().getRecords(today().month(), today().year())->total(), c.takeHome);
        EXPECT_EQ(life.incomeTax().getItem(IncomeTax::RELIEF_CPF_RELIEF, today().year()).amount, c.salary - c.takeHome);
    }
}

TEST(Cpf, theEmployerAddsLessForTheOld)
{
    const std::vector<std::pair<int, double>> percentAtAge{{35, 17}, {51, 16}, {60, 12}, {61, 8.5}, {66, 7.5}};
    for (const auto& [age, percent] : percentAtAge)
        EXPECT_EQ(Cpf::getEmployerContributionPercent(age), percent) << age;
}

TEST_F(Money, paysFromCashThenFromSavings)
{
    goTo({2014, 7, 1});
    account.initSavings(3000);
    EXPECT_FALSE(spend(3200));
    EXPECT_EQ(account.cashSavings(), 3100);
    EXPECT_EQ(life.history().getRecords(7, 2014), nullptr);

    EXPECT_TRUE(spend(3100));
    EXPECT_EQ(account.cash(), 0);
    EXPECT_EQ(account.savings(), 0);
    EXPECT_EQ(usedSavings, std::vector{3000});
    account.checkForBankruptcy();
    EXPECT_EQ(bankruptcies, 0);

    EXPECT_TRUE(spend(400, true));
    EXPECT_EQ(account.savings(), -400);
    account.checkForBankruptcy();
    EXPECT_EQ(bankruptcies, 1);
    std::vector<int> shown;
    account.cashUpdatedSignal.add(&listener, [&](int cash) { shown.push_back(cash); });
    account.addIncome({today(), "Salary", 1000, Income::TYPE_SALARY});
    EXPECT_EQ(shown, std::vector{400}) << "nothing seems to have been spent";
    EXPECT_EQ(account.savings(), 0);
}

TEST_F(Money, parentsPayForTheFirstMonth)
{
    account.initSavings(3000);
    EXPECT_TRUE(spend(3500, true));
    EXPECT_EQ(account.cashSavings(), 0);
    EXPECT_EQ(account.overspent(), 400);
    EXPECT_TRUE(spend(200, true));
    EXPECT_EQ(account.overspent(), 600);
    EXPECT_EQ(usedSavings, std::vector{3000});
}

TEST_F(Money, movesOnlyWhatIsThere)
{
    account.depositSavings(101);
    account.depositSavings(-50);
    account.withdrawSavings(1);
    EXPECT_EQ(account.savings(), 0);
    account.depositSavings(100);
    account.withdrawSavings(30);
    EXPECT_EQ(account.cash(), 30);
    EXPECT_EQ(account.savings(), 70);
}

TEST_F(Money, theRichestStayRich)
{
    constexpr int FORTUNE = 900'000'000;
    for (int sale = 0; sale < 4; ++sale) {
        account.addIncome({today(), "Shares", FORTUNE, Income::TYPE_NON_TAXABLE});
        account.depositSavings(account.cash());
    }
    EXPECT_EQ(account.cashSavings(), A_BILLION);
    EXPECT_GT(account.episodeIncome(), FORTUNE);
    EXPECT_GT(life.history().getTotalIncomeExpenseForYear(today().year()).first, FORTUNE);
}

TEST_F(Money, cpfPaysWhatItHoldsAndEarnsInterest)
{
    int shortfalls = 0;
    const Listener test;
    account.notEnoughCpfWarningSignal.add(&test, [&] { ++shortfalls; });
    account.setCpfOA(1000);
    EXPECT_EQ(account.useCpfOa(1500), 500);
    EXPECT_EQ(account.useCpfOa(10), 10);
    EXPECT_EQ(account.cpfOA(), 0);
    EXPECT_EQ(shortfalls, 1);

    const struct {
        int ordinary, special, ordinaryAfter, specialAfter;
    } CASES[] = {
        {10000, 5000, 10250, 5350},
        {30000, 50000, 30750, 52600}, // the extra percent is capped
        {39, 39, 39, 40},
    };
    for (const auto& c : CASES) {
        account.setCpfOA(c.ordinary);
        account.setCpfSA(c.special);
        account.compoundCpfInterest();
        EXPECT_EQ(account.cpfOA(), c.ordinaryAfter);
        EXPECT_EQ(account.cpfSA(), c.specialAfter);
    }
}

TEST_F(Money, warnsOnceOfAThinReserveAndANegativeCashflow)
{
    life.lifestyle().setExpense("id_food", 400);
    goTo({2014, 8, 30});
    account.checkCashflow();
    EXPECT_TRUE(warnings.empty());
    goTo({2014, 9, 31});
    account.checkCashflow();
    account.checkCashflow();
    EXPECT_EQ(
        warnings, (std::vector{Account::CASHFLOW_WARNING_TYPE_6_MONTHS, Account::CASHFLOW_WARNING_TYPE_NEGATIVE}));
}

TEST_F(Money, aYearAndASaveKeepTheFigures)
{
    goTo({2014, 11, 31});
    account.addIncome({today(), "Bonus", 30000, Income::TYPE_END_YEAR_BONUS});
    spend(20000);
    goTo({2015, 0, 1});
    spend(5);
    account.endYear();
    EXPECT_EQ(account.yearlyIncome(), std::vector{30000});
    EXPECT_EQ(account.yearlyExpense(), std::vector{20000});

    const Tree account1 = account.save(), history1 = life.history().save();
    life.reset();
    account.load(account1);
    life.history().load(history1);
    EXPECT_EQ(account.save(), account1);
    EXPECT_EQ(life.history().save(), history1);
    EXPECT_EQ(account.cash(), 10095);
    const HistoryMonth* december = life.history().getRecords(11, 2014);
    ASSERT_NE(december, nullptr);
    EXPECT_EQ(december->total(), 10000);
    EXPECT_EQ(december->totalIncome(), 30000);
    EXPECT_EQ(december->records().at(1).dateString(), "31 DEC '14");
}
