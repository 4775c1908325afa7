#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/cards/CardApplication.h"
#include "life/money/cards/CardBill.h"
#include "life/money/cards/CreditCards.h"
#include "life/person/Career.h"
#include "tests/life/FirstDay.h"

#include <gmock/gmock.h>

struct Cards : FirstDay {
    CreditCards& cards = life.creditCards();
    CreditCard& dayline = *cards.getCreditCard(CreditCard::ID_DAYLINE);

    Cards()
    {
        goTo({2014, 9, 31});
        life.account().initSavings(50000);
        life.career().hackSalary(10000);
    }

    Expense buy(int amount, const std::string& category = "others") const
    {
        return {today(), "Things", amount, category};
    }
    int billsQueued() const { return int(datesOf("daylineCreditCardBill").size()); }
};

TEST_F(Cards, aCardAsksForAnIncome)
{
    const struct {
        int salary, id;
        bool isGranted;
    } CASES[] = {{2500, 0, true}, {2499, 0, false}, {2500, 1, true}, {6667, 2, true}, {6666, 2, false}};
    for (const auto& c : CASES) {
        cards.reset();
        life.career().hackSalary(c.salary);
        EXPECT_EQ(cards.apply(c.id), c.isGranted ? "" : "income_requirement_not_met") << c.salary;
        EXPECT_EQ(cards.hasCreditCard(), c.isGranted);
    }
    EXPECT_EQ(CreditCard::getTextDetails(0), "$30,000 p.a.\n$38.52 (first 2 yrs waived)\n24% p.a.");
    EXPECT_EQ(CreditCard::getTextDetails(2), "$80,000 p.a.\n$192.60 (1st yr waived)\n24% p.a.");
    EXPECT_EQ(CreditCard::APPLICATION_AVAILABLE_DATE(), Date(2014, 9, 1));
}

TEST_F(Cards, theBestCardPaysWithinItsLimit)
{
    life.career().hackSalary(3000);
    EXPECT_FALSE(cards.useCreditCard(buy(10)));
    cards.apply(CreditCard::ID_DAYLINE);
    cards.apply(CreditCard::ID_GREENLEAF);
    CreditCard& greenleaf = *cards.getCreditCard(CreditCard::ID_GREENLEAF);

    EXPECT_TRUE(cards.useCreditCard(buy(200, "transport")));
    EXPECT_EQ(dayline.outstanding(), 190);
    EXPECT_TRUE(cards.useCreditCard(buy(415, "dining")));
    EXPECT_EQ(greenleaf.outstanding(), 394);
    EXPECT_TRUE(cards.useCreditCard(buy(6000 - 394)));
    EXPECT_EQ(greenleaf.outstanding(), 6000);
    EXPECT_FALSE(cards.useCreditCard(buy(1)));
    EXPECT_EQ(greenleaf.getExpensesForMonth(2014, 9).size(), 2u);
    EXPECT_EQ(cards.getBestDiscount("transport"), 5);
    EXPECT_EQ(cards.getBestDiscount("travel"), 0);
}

TEST_F(Cards, payingLittleCostsMore)
{
    const struct {
        int bill, paid, left;
    } CASES[] = {
        {1000, 20, 980 + 55 + 21}, {10000, 300, 9700 + 194}, {10000, 10000, 0}, {100, 60, 40 + 1},
        {90, 45, 45 + 1}, // so little that being late costs nothing more
    };
    for (const auto& c : CASES) {
        SCOPED_TRACE(std::to_string(c.bill) + " less " + std::to_string(c.paid));
        cards.reset();
        cards.apply(CreditCard::ID_DAYLINE);
        dayline.useCard(buy(c.bill));
        dayline.payBill(c.paid);
        cards.afterPayment(CreditCard::ID_DAYLINE);
        EXPECT_EQ(dayline.outstanding(), c.left);
        EXPECT_EQ(dayline.prevOutstanding(), c.left);
    }
    EXPECT_EQ(CreditCard::getMinRepayment(0, 30), 50);
    EXPECT_EQ(CreditCard::getMinRepayment(0, 10000), 300);
}

TEST_F(Cards, threeBillsByHandThenByThemselves)
{
    cards.apply(CreditCard::ID_DAYLINE);
    dayline.useCard(buy(500));
    for (int month = 1; month <= 3; ++month) {
        cards.endOfMonth();
        EXPECT_EQ(billsQueued(), month);
    }
    EXPECT_EQ(dayline.outstanding(), 500);
    life.account().initSavings(0);
    cards.endOfMonth(); // takes the 100 that are left
    EXPECT_EQ(billsQueued(), 3);
    EXPECT_EQ(dayline.outstanding(), 408);
    EXPECT_EQ(life.account().cashSavings(), 0);

    life.account().initSavings(-300);
    dayline.useCard(buy(92));
    cards.endOfMonth();
    EXPECT_EQ(dayline.outstanding(), 566);
    EXPECT_EQ(life.account().cashSavings(), -300);

    const Tree saved = cards.save();
    cards.load(saved);
    EXPECT_EQ(cards.save(), saved);
    EXPECT_FALSE(cards.isToPayManually());
}

TEST_F(Cards, theFeeIsWaivedOnceAndWhenAskedInTime)
{
    cards.apply(CreditCard::ID_DAYLINE);
    cards.cancel(CreditCard::ID_DAYLINE); // after a second look at the offer
    cards.apply(CreditCard::ID_DAYLINE);
    for (int month = 1; month <= 23; ++month)
        cards.endOfMonth(true);
    EXPECT_TRUE(dayline.isWaiverAllowed());
    EXPECT_TRUE(dayline.askForWaiver());
    for (int month = 1; month <= 11; ++month)
        cards.endOfMonth(true);
    EXPECT_EQ(life.account().cashSavings(), 50100);
    cards.endOfMonth(true);
    EXPECT_EQ(life.account().cashSavings(), 50100 - 38);

    cards.cancel(CreditCard::ID_DAYLINE);
    EXPECT_FALSE(cards.hasCreditCard());
    EXPECT_THAT(CreditCard::getTextDetails(CreditCard::ID_DAYLINE), testing::HasSubstr("$38.52 (due at once)"));
    cards.apply(CreditCard::ID_DAYLINE);
    EXPECT_EQ(dayline.outstanding(), 38);
    EXPECT_THAT(CreditCard::getTextDetails(CreditCard::ID_DAYLINE), testing::HasSubstr("$38.52 (due in 12 months)"));
}

TEST_F(Cards, isKeptByWhoeverCantPayItOff)
{
    cards.apply(CreditCard::ID_DAYLINE);
    dayline.useCard(buy(4000), true);
    life.account().initSavings(500);
    EXPECT_EQ(cards.cancel(CreditCard::ID_DAYLINE), "Not enough money!\nYou only have $600.");
    EXPECT_EQ(life.account().cashSavings(), 600);
    EXPECT_TRUE(cards.hasCreditCard());
}

TEST_F(Cards, onlyTheFirstCardComesWithALesson)
{
    std::vector<std::string> heard;
    const Listener player;
    cards.warningSignal.add(&player, [&](const std::string& warning) { heard.push_back(warning); });
    cards.tutorialSignal.add(&player, [&] { heard.push_back("lesson"); });

    life.career().hackSalary(2499);
    EXPECT_FALSE(CardApplication{CreditCard::ID_DAYLINE}.apply());
    life.career().hackSalary(2500);
    for (const int id : {CreditCard::ID_DAYLINE, CreditCard::ID_GREENLEAF}) {
        EXPECT_TRUE(CardApplication{id}.apply());
        EXPECT_TRUE(CardApplication{id}.apply()); // after a look back at the offer
        CardApplication{id}.finish();
    }
    EXPECT_EQ(cards.getTotalOutstanding(), 0);
    EXPECT_EQ(heard, (std::vector<std::string>{"Income requirement not met.", "lesson"}));
}

TEST_F(Cards, aBillTellsWhatIsNewFromWhatIsOld)
{
    const CardBill example = CardBill::example();
    EXPECT_EQ(example.spent(), 400);
    EXPECT_EQ(example.availableCredit(), 4600);

    cards.apply(CreditCard::ID_DAYLINE);
    dayline.useCard(buy(1000));
    EXPECT_EQ(CardBill{CreditCard::ID_DAYLINE}.minimumPayment(), 50);
    const int nextBill = CardBill{CreditCard::ID_DAYLINE}.nextBill(400).total();
    CardBill{CreditCard::ID_DAYLINE}.pay(400);
    EXPECT_EQ(dayline.outstanding(), nextBill);
    EXPECT_EQ(life.account().cashSavings(), 50100 - 400);
    EXPECT_TRUE(cards.isCardPaymentFinLitShown());

    dayline.useCard(buy(88));
    const CardBill next{CreditCard::ID_DAYLINE};
    EXPECT_EQ(next.outstanding(), 700);
    EXPECT_EQ(next.spent(), 88);
    EXPECT_EQ(next.availableCredit(), 20000 - 88);
    EXPECT_EQ(next.totalOfCharges(), 12 + 88);
    EXPECT_EQ(next.leftUnpaid(), 600);
}

TEST_F(Cards, theMinimumAloneIsTheLongWayOut)
{
    cards.apply(CreditCard::ID_DAYLINE);
    dayline.useCard(buy(500));
    const CardBill::LongWay way = CardBill{CreditCard::ID_DAYLINE}.payingTheMinimum();
    int paid = 0;
    for (int month = 0; month < way.months; ++month) {
        const CardBill bill{CreditCard::ID_DAYLINE};
        ASSERT_GT(bill.minimumPayment(), 0);
        paid += bill.minimumPayment();
        bill.pay(bill.minimumPayment());
    }
    EXPECT_EQ(dayline.outstanding(), 0);
    EXPECT_EQ(paid, 500 + way.interest);
}
