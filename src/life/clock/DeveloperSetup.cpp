#include "life/clock/DeveloperSetup.h"

#include "life/GameManager.h"
#include "life/clock/ChallengeData.h"
#include "life/clock/GameTimeline.h"
#include "life/clock/MonthEnd.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/cards/CreditCards.h"
#include "life/money/loans/CollegeLoan.h"
#include "life/money/loans/Loans.h"
#include "life/person/Attributes.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "life/story/CommonEvents.h"

namespace {

struct Habits {
    int food;
    int transport;
    int shopping;
    int entertainment;
    int parentsAllowance;
};

void live(const Habits& habits)
{
    Lifestyle& lifestyle = life().lifestyle();
    lifestyle.setExpense(RecurringExpense::ID_FOOD, habits.food);
    lifestyle.setExpense(RecurringExpense::ID_TRANSPORT, habits.transport);
    lifestyle.setExpense(RecurringExpense::ID_SHOPPING, habits.shopping);
    lifestyle.setExpense(RecurringExpense::ID_ENTERTAINMENT, habits.entertainment);
    lifestyle.setExpense(RecurringExpense::ID_PARENTS_ALLOWANCE, habits.parentsAllowance);
}

// A card that is a month old, with something on it.
void chargeCard(const Date& startDate, const char* title, int amount)
{
    life().gameTimeline().setCurrentDate(startDate.plusMonths(-1));
    life().creditCards().apply(CreditCard::ID_DAYLINE);
    life().creditCards().useCreditCard({startDate, title, amount, Expense::CATEGORY_TRAVEL});
}

void travelThroughChallenge()
{
    const int year = life().GAME_START_YEAR();
    life().gameTimeline().addGameEvent({year + 5, 11, 1}, CommonEvents::ID_CHECK_TRAVEL_REMIND);
    life().gameTimeline().addGameEvent({year + 7, 11, 1}, CommonEvents::ID_CHECK_TRAVEL_REMIND);
    life().gameTimeline().addRandomEvent({year + 5, 10, 1}, CommonEvents::ID_HOLIDAY);
    for (int past = 0; past < 4; ++past)
        life().challenges().travelled({year + past, 5, 1});
}

}

Date DeveloperSetup::getStartDate(int chapter)
{
    const int year = life().GAME_START_YEAR();
    const bool isChallenge = life().mode() == GameManager::MODE_CHALLENGE;
    switch (chapter) {
    case GameTimeline::CHAPTER_1: return life().GAME_START_DATE_OBJECT().plusMonths(3);
    case GameTimeline::CHAPTER_2: return {year + 1, 0, 1};
    case GameTimeline::CHAPTER_3: return {year + (isChallenge ? 5 : 8), 5, 1};
    case GameTimeline::CHAPTER_4: return {year + 20, 5, 1};
    default: return {year + 45, 5, 1};
    }
}

void DeveloperSetup::init(Date startDate)
{
    GameTimeline& calendar = life().gameTimeline();
    const Date firstDay = life().GAME_START_DATE_OBJECT();
    constexpr int FIVE_YEARS = 60;
    life().account().initSavings(2500);

    switch (GameManager::hack) {
    case 1:
        life().career().setJob(Occupation::TEACHER, 1, 3000);
        life().account().addExpense({firstDay, "Grad Trip", 600, Expense::CATEGORY_TRAVEL});
        life().loans().collegeLoan().setLoan(25000, FIVE_YEARS);
        calendar.setCurrentDate(firstDay);
        live({200, 100, 150, 90, 200});
        break;
    case 2:
        life().career().setJob(Occupation::BANKER, 1, 5000);
        chargeCard(startDate, "Exotic Holiday", 2500);
        life().attributes().setAttribute(Attributes::CAREER, 75);
        life().attributes().setAttribute(Attributes::HEALTH, 20);
        calendar.setCurrentDate(firstDay);
        live({600, 600, 650, 350, 300});
        break;
    case 3:
        if (life().mode() == GameManager::MODE_CHALLENGE)
            travelThroughChallenge();
        life().loans().collegeLoan().setLoan(20000, FIVE_YEARS);
        [[fallthrough]];
    case 4:
        life().career().setJob(Occupation::ARCHITECT, 1, 6500);
        chargeCard(startDate, "Buy Unicorn", 4000);
        calendar.setCurrentDate(firstDay);
        live({800, 900, 600, 500, 500});
        break;
    default: break;
    }
    calendar.setCurrentDate(startDate);
}

void DeveloperSetup::liveThroughMonthsSinceStart()
{
    GameTimeline& calendar = life().gameTimeline();
    const Date startDate = calendar.currentDate();
    for (Date month = life().GAME_START_DATE_OBJECT(); month < startDate; month = month.plusMonths(1)) {
        constexpr bool IS_CATCHING_UP = true;
        calendar.setCurrentDate(month);
        MonthEnd::endMonth(IS_CATCHING_UP);
        calendar.setCurrentDate(month.plusMonths(1));
        if (calendar.currentDate().month() == 0)
            MonthEnd::endYear();
    }
    calendar.setCurrentDate(startDate);
    life().player().setAge(life().player().startAge() + startDate.year() - life().GAME_START_YEAR());
}

void DeveloperSetup::updateInitialSetup()
{
    if (GameManager::hack <= 0)
        return;
    life().gameTimeline().setChapterId(GameManager::hack - 1);
    // Whoever builds the game has heard all this before.
    life().setIsTutorial(false);
    life().player().setIsFinLitTutorialShown(true);
    life().creditCards().setIsCreditCardTutorialShown(true);
    life().career().setIsSalary80kPerAnnumEventTriggered(true);
}
