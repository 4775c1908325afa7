#include "life/story/Pages.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Income.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/cards/CreditCards.h"
#include "life/person/Attributes.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/LifeCards.h"
#include "life/person/Occupation.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "life/questions/DialogParser.h"
#include "life/questions/Question.h"
#include "life/questions/TableQuestion.h"
#include "life/story/GameEventParser.h"
#include "tests/life/Life.h"

// A player of 2020 with $1,000 in savings, and somebody at the door.
struct Visit : Life {
    Visit()
    {
        life.gameTimeline().startGame();
        goTo({2020, 5, 15});
        life.account().addExpense({{2020, 5, 15}, "A holiday", life.account().cash()});
        life.account().initSavings(1000);
        host.warn = [this](const std::string& message) { warning = message; };
    }

    Pages& open(const std::string& event, int data = 0)
    {
        pages = std::make_unique<Pages>(GameEventParser::getEventDetails(event, data), host);
        pages->start();
        return *pages;
    }
    // Taps through what people say.
    Question& question()
    {
        while (!pages->isOver() && pages->page().type == EventViewData::TYPE_CHAT)
            pages->next();
        if (pages->isOver() || !pages->question())
            throw std::runtime_error("nobody asks anything");
        return *pages->question();
    }
    std::shared_ptr<TableQuestion> dialog(const std::string& id, int type = 0)
    {
        return TableQuestion::create(*DialogParser::getDialogData(id), type, std::make_shared<PageNotes>(), host);
    }
    int points(Attributes::Id id) const { return life.attributes().getAttribute(id); }

    PageHost host;
    std::string warning;
    std::unique_ptr<Pages> pages;
};

TEST_F(Visit, anEventBranchesWithTheAnswer)
{
    open("meetUncle");
    question().yes();
    EXPECT_EQ(pages->currentPage(), 2);
    EXPECT_EQ(life.account().cashSavings(), 900);
    pages->next(); // the end of this branch lies before the other
    EXPECT_TRUE(pages->isOver());

    open("meetUncle");
    question().no();
    EXPECT_EQ(pages->currentPage(), 4);
    pages->next();
    EXPECT_TRUE(pages->isOver());
}

TEST_F(Visit, retirementIsADecisionToLookBackOn)
{
    life.career().setJob(Occupation::ENGINEER, 1, 3500);
    open("retire");
    question().yes();
    question().ok();
    EXPECT_FALSE(life.career().isWorking());
    ASSERT_EQ(life.lifecards().lifeCardRecords().size(), 1u);
    EXPECT_EQ(life.lifecards().lifeCardRecords().front().id(), LifeCards::ID_RETIRE);
}

TEST_F(Visit, goingBackLeadsToTheQuestionBefore)
{
    open("friendBirthday");
    question().yes();
    question().back(); // rather no gift
    EXPECT_EQ(question().name(), "FriendCelebrationDialog");
}

TEST_F(Visit, whatNeedsNobodyIsDoneInPassing)
{
    EXPECT_TRUE(open("checkCharity").isOver());
    EXPECT_EQ(life.gameTimeline().schedule().front().gameEventId(), "charityBike");
    // The check at the door of a family's holiday.
    EXPECT_EQ(open("travel").currentPage(), 1);
    life.player().setIsMarried(true);
    EXPECT_EQ(open("travel").currentPage(), 5);
}

TEST_F(Visit, aQuestionMayComeInBetween)
{
    life.account().initSavings(100000);
    open("travel");
    question().yes();
    ASSERT_TRUE(pages->question());
    EXPECT_EQ(pages->question()->name(), "HolidayAmountDialog");
    const int page = pages->currentPage();
    pages->question()->ok();
    EXPECT_EQ(pages->currentPage(), page);
    EXPECT_EQ(pages->question()->name(), "TravelInsuranceDialog");
    pages->question()->no(); // and the whole trip is lived through
    EXPECT_TRUE(pages->isOver());
    EXPECT_EQ(life.player().travelCount(), 1);
}

TEST_F(Visit, oneDollarCountsWhereTheFormulaGivesNone)
{
    struct Case {
        int amount, social;
    };
    // 5 points for the highest amount, cut to whole ones, but never none.
    for (const auto& [amount, social] : {Case{40, 1}, Case{220, 4}}) {
        life.attributes().setAttribute(Attributes::SOCIAL, 50);
        const auto treat = dialog("FamilyTreatAmountDialog");
        treat->open();
        treat->choose(amount);
        treat->ok();
        EXPECT_EQ(points(Attributes::SOCIAL), 50 + social) << amount;
    }
    EXPECT_EQ(life.account().cashSavings(), 1000 - 260);
}

TEST_F(Visit, nothingHappensUntilItIsPaid)
{
    life.account().initSavings(10);
    life.attributes().setAttribute(Attributes::SOCIAL, 50);
    open("dadGetsHungry");
    question().yes();
    EXPECT_EQ(warning, "Not enough cash/savings.");
    EXPECT_EQ(pages->currentPage(), 2);
    EXPECT_EQ(points(Attributes::SOCIAL), 50);
    EXPECT_EQ(life.account().cashSavings(), 10);
}

TEST_F(Visit, withACardThePlayerIsAsked)
{
    life.career().setJob(1, 1, 3000);
    life.creditCards().apply(CreditCard::ID_DAYLINE);
    std::shared_ptr<Payment> payment;
    host.choosePayment = [&](const auto& asked) { payment = asked; };
    open("dadGetsHungry");
    question().yes();
    ASSERT_TRUE(payment);
    EXPECT_EQ(payment->cardDiscount(), 5);
    EXPECT_EQ(pages->currentPage(), 2); // still on the page
    EXPECT_EQ(payment->payByCard(), "");
    EXPECT_TRUE(pages->isOver());
    EXPECT_EQ(life.account().cashSavings(), 1000);
    EXPECT_GT(life.creditCards().getTotalOutstanding(), 0);
}

TEST_F(Visit, aPaymentForAPageThatWasLeftChangesNothing)
{
    life.career().setJob(1, 1, 3000);
    life.creditCards().apply(CreditCard::ID_DAYLINE);
    std::shared_ptr<Payment> payment;
    host.choosePayment = [&](const auto& asked) { payment = asked; };
    life.attributes().setAttribute(Attributes::SOCIAL, 50);
    open("dadGetsHungry");
    question().yes();
    pages = nullptr;
    payment->payByCash();
    EXPECT_EQ(points(Attributes::SOCIAL), 50);
}

TEST_F(Visit, whoCannotSayNoPaysWithMoneyTheyDontHave)
{
    life.kids().giveBirth();
    life.account().initSavings(10);
    int bankrupt = 0;
    life.account().bankruptSignal.addForever([&] { ++bankrupt; });
    open("kidNewSchoolYear", 0);
    question().ok();
    EXPECT_TRUE(pages->isOver());
    EXPECT_LT(life.account().cashSavings(), 0);
    EXPECT_EQ(bankrupt, 1);
    life.account().bankruptSignal.removeAll();

    // A cheaper bag is a way out, so the dear one is refused.
    life.account().initSavings(100);
    const auto bag = dialog("KidSchoolBagDialog", 0);
    bag->open();
    bag->choose(250);
    bag->ok();
    EXPECT_EQ(warning, "Not enough cash/savings.");
    EXPECT_TRUE(life.kids().getKidAt(0).isBagSpoiled());
    bag->choose(50);
    bag->ok();
    EXPECT_FALSE(life.kids().getKidAt(0).isBagSpoiled());
}

TEST_F(Visit, theDearestBagLastsLongest)
{
    life.kids().giveBirth();
    goTo({2024, 0, 2}); // the slider ends at $310, and the best bag costs $308
    const auto bag = dialog("KidSchoolBagDialog", 0);
    bag->open();
    bag->choose(bag->budget().highest);
    bag->ok();
    goTo({2033, 0, 2});
    EXPECT_FALSE(life.kids().getKidAt(0).isBagSpoiled());
}

TEST_F(Visit, aSpouseWithoutIncomeEatsToo)
{
    life.player().setIsMarried(true);
    life.player().setIsSpouseWorking(false);
    life.lifestyle().setExpense("id_food", 801);
    const auto food = dialog("SetFoodDialog");
    food->open();
    EXPECT_EQ(food->chosen(), 400);
    EXPECT_TRUE(contains(food->text(), "double"));
    food->ok(); // as before, to the odd dollar
    EXPECT_EQ(life.lifestyle().getExpense("id_food")->amount(), 801);
    const auto less = dialog("SetFoodDialog");
    less->choose(300);
    less->ok();
    EXPECT_EQ(life.lifestyle().getExpense("id_food")->amount(), 600);
}

TEST_F(Visit, anInstallmentIsRoundedUp)
{
    life.kids().giveBirth();
    life.kids().getKidAt(0).setName("Mia");
    const auto laptop = dialog("KidLaptopDialog", 0);
    laptop->open();
    const int cost = laptop->cost();
    laptop->onChoice(2);
    const RecurringExpense* installment = life.lifestyle().getExpense("id_kid_laptop0");
    ASSERT_TRUE(installment);
    EXPECT_EQ(installment->amount(), (cost + 11) / 12);
    EXPECT_EQ(installment->title(), "Mia's Laptop");
}

TEST_F(Visit, medisavePaysForTheToothOnlyOnceItIsOut)
{
    life.account().addIncome({{2020, 5, 15}, "Salary", 1000, Income::TYPE_SALARY});
    life.account().addExpense({{2020, 5, 15}, "Rent", life.account().cashSavings()});
    const int medisave = life.account().cpfMA();
    ASSERT_GT(medisave, 0);
    open("wisdomToothache");
    question().yes();
    EXPECT_EQ(life.account().cpfMA(), medisave);
    EXPECT_FALSE(pages->isOver());

    life.account().initSavings(1000);
    const int cost = question().cost();
    question().yes();
    EXPECT_TRUE(pages->isOver());
    EXPECT_EQ(warning, "You used $" + std::to_string(medisave) + " from your CPF MediSave account.");
    EXPECT_EQ(life.account().cpfMA(), 0);
    EXPECT_EQ(life.account().cashSavings(), 1000 - (cost - medisave));
    EXPECT_TRUE(life.specialEvents().isWisdomToothRemoved());
}

TEST_F(Visit, whoeverOnlySaysOkSpendsWhatTheyDidBefore)
{
    constexpr int LESS_THAN_ASKED = 30, MORE_THAN_ASKED = 2000;
    for (const int amount : {LESS_THAN_ASKED, MORE_THAN_ASKED}) {
        life.lifestyle().setExpense(RecurringExpense::ID_TRANSPORT, amount);
        open("newCar");
        question().ok(); // petrol
        question().open();
        question().choose(question().chosen()); // as the slider does when it is drawn
        question().ok(); // bus and MRT
        EXPECT_EQ(life.lifestyle().getExpense(RecurringExpense::ID_TRANSPORT)->amount(), amount);
    }
}

TEST_F(Visit, keepingTheToothCostsHealthOnce)
{
    life.attributes().setAttribute(Attributes::HEALTH, 50);
    for (int i = 0; i < 2; ++i) {
        open("wisdomToothache");
        question().no();
    }
    EXPECT_EQ(points(Attributes::HEALTH), 45);
}

TEST_F(Visit, thePriceOfAToyIsTheOneOnItsButton)
{
    life.kids().giveBirth();
    const auto sets = dialog("KidFemaleLegoSetDialog", 0);
    sets->open();
    const std::string third = sets->choices().at(2).label;
    sets->onChoice(3);
    const int price = 1000 - life.account().cashSavings();
    EXPECT_TRUE(contains(third, "($" + std::to_string(price) + ")")) << third;
    EXPECT_TRUE(life.specialEvents().isLegoSetBought());
}

TEST_F(Visit, studiesAbroadAreSixBills)
{
    life.kids().giveBirth();
    life.gameTimeline().clearEventSchedule();
    goTo({2040, 0, 31});
    dialog("KidGoesUniAussieDialog", 0)->open();
    EXPECT_EQ(life.gameTimeline().schedule().size(), 6u);
    EXPECT_EQ(life.gameTimeline().schedule().front().date(), Date(2040, 1, 1));
}

TEST_F(Visit, everyEventComesToAnEnd)
{
    life.kids().giveBirth();
    for (const TableRow& row : tableRows(Outside::instance().readTable("EventDetails"), LineBreaks::KEEP)) {
        if (row[0].empty() || !GameEventParser::hasEvent(row[0]))
            continue;
        life.account().initSavings(1000000);
        EXPECT_TRUE(Pages::playThrough(row[0])) << row[0];
    }
}
