/*
 * Settles what is said, which payment event follows and what is queued when the second act begins.
 * The recurring expense for the father's insurance steers both the talk and the payment, and
 * income per head is looked at only where that expense is missing. Nothing is kept here: each
 * answer is read from life() at the call and may differ the next time.
 */
#include "life/story/Acts.h"

#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/home/Houses.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/Player.h"
#include "life/story/CommonEvents.h"
#include "life/words/Texts.h"

std::vector<ChatData> Acts::getTalkWithMum()
{
    constexpr int LEFT = Constants::LEFT, RIGHT = Constants::RIGHT;
    // Insured gives 1, 2, 3, 4 and then 5 or 6. Uninsured gives 1, 2, 7 to 10, and then 11 for a
    // working player, or 12 and 13.
    std::vector<std::pair<int, int>> lines{{1, RIGHT}, {2, RIGHT}};
    const bool isWorking = life().career().isWorking();
    if (isDadInsured()) {
        lines.insert(lines.end(), {{3, RIGHT}, {4, LEFT}, {isWorking ? 5 : 6, LEFT}});
    } else {
        lines.insert(lines.end(), {{7, RIGHT}, {8, RIGHT}, {9, RIGHT}, {10, RIGHT}});
        if (isWorking)
            lines.emplace_back(11, LEFT);
        else
            lines.insert(lines.end(), {{12, LEFT}, {13, RIGHT}});
    }
    std::vector<ChatData> talk;
    for (const auto& [line, side] : lines)
        talk.push_back({Texts::getChat("endGame" + std::to_string(line)), side});
    return talk;
}

bool Acts::isDadInsured()
{
    return life().lifestyle().getExpense(RecurringExpense::ID_DAD_INSURANCE) != nullptr;
}

std::string Acts::getDialysisPaymentEvent()
{
    constexpr int LOW_INCOME = 950;
    if (isDadInsured())
        return CommonEvents::ID_DAD_DIALYSIS_PAYMENT_INSURANCE;
    // Exactly 950 still counts as low.
    return getHouseholdIncomePerHead() > LOW_INCOME ? CommonEvents::ID_DAD_DIALYSIS_PAYMENT
                                                    : CommonEvents::ID_DAD_DIALYSIS_PAYMENT_LOW_INCOME;
}

int Acts::getHouseholdIncomePerHead()
{
    if (life().houses().ownHouse())
        return 0;
    // A working spouse is taken to earn what the player earns.
    const Player& player = life().player();
    const Career& career = life().career();
    const int income
        = (career.isWorking() ? career.salary() : 0) + (player.isMarriedAndSpouseWorking() ? career.salary() : 0);
    // Whole division drops the fraction: unmarried, 2852 / 3 gives 950 and 2853 / 3 gives 951, on
    // either side of the limit. Married with one child divides by 5.
    return income / (player.isMarried() ? 4 + life().kids().getNumKids() : 3);
}

void Acts::beginSecondAct()
{
    // The one that is added last comes first.
    GameTimeline& calendar = life().gameTimeline();
    if (!life().lifestyle().getExpense(RecurringExpense::ID_ACCIDENT_INSURANCE))
        calendar.addNextEvent(CommonEvents::ID_DAD_INSURANCE_REGRET);
    calendar.addNextEvent(
        life().career().isWorking() ? CommonEvents::ID_RETIRE_UNLOCKED : CommonEvents::ID_FIND_A_JOB_UNLOCKED);
    // Added last, so it comes before the retirement or job event above.
    calendar.addNextEvent(CommonEvents::ID_DAD_DIALYSIS_THOUGHT_UNLOCKED);
}
