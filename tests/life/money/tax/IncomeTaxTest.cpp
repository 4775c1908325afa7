#include "life/money/tax/IncomeTax.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/tax/TaxBill.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/Player.h"
#include "tests/life/FirstDay.h"

struct Tax : FirstDay {
    IncomeTax& tax = life.incomeTax();

    void earn(int amount) { tax.addRecord({{2014, 10, 30}, IncomeTax::EMPLOYMENT_INCOME_SALARY, amount}); }

    void haveKidsBornIn(std::initializer_list<int> years)
    {
        const Date before = today();
        life.kids().reset();
        for (const int year : years) {
            goTo({year, 2, 3});
            life.kids().giveBirth();
        }
        goTo(before);
    }
    std::vector<int> notices() const
    {
        std::vector<int> types;
        for (const auto& entry : life.gameTimeline().schedule()) {
            if (entry.gameEventId() == "incomeTaxRelief")
                types.push_back(entry.data());
        }
        return types;
    }
};

TEST_F(Tax, isTakenByTheBandsOfTheLaw)
{
    const struct {
        int chargeable, payable;
    } CASES[] = {{-1000, 0}, {20000, 0}, {20001, 0}, {20050, 1}, {25000, 100}, {30000, 200}, {35000, 375}, {40000, 550},
        {50000, 1250}, {80000, 3350}, {100000, 5650}, {120000, 7950}, {160000, 13950}, {200000, 20750}, {320000, 42350},
        {330000, 44350}};
    for (const auto& c : CASES) {
        tax.reset();
        earn(c.chargeable + 1000); // the earned income relief
        goTo({2015, 6, 2});
        tax.update(2014);
        EXPECT_EQ(tax.getTotalReliefs(2014), 1000);
        EXPECT_EQ(tax.getTotalChargeable(2014), c.chargeable);
        EXPECT_EQ(tax.getTaxPayable(2014), c.payable) << c.chargeable;
        EXPECT_EQ(tax.getNetPayable(2014), c.payable);
    }
}

TEST_F(Tax, familyAndDonationsRelieveIt)
{
    goTo({2020, 6, 2});
    life.player().setGender(Player::GENDER_FEMALE);
    life.player().setIsMarried(true);
    life.player().setIsSpouseWorking(false);
    life.career().setIsWorking(true);
    life.career().hackSalary(5000);
    haveKidsBornIn({2003, 2015, 2018});
    tax.addRecord({{2019, 3, 1}, IncomeTax::DONATION_CHARITY, 3});
    tax.update(2019);

    const struct {
        const char* line;
        int amount;
    } CASES[] = {{IncomeTax::RELIEF_WORKING_MOTHER, 27000}, {IncomeTax::RELIEF_CHILD_RELIEF, 8000},
        {IncomeTax::RELIEF_SPOUSE_RELIEF, 2000}, {IncomeTax::DONATION_CHARITY, 3}, {IncomeTax::RELIEF_DONATION, 7}};
    for (const auto& c : CASES)
        EXPECT_EQ(tax.getItem(c.line, 2019).amount, c.amount) << c.line;
    EXPECT_EQ(tax.getReliefAmount(IncomeTax::TYPE_WORKING_MOTHER), 27000);
    const std::vector all{
        IncomeTax::TYPE_DONATION, IncomeTax::TYPE_SPOUSE, IncomeTax::TYPE_CHILD, IncomeTax::TYPE_WORKING_MOTHER};
    EXPECT_EQ(notices(), all);

    // What comes in on the day of the assessment waits for the next look.
    tax.addRecord({{2019, 3, 1}, IncomeTax::DONATION_CHARITY, 300});
    EXPECT_EQ(tax.getTotalDonations(2019), 3);
    goTo({2020, 6, 3});
    EXPECT_EQ(tax.getTotalDonations(2019), 303);
    tax.update(2019);
    EXPECT_EQ(notices(), all);

    goTo({2020, 6, 4});
    life.career().hackSalary(40000);
    haveKidsBornIn({2018});
    EXPECT_EQ(tax.getItem(IncomeTax::RELIEF_WORKING_MOTHER, 2019).amount, 50000);
}

TEST_F(Tax, installmentsRunForTwelveMonthEnds)
{
    goTo({2015, 6, 2});
    tax.setInstallmentAmount(100);
    for (int month = 1; month <= 5; ++month)
        tax.endOfMonth();
    tax.setInstallmentAmount(200); // and the year begins again
    for (int month = 1; month <= 11; ++month)
        tax.endOfMonth();
    const Tree saved = tax.save();
    EXPECT_FALSE(saved.contains("records"));
    tax.load(saved);
    ASSERT_NE(life.lifestyle().getExpense("id_income_tax_installment"), nullptr);
    EXPECT_EQ(life.lifestyle().getExpense("id_income_tax_installment")->amount(), 200);
    // The last one is paid with the month that ends it.
    life.account().initSavings(1000);
    tax.endOfMonth();
    EXPECT_EQ(life.account().cashSavings(), 1100 - 200);
    EXPECT_EQ(life.lifestyle().getExpense("id_income_tax_installment"), nullptr);
}

TEST_F(Tax, isPaidAtOnceOrOverAYear)
{
    earn(46429 + 1000);
    goTo({2015, 6, 2});
    tax.update(2014);
    tax.load(tax.save()); // between the notice and the bill
    const TaxBill bill;
    EXPECT_EQ(bill.amount(), 1000);
    EXPECT_EQ(bill.pay(), "Not enough money!");
    bill.payInInstallments();
    EXPECT_EQ(life.lifestyle().getExpense("id_income_tax_installment")->amount(), 84);

    life.account().initSavings(1000);
    const int before = life.account().cashSavings();
    EXPECT_EQ(bill.pay(), "");
    EXPECT_EQ(life.account().cashSavings(), before - 1000);
}
