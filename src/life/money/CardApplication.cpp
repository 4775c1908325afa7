#include "life/money/CardApplication.h"

#include "life/GameManager.h"
#include "life/money/CreditCards.h"

namespace {

CreditCards& cards()
{
    return life().creditCards();
}

}

bool CardApplication::apply() const
{
    // Who leafs back to the offer has the card already. To apply for it again
    // would cost the fee that was waived.
    if (cards().creditCards().at(_cardId).isActive())
        return true;
    if (cards().apply(_cardId).empty())
        return true;
    cards().warningSignal.dispatch("credit_card_income_requirement_not_met");
    return false;
}

void CardApplication::finish() const
{
    if (cards().isCreditCardTutorialShown())
        return;
    cards().setIsCreditCardTutorialShown(true);
    cards().tutorialSignal.dispatch();
}
