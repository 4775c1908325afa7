#include "life/money/cards/CardApplication.h"

#include "life/GameManager.h"
#include "life/money/cards/CreditCards.h"
#include "life/words/Warnings.h"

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
    cards().warningSignal.dispatch(Warnings::getWarningMessage(Warnings::ID_CREDIT_CARD_INCOME_REQUIREMENT_NOT_MET));
    return false;
}

void CardApplication::finish() const
{
    if (cards().isCreditCardTutorialShown())
        return;
    cards().setIsCreditCardTutorialShown(true);
    cards().tutorialSignal.dispatch();
}
