#include "base/Text.h"
#include "life/money/Income.h"
#include "life/money/tax/IncomeTax.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "tests/life/questions/Asked.h"

struct SavingsPages : Asked {
    // Last year's salary, such that there is a tax on it.
    int owe(int salary)
    {
        life.incomeTax().addRecord({{2019, 5, 1}, IncomeTax::EMPLOYMENT_INCOME_SALARY, salary});
        goTo({2020, 3, 1});
        return life.incomeTax().getTaxPayable(2019);
    }
};

TEST_F(SavingsPages, whoCanPaysTheTaxAtOnce)
{
    const int tax = owe(90000);
    ASSERT_GT(tax, 0);
    setMoney(tax);
    EXPECT_EQ(ask("IncomeTaxAutoPaymentDialog").cost(), tax);
    page->ok();
    EXPECT_EQ(money(), 0);
    EXPECT_EQ(monthly("id_income_tax_installment"), -1);
}

TEST_F(SavingsPages, whoCannotPaysItInTwelveMonths)
{
    const int tax = owe(90000);
    setMoney(tax - 1);
    EXPECT_EQ(ask("IncomeTaxAutoPaymentDialog").cost(), (tax + 11) / 12);
    page->ok();
    EXPECT_EQ(money(), tax - 1);
    EXPECT_EQ(monthly("id_income_tax_installment"), (tax + 11) / 12);
    EXPECT_EQ(moved, 1);
}

TEST_F(SavingsPages, whoOwesNothingReadsOfNoAmount)
{
    ASSERT_EQ(owe(10000), 0);
    EXPECT_FALSE(contains(ask("IncomeTaxAutoPaymentDialog").text(), "$"));
}

TEST_F(SavingsPages, aReliefNamesItsAmount)
{
    EXPECT_TRUE(contains(ask("IncomeTaxReliefDialog", IncomeTax::TYPE_CHILD).text(), "$4,000"));
}

TEST_F(SavingsPages, nobodySavesMoreThanTheyEarn)
{
    std::string advice;
    host.showAdvice = [&](const std::string& topic) { advice = topic; };
    life.player().setAge(25);
    life.career().setJob(1, 1, 3000);
    Question& page = ask("SetRegularSavingsAmountDialog");
    EXPECT_EQ(advice, "First Paycheque");
    EXPECT_EQ(page.chosen(), 300);
    page.choose(3000);
    page.ok();
    EXPECT_EQ(life.account().regularSavings(), 2400); // a fifth goes into the CPF

    advice.clear();
    notes->clear();
    EXPECT_EQ(ask("SetRegularSavingsAmountDialog", 1).chosen(), 2400);
    EXPECT_EQ(advice, "");
}

TEST_F(SavingsPages, onlyWhatWasGivenCountsForTheTax)
{
    Question& page = ask("DonationDialog");
    EXPECT_EQ(page.chosen(), 10);
    EXPECT_EQ(page.budget().highest, 100);
    page.choose(0);
    page.ok();
    EXPECT_EQ(moved, 3);

    for (const int amount : {40, 60}) {
        Question& gift = ask("DonationDialog");
        gift.choose(amount);
        gift.ok();
        EXPECT_EQ(moved, 1);
    }
    EXPECT_EQ(money(), 100000 - 100);

    goTo({2020, 5, 15});
    setMoney(5);
    Question& tooMuch = ask("DonationDialog");
    tooMuch.choose(6);
    tooMuch.ok();
    EXPECT_EQ(moved, 0);
    EXPECT_EQ(warning, "Not enough cash/savings.");
    EXPECT_EQ(life.incomeTax().getTotalDonations(2013), 100);
    EXPECT_EQ(life.incomeTax().getTotalDonations(2020), 0);
}
