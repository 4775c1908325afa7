#include "life/questions/Payment.h"

#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/cards/CreditCards.h"
#include "life/words/MiscText.h"

#include <utility>

Payment::Payment(Expense expense, std::function<void()> whenPaid)
    : _expense(std::move(expense))
    , _whenPaid(std::move(whenPaid))
{
}

Payment::Payment(Expense expense, std::weak_ptr<void> page, std::function<void()> whenPaid)
    : Payment(std::move(expense), [page = std::move(page), whenPaid = std::move(whenPaid)] {
        if (const auto waiting = page.lock())
            whenPaid();
    })
{
}

bool Payment::hasChoice() const
{
    return !_isCashOnly && life().creditCards().hasCreditCard();
}

int Payment::cardDiscount() const
{
    return life().creditCards().getBestDiscount(_expense.category());
}

std::string Payment::payByCash()
{
    // In the first month nobody is refused: the parents pay what is missing.
    const bool doParentsHelp = !_isCashOnly && !hasChoice() && life().gameTimeline().isFirstMonth();
    if (!doParentsHelp && life().account().cashSavings() < _expense.amount())
        return refuse(_hasCashFailed, MiscText::getText(MiscText::PAYMENT_NO_CASH));
    life().account().addExpense(_expense, doParentsHelp);
    complete();
    return {};
}

std::string Payment::payByCard()
{
    if (!life().creditCards().useCreditCard(_expense))
        return refuse(_hasCardFailed, MiscText::getText(MiscText::PAYMENT_NO_CREDIT));
    complete();
    return {};
}

std::string Payment::refuse(bool& hasFailed, const std::string& reason)
{
    hasFailed = true;
    if (!_isUnavoidable || !_hasCashFailed || (hasChoice() && !_hasCardFailed))
        return reason;
    life().account().addExpense(_expense, true);
    life().account().checkForBankruptcy();
    complete();
    return {};
}

void Payment::complete()
{
    if (const auto whenPaid = std::exchange(_whenPaid, {}))
        whenPaid();
}
