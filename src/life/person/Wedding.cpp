/*
 * Carries a wedding from the guests' visits to the bills and the money they give back.
 * tellFriends() lists the visits and receive() adds each one's discounts to this object, so that
 * has to happen before pay() reads them. The later steps are const because they change only the
 * shared life(), not the wedding itself. None of them asks isAffordable(), so the caller has to do
 * that first.
 */
#include "life/person/Wedding.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/ChallengeData.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Income.h"
#include "life/person/Attributes.h"
#include "life/person/LifeCards.h"
#include "life/person/Player.h"
#include "life/story/BackgroundId.h"
#include "life/story/CommonEvents.h"
#include "life/story/NpcId.h"
#include "life/story/ShareRewards.h"
#include "life/words/FlowText.h"

namespace {

void payBill(const char* title, int amount)
{
    life().account().addExpense({today(), FlowText::getText(title), amount}, Expense::FORCED);
}

int discounted(int cost, int percent)
{
    // 100.0 keeps the fraction: 25000 at 10 percent gives 25000 * 0.9 = 22500, while 10 / 100 in
    // whole numbers would be 0.
    return wholeDollars(cost * (1 - percent / 100.0));
}

}

Wedding::Wedding(int proposalCost, int partyCost, int honeymoonCost)
    : _proposalCost(proposalCost)
    , _partyCost(partyCost)
    , _honeymoonCost(honeymoonCost)
{
}

std::vector<Wedding::Visit> Wedding::tellFriends()
{
    constexpr int VALUED = 70; // at work
    // More than a query: each call adds another 3 social points.
    life().attributes().addPoint(Attributes::SOCIAL, 3);
    std::vector<Visit> visits{{BackgroundId::ID_MARINA, NpcId::ID_COUSIN, CommonEvents::ID_MARRIAGE_COUSIN, 0,
        ShareRewards::DISCOUNT_COUSIN}};
    // Strictly above, so a career of exactly 70 brings no boss.
    if (life().attributes().getAttribute(Attributes::CAREER) > VALUED)
        visits.push_back(
            {BackgroundId::ID_OFFICE, NpcId::ID_BOSS, CommonEvents::ID_MARRIAGE_BOSS, 0, ShareRewards::DISCOUNT_BOSS});
    visits.push_back({BackgroundId::ID_NIGHT, NpcId::ID_FRIEND_ZAINAL, CommonEvents::ID_MARRIAGE_FRIENDS,
        ShareRewards::DISCOUNT_WEDDING_FRIENDS, 0});
    return visits;
}

void Wedding::receive(const Visit& visit)
{
    addPartyDiscount(visit.partyDiscount);
    addHoneymoonDiscount(visit.honeymoonDiscount);
}

bool Wedding::isAffordable() const
{
    // Compares with the undiscounted total, so discounts never make a wedding affordable here.
    return life().account().cashSavings() >= total();
}

void Wedding::pay() const
{
    payBill(FlowText::MARRIAGE_PROPOSAL_COST_TITLE, _proposalCost);
    payBill(FlowText::MARRIAGE_WEDDING_COST_TITLE, discounted(_partyCost, _partyDiscount));
    payBill(FlowText::MARRIAGE_HONEYMOON_COST_TITLE, discounted(_honeymoonCost, _honeymoonDiscount));
    life().lifecards().addRecord(LifeCards::ID_MARRIAGE);
    life().challenges().travelled(today());
}

void Wedding::marry() const
{
    life().player().setIsMarried(true);
}

int Wedding::getReimbursement() const
{
    const double social = life().attributes().getAttribute(Attributes::SOCIAL);
    // The share of the full party price runs from 0.5 at social 0 to 1.2 at 100. A party of 25000
    // at social 50 returns 25000 * 0.85 = 21250.
    return wholeDollars(_partyCost * (social / 100 * (1.2 - 0.5) + 0.5));
}

void Wedding::receiveReimbursement() const
{
    const std::string title = FlowText::getText(FlowText::MARRIAGE_REIMBURSEMENT_TITLE);
    life().account().addIncome({today(), title, getReimbursement(), Income::TYPE_WEDDING_REIMBURSEMENT});
}

void Wedding::celebrate() const
{
    pay();
    marry();
    receiveReimbursement();
}
