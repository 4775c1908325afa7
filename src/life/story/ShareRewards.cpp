#include "life/story/ShareRewards.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/money/Account.h"
#include "life/money/Income.h"
#include "life/person/Attributes.h"
#include "life/person/Kids.h"
#include "life/story/CommonEvents.h"
#include "life/words/FlowText.h"

#include <algorithm>

namespace {

void addGift(const std::string& title, int amount)
{
    life().account().addIncome({today(), title, amount, Income::TYPE_NON_TAXABLE});
}

}

int ShareRewards::getPremiumDiscount()
{
    constexpr int FEW_FRIENDS = 40, MANY_FRIENDS = 90;
    const int social = std::clamp(life().attributes().getAttribute(Attributes::SOCIAL), FEW_FRIENDS, MANY_FRIENDS);
    return clampToInt(10 + (social - FEW_FRIENDS) * 0.2);
}

void ShareRewards::showFriendsSupplies()
{
    Outside::Scene scene;
    scene.name = "FriendsVisitingHomeCutScene";
    scene.eventId = CommonEvents::ID_CHILD_FRIENDS_2;
    scene.data = life().kids().getNumKids() - 1;
    Outside::instance().playScene(scene);
}

void ShareRewards::addCashFriendsSupplies()
{
    if (const int kids = life().kids().getNumKids())
        addGift(FlowText::getText(FlowText::KID_SUPPLIES_TITLE, life().kids().getKidAt(kids - 1).name()),
            CASH_SUPPLIES_FRIENDS);
}

void ShareRewards::addCashFriendsExpenses()
{
    addGift(FlowText::getText(FlowText::HOUSING_GIFTS_TITLE), CASH_EXPENSES_FRIENDS);
}
