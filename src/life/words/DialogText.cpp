#include "life/words/DialogText.h"

#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/cards/CreditCard.h"
#include "life/money/insurance/CriticalIllness.h"
#include "life/money/insurance/Insurance.h"
#include "life/money/insurance/IntegratedShield.h"
#include "life/person/Career.h"
#include "life/person/SpecialEvents.h"
#include "life/person/ThoughtTitle.h"
#include "life/story/ShareRewards.h"
#include "life/words/Texts.h"
#include "life/words/Wordings.h"

#include <algorithm>

namespace {

using Lists = std::map<std::string, std::vector<Wordings>>;

Lists& lists()
{
    static Lists lists;
    return lists;
}

std::string money(int amount)
{
    return dollars(amount);
}

// Nobody invites the player to two weddings of their own, or not soon.
std::string nextToMarry(bool random)
{
    constexpr std::size_t WEDDINGS_REMEMBERED = 6;
    static std::vector<std::string> married;
    std::string name = Texts::getRandomName(random);
    while (random && std::find(married.begin(), married.end(), name) != married.end())
        name = Texts::getRandomName(random);
    if (married.size() == WEDDINGS_REMEMBERED)
        married.erase(married.begin());
    married.push_back(name);
    return name;
}

std::string fillShareConsequence(const std::string& text, int index)
{
    struct Reward {
        int percentage, amount;
    };
    const Reward rewards[] = {
        {ShareRewards::DISCOUNT_COUSIN, 0},
        {ShareRewards::DISCOUNT_BOSS, 0},
        {ShareRewards::DISCOUNT_WEDDING_FRIENDS, 0},
        {ShareRewards::DISCOUNT_PREGNANCY_FRIEND, 0},
        {0, ShareRewards::CASH_SUPPLIES_FRIENDS},
        {ShareRewards::getPremiumDiscount(), 0},
        {ShareRewards::DISCOUNT_RENOVATION, 0},
        {0, ShareRewards::CASH_EXPENSES_FRIENDS},
    };
    const Reward reward = index < int(std::size(rewards)) ? rewards[index] : Reward{0, 0};
    return replaceAll(
        replaceAll(text, "<percentage>", std::to_string(reward.percentage)), "<amount>", money(reward.amount));
}

// What a single dialog puts into its words.
std::string fillOwn(const std::string& id, const std::string& text, int index)
{
    if (id == "FriendCelebrationDialog")
        return replaceAll(text, "<currentCelebrationType>", Texts::currentCelebtrationType());
    if (id == "FriendChildOneMonthDialog") {
        const std::string friendName = Texts::getRandomName();
        return replaceAll(replaceAll(text, "<friendName>", friendName), "<friendPossessiveTerm>",
            Texts::getPossessiveTerm(friendName));
    }
    if (id == "KidneyGiveScheduleDialog") {
        const Date date = today().plusMonths(1);
        return replaceAll(text, "<kidneyTransplantDate>",
            std::to_string(date.day()) + " " + Utils::getMonthName(date.month()).substr(0, 3) + " "
                + std::to_string(date.year()));
    }
    if (id == "FoundNewJobCousinAcceptDialog")
        return replaceAll(text, "<newSalary>", money(life().career().salary()));
    if (id == "FoundNewJobAcceptDialog")
        return replaceAll(text, "<newSalary>", money(life().career().newPay()));
    if (id == "MumTravelDreamDialog")
        return replaceAll(text, DialogText::COUNTRY, Texts::getCurrentCountry());
    if (id == "ShareConsequenceDialog")
        return fillShareConsequence(text, index);
    if (id == "PerformHobbyDialog")
        return replaceAll(text, "<currentHobbyTitle>", ThoughtTitle::randomHobbyTitle());
    if (id == "FriendMarriedDialog") {
        SpecialEvents& events = life().specialEvents();
        const std::string couple = nextToMarry(events.isFirstFriendMarriedShown());
        events.setIsFirstFriendMarriedShown(true);
        return replaceAll(text, "<specialFriendName>", couple);
    }
    if (id == "DaylineCardInviteDialog")
        return replaceAll(text, "<daylineCard>", CreditCard::getName(CreditCard::ID_DAYLINE));
    if (id == "GreenleafCardInviteDialog")
        return replaceAll(text, DialogText::CARD_GREENLEAF, CreditCard::getName(CreditCard::ID_GREENLEAF));
    if (id == "SkywardCardInviteDialog")
        return replaceAll(text, "<skywardCard>", CreditCard::getName(CreditCard::ID_SKYWARD));
    if (id == "IntegratedShieldUpdateNoticeDialog") {
        const auto* policy = life().insurance().integratedShield();
        return replaceAll(text, DialogText::COST, money(policy ? policy->premiumCost() : 0));
    }
    if (id == "CriticalIllnessUpdateNoticeDialog") {
        const auto* policy = life().insurance().criticalIllness();
        return replaceAll(text, DialogText::COST, money(policy ? policy->premiumCost() : 0));
    }
    if (id == "KidCareInfoDialog")
        return replaceAll(text, "<spouseSplitCostInfo>", Texts::getChat(Texts::SPOUSE_SPLIT_COST_INFO));
    if (id == "SpiritualRetreatDialog")
        return Texts::parseSpouseName(text);
    return text;
}

}

void DialogText::parseLoadedData(const std::string&, const std::string& text)
{
    lists().clear();
    std::vector<Wordings>* current = nullptr;
    for (const TableRow& row : tableRows(text, LineBreaks::REPLACE)) {
        if (!row[0].empty() || !current)
            current = &(lists()[row[0]] = {});
        Wordings& wordings = current->emplace_back(row[1]);
        for (std::size_t i = 2; i < row.cells.size() && !row[i].empty(); ++i)
            wordings.add(row[i]);
    }
}

int DialogText::numTexts(const std::string& id)
{
    const auto list = lists().find(id);
    return list == lists().end() ? 0 : int(list->second.size());
}

std::string DialogText::getText(const std::string& id, int index)
{
    const auto list = lists().find(id);
    if (list == lists().end())
        return "ID [" + id + "] could not be found.";
    index = std::clamp(index, 0, int(list->second.size()) - 1);
    return fillOwn(id, list->second[std::size_t(index)].next(id + std::to_string(index)), index);
}
