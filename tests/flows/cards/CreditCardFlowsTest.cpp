#include "events/pages/PageRegistry.h"
#include "flows/Flows.h"
#include "flows/cards/CreditCardApplicationFlow.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/cards/CreditCards.h"
#include "life/person/Career.h"
#include "life/story/Textures.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct CreditCardFlowsTest : Screen {
    CreditCardFlowsTest()
    {
        life.gameTimeline().startGame();
        goTo({2014, 9, 31});
        life.career().hackSalary(4200);
        life.account().initSavings(6000);
        life.player().setName("Wilhelmina");
        gallery.newStreet();
        registerFlows();
        cards.tutorialSignal.add(&bank, [this] { ++lessons; });
        cards.warningSignal.add(&bank, [this](const std::string& warning) { refusal = warning; });
    }

    void open(const char* name, int data = -1)
    {
        PageRegistry::make(name, data)->show();
        robot.wait(0.1);
    }
    static constexpr double LEFT_END = 25, RIGHT_END = 260, SLIDER = 201;
    void choose(double part) { robot.tap(LEFT_END + (RIGHT_END - LEFT_END) * part, SLIDER); }
    bool isOpen() const { return PopupManager::instance().hasPopup(); }

    // A card with a bill: some of it left from the month before.
    void runUpDebt(int left, int spent)
    {
        cards.apply(CreditCard::ID_DAYLINE);
        cards.setIsCardPaymentFinLitShown(true);
        card.useCard({today(), "Wide Television", left}, true);
        cards.afterPayment(CreditCard::ID_DAYLINE);
        card.useCard({today(), "Overseas Insurance Premium", spent}, true);
    }

    CreditCards& cards = life.creditCards();
    CreditCard& card = *cards.getCreditCard(CreditCard::ID_DAYLINE);
    const Listener bank;
    int lessons = 0;
    std::string refusal;
};

TEST_F(CreditCardFlowsTest, theFirstCardComesWithAWarningAndALesson)
{
    open("DaylineCreditCardApplicationFlow");
    gallery.show("card-offer");
    robot.tap("btn_apply");
    gallery.show("card-beware");
    robot.tap("btn_ok");
    gallery.show("card-dangers");
    for (const auto& [danger, cost] : {std::pair{"Cash Advance", "a fee"}, {"Late Payment", "$55."},
             {"Interest", "2% a month. That sounds small."}}) {
        robot.tap(danger);
        gallery.show(std::string{"card-danger-"} + danger[0]);
        EXPECT_TRUE(robot.sees(cost));
        robot.tap("btn_back");
    }
    robot.tap("btn_ok");
    gallery.show("card-granted");
    EXPECT_EQ(lessons, 0);
    robot.tap(240, 150);
    EXPECT_FALSE(isOpen());
    EXPECT_TRUE(card.isActive());
    EXPECT_EQ(lessons, 1);

    open("GreenleafCreditCardApplicationFlow");
    gallery.show("card-offer-lifestyle");
    robot.tap("btn_apply").tap(240, 150);
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(lessons, 1);
}

TEST_F(CreditCardFlowsTest, whoEarnsTooLittleMayLeaveTheOffer)
{
    open("SkywardCreditCardApplicationFlow");
    gallery.show("card-offer-travel");
    robot.tap("btn_apply");
    EXPECT_EQ(refusal, "Income requirement not met.");
    robot.tap("btn_cancel");
    EXPECT_FALSE(isOpen() || cards.hasCreditCard());
}

TEST_F(CreditCardFlowsTest, aSecondLookAtTheOfferGivesTheCardBack)
{
    open("DaylineCreditCardApplicationFlow");
    robot.tap("btn_apply").tap("btn_back");
    EXPECT_TRUE(card.isActive());
    robot.tap("btn_cancel");
    EXPECT_FALSE(isOpen() || card.isActive());
}

TEST_F(CreditCardFlowsTest, aBillShowsWhatThePaymentLeavesForTheNext)
{
    runUpDebt(800, 415);
    open("DaylineCreditCardPaymentFlow");
    gallery.show("card-bill");
    robot.tap("btn_yes");
    EXPECT_TRUE(robot.sees("$1,369")); // 1,287, a late charge of 55, and interest
    gallery.show("card-pay-nothing");
    choose(0.5);
    gallery.show("card-pay-half");
    robot.tap("Minimum payment");
    gallery.show("card-pay-explained");
    robot.tap(240, 240).tap("btn_view_statement");
    gallery.show("card-statement");
    robot.tap("btn_ok").tap("btn_cancel").tap("btn_yes");
    robot.tap("Pay $640");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(card.outstanding(), 647 + 13);
    EXPECT_EQ(life.account().cashSavings(), 6100 - 640);
}

TEST_F(CreditCardFlowsTest, nobodyPaysMoreThanTheBillOrThanTheyHave)
{
    runUpDebt(800, 415);
    open("DaylineCreditCardPaymentFlow");
    robot.tap("btn_no");
    EXPECT_EQ(card.outstanding(), 1287);
    for (const int savings : {200, 0, 6000}) {
        life.account().initSavings(savings);
        const int owed = card.outstanding(), money = life.account().cashSavings();
        open("DaylineCreditCardPaymentFlow");
        robot.tap("btn_yes");
        choose(0.99);
        robot.drag({RIGHT_END, SLIDER}, {RIGHT_END + 30, SLIDER});
        gallery.show("card-pay-all-" + std::to_string(savings));
        robot.tap("Pay $");
        EXPECT_EQ(life.account().cashSavings(), std::max(0, money - owed));
    }
    EXPECT_EQ(card.outstanding(), 0);
}

TEST_F(CreditCardFlowsTest, adviceComesWithBillsUntilOneIsPaid)
{
    runUpDebt(800, 415);
    cards.setIsCardPaymentFinLitShown(false);
    open("DaylineCreditCardPaymentFlow");
    EXPECT_TRUE(robot.reaches(Textures::ADVICE_AUNT));
    gallery.show("card-bill-advice");
    robot.tap(Textures::ADVICE_AUNT).tap(240, 200);
    EXPECT_TRUE(robot.sees("2% a month!"));
    robot.tap(240, 200);
    robot.tap("btn_yes");
    EXPECT_FALSE(robot.sees(Textures::ADVICE_AUNT));
    robot.tap("Pay $");
    open("DaylineCreditCardPaymentFlow");
    EXPECT_FALSE(robot.sees(Textures::ADVICE_AUNT));
}

TEST_F(CreditCardFlowsTest, theFeeIsWaivedOnALongStatement)
{
    runUpDebt(98000, 1);
    for (int i = 0; i < 9; ++i)
        card.useCard({today(), "Personal Accident Insurance", 11888}, true);
    for (int month = 0; month < 23; ++month)
        card.endMonth();
    ASSERT_TRUE(card.isWaiverAllowed());
    open("CreditCardStatementFlow", CreditCard::ID_DAYLINE);
    gallery.show("card-statement-long");
    robot.drag({200, 240}, {200, 20}).wait(2);
    robot.tap("Waive Fee");
    EXPECT_FALSE(robot.sees("Waive Fee") || card.isWaiverAllowed());
    gallery.show("card-statement-end");
    robot.tap("btn_ok");
    EXPECT_FALSE(isOpen());

    life.account().initSavings(300000);
    open("DaylineCreditCardPaymentFlow");
    robot.tap("btn_yes");
    choose(0.9);
    gallery.show("card-pay-fortune");
}

TEST_F(CreditCardFlowsTest, theCalculatorLeavesTheLifeAlone)
{
    const Tree before = life.save();
    std::string isDone;
    const auto tool = std::make_shared<CreditCardApplicationFlow>(CreditCard::ID_DAYLINE, true);
    tool->miscSignal().add(&bank, [&](const std::string& said) { isDone += said + " "; });
    tool->show();
    robot.tap("btn_apply").tap("btn_ok").tap("btn_ok");
    gallery.show("card-tool-bill");
    robot.tap("btn_no").tap("Interest").tap("btn_back").tap("btn_ok").tap("btn_yes");
    gallery.show("card-tool-pay");
    robot.tap("btn_view_statement");
    gallery.show("card-tool-statement");
    EXPECT_TRUE(robot.sees("Balance:  $400"));
    robot.tap("btn_ok");
    EXPECT_EQ(isDone, "");
    robot.tap("Pay $");
    EXPECT_TRUE(isDone.starts_with("true"));
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(life.save(), before);
}
