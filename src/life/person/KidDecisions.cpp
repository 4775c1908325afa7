#include "life/person/KidDecisions.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Attributes.h"
#include "life/person/Kids.h"
#include "life/person/LifeCards.h"
#include "life/person/Player.h"
#include "life/story/CommonEvents.h"
#include "life/story/ShareRewards.h"
#include "life/words/ExpenseTitle.h"

namespace {

int playersShare(int cost)
{
    return life().player().isSpouseWorking() ? wholeDollars(std::ceil(cost / 2.0)) : cost;
}

const char* idOf(KidDecisions::Upkeep upkeep)
{
    switch (upkeep) {
    case KidDecisions::ENRICHMENT: return RecurringExpense::ID_KID_ENRICHMENT;
    case KidDecisions::PRESCHOOL: return RecurringExpense::ID_KID_PRESCHOOL;
    case KidDecisions::PRIMARY_SCHOOL: return RecurringExpense::ID_KID_PRIMARY;
    default: return RecurringExpense::ID_KID_NECESSITIES;
    }
}

}

bool KidDecisions::readPregnancyTest()
{
    if (!life().kids().isConceived()) {
        life().kids().pregnancyTestDone();
        return false;
    }
    life().lifecards().addRecord(LifeCards::ID_CHILD);
    return true;
}

Budget KidDecisions::getBudget(Preparation preparation)
{
    static constexpr Budget BUDGETS[] = {
        {500, 1000, 2000, 4000, 50, 1200},
        {200, 400, 1000, 3000, 50, 600},
        {500, 2000, 8000, 12000, 100, 4000},
        {1500, 3000, 6000, 12000, 100, 4000},
    };
    return BUDGETS[preparation].inToday();
}

double KidDecisions::getDiscount(Preparation preparation, bool isPregnancyShared)
{
    if (preparation == PREGNANCY_PACKAGE)
        return isPregnancyShared ? ShareRewards::DISCOUNT_PREGNANCY_FRIEND / 100.0 : 0;
    const double social = life().attributes().getAttribute(Attributes::SOCIAL);
    return preparation == DELIVERY || social < 55 ? 0 : (social - 50) / 50 * 0.5;
}

int KidDecisions::getCost(int amount, double discount)
{
    return wholeDollars(std::floor(amount * (1 - discount)));
}

Expense KidDecisions::getExpense(Preparation preparation, int amount, bool isPregnancyShared)
{
    static constexpr const char* TITLES[] = {ExpenseTitle::PREGNANCY_PACKAGE, ExpenseTitle::MATERNITY_CLOTHES,
        ExpenseTitle::NURSERY_DECORATION, ExpenseTitle::DELIVERY_CHARGES};
    const int cost = getCost(amount, getDiscount(preparation, isPregnancyShared));
    return {today(), ExpenseTitle::getTitle(TITLES[preparation]), playersShare(cost)};
}

Budget KidDecisions::getBudget(Upkeep upkeep, int kidIndex)
{
    const std::string id = idOf(upkeep);
    int start = RecurringExpense::getDefault(id);
    if (const RecurringExpense* current = life().lifestyle().getExpense(id + std::to_string(kidIndex)))
        start = current->amount() * (life().player().isSpouseWorking() ? 2 : 1);
    return {RecurringExpense::getMin(id), RecurringExpense::getPoint1(id), RecurringExpense::getPoint2(id),
        RecurringExpense::getMax(id), RecurringExpense::getStep(id), start};
}

void KidDecisions::setUpkeep(Upkeep upkeep, int kidIndex, int amount)
{
    Kid& kid = life().kids().getKidAt(kidIndex);
    const int share = playersShare(amount);
    if (upkeep == PRESCHOOL || upkeep == PRIMARY_SCHOOL) {
        kid.updateState(upkeep == PRESCHOOL ? Kid::STATE_PRESCHOOL : Kid::STATE_PRIMARY, share);
        return;
    }
    const std::string id = idOf(upkeep);
    life().lifestyle().setExpense(id + std::to_string(kidIndex), share, RecurringExpense::getTitle(id, kid.name()));
}

void KidDecisions::inviteFriends()
{
    life().gameTimeline().addNextEvent(CommonEvents::ID_CHILD_FRIENDS, life().kids().getNumKids() - 1);
}
