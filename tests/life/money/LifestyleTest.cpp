#include "life/money/Lifestyle.h"
#include "life/money/Account.h"
#include "life/money/RecurringExpense.h"
#include "life/money/cards/CreditCards.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "tests/life/FirstDay.h"

struct Lifestyles : FirstDay {
    Lifestyle& lifestyle = life.lifestyle();
};

TEST_F(Lifestyles, anExpenseKeepsItsTitleAndFollowsPrices)
{
    lifestyle.setExpense("id_food", 500, "Eating out");
    lifestyle.setExpense("id_food", 400, "Food again");
    lifestyle.setExpense("id_parents_allowance", 300);
    lifestyle.setExpense("car_insurance0", 1000, "Car Insurance");
    lifestyle.setExpense("id_kid_primary0", 2); // rounded to steps of $50 it would be free
    ASSERT_EQ(lifestyle.recurringExpenses().size(), 4u);
    EXPECT_EQ(lifestyle.getExpense("id_food")->title(), "Eating out");
    EXPECT_EQ(lifestyle.getExpense("id_food")->category(), "dining");
    EXPECT_EQ(lifestyle.getExpense("id_parents_allowance")->title(), "Parents Allowance");

    const struct {
        int year, food, allowance, carInsurance;
    } CASES[] = {{2015, 425, 300, 1040}, {2016, 425, 300, 1082}};
    for (const auto& c : CASES) {
        goTo({c.year, 0, 1});
        lifestyle.inflate();
        EXPECT_EQ(lifestyle.getExpense("id_food")->amount(), c.food);
        EXPECT_EQ(lifestyle.getExpense("id_parents_allowance")->amount(), c.allowance);
        EXPECT_EQ(lifestyle.getExpense("car_insurance0")->amount(), c.carInsurance);
        EXPECT_EQ(lifestyle.getExpense("id_kid_primary0")->amount(), 2);
    }

    const Tree saved = lifestyle.save();
    lifestyle.reset();
    lifestyle.load(saved);
    EXPECT_EQ(lifestyle.save(), saved);
    EXPECT_TRUE(lifestyle.removeExpense("id_food"));
    EXPECT_FALSE(lifestyle.removeExpense("id_food"));
    EXPECT_EQ(lifestyle.getAllExpenses(), 300 + 1082 + 2);
}

TEST_F(Lifestyles, theTableIsOfferedInTodaysPrices)
{
    EXPECT_EQ(RecurringExpense::getDefault("id_food"), 425);
    EXPECT_EQ(RecurringExpense::getDangerAmount("id_food"), 625);
    EXPECT_EQ(RecurringExpense::getDangerAmount("id_sports"), 1000000);
    EXPECT_EQ(RecurringExpense::getDefault("id_parents_allowance"), 300);
    EXPECT_EQ(RecurringExpense::getStep("id_hobby"), 10);
    EXPECT_EQ(RecurringExpense::getStep("id_kid_secondary"), 1);
    EXPECT_EQ(
        RecurringExpense::getDoubleExpenseIds(), (std::vector<std::string>{"id_food", "id_transport", "id_shopping"}));
    EXPECT_EQ(RecurringExpense::getSharedExpenseIds().size(), 5u);
    EXPECT_EQ(RecurringExpense::getTitle("id_pet_food", "Wet", "Mochi"), "Pet Food (Wet) for Mochi");
    EXPECT_EQ(RecurringExpense::getTitle("petrol"), "Petrol");
    EXPECT_EQ(RecurringExpense::getTitle("id_hobby"), std::nullopt);
    EXPECT_EQ(RecurringExpense::getBaseId("id_kid_primary12"), "id_kid_primary");
}

TEST_F(Lifestyles, aWorkingSpouseSharesHomeAndCar)
{
    lifestyle.setExpense("servicing1", 301);
    lifestyle.setExpense("id_food", 301);
    EXPECT_EQ(lifestyle.getAllExpenses(), 602);
    EXPECT_EQ(RecurringExpense::getBlurb("property_tax0"), "");
    life.player().setIsMarried(true);
    life.player().setIsSpouseWorking(true);
    EXPECT_EQ(lifestyle.getAllExpenses(), 151 + 301);
    EXPECT_EQ(RecurringExpense::getBlurb("property_tax0"), "Amount is after splitting evenly with your spouse");
}

TEST_F(Lifestyles, theMonthIsPaidByCardOrInCash)
{
    goTo({2014, 9, 1});
    life.account().initSavings(5000);
    life.career().hackSalary(2500);
    lifestyle.setExpense("id_food", 400);
    lifestyle.setExpense("id_life_insurance_whole2", 100); // the policy pays
    lifestyle.setExpense("id_college_loan_installment", 50);
    RecurringExpense& food = *lifestyle.getExpense("id_food");

    food.setIsUsingCreditCard(true); // but there is no card
    lifestyle.endMonth();
    EXPECT_FALSE(food.isUsingCreditCard());
    EXPECT_EQ(life.account().cashSavings(), 5100 - 450);

    EXPECT_EQ(life.creditCards().apply(CreditCard::ID_DAYLINE), "");
    food.setIsUsingCreditCard(true);
    lifestyle.endMonth();
    EXPECT_EQ(life.creditCards().getTotalOutstanding(), 380);
    EXPECT_EQ(life.account().cashSavings(), 5100 - 450 - 50);

    // A refused card takes its discount back.
    life.career().hackSalary(0);
    lifestyle.endMonth();
    EXPECT_EQ(life.creditCards().getTotalOutstanding(), 380);
    EXPECT_EQ(life.account().cashSavings(), 5100 - 450 - 50 - 450);
}
