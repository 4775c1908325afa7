#include "life/money/CardBill.h"

#include "life/GameManager.h"
#include "life/money/CreditCards.h"

CardBill::CardBill(int cardId)
    : _cardId(cardId)
    , _creditLimit(CreditCard::getCreditLimit(cardId))
{
    const CreditCard& card = life().creditCards().creditCards().at(cardId);
    _outstanding = card.outstanding();
    _lastBalance = card.prevOutstanding();
    _minimumPayment = card.getMinPaymentDue();
}

CardBill CardBill::example()
{
    CardBill bill{CreditCard::ID_DAYLINE};
    bill._outstanding = 500;
    bill._lastBalance = 100;
    bill._minimumPayment = 50;
    bill._creditLimit = 5000;
    return bill;
}

void CardBill::pay(int amount) const
{
    CreditCards& cards = life().creditCards();
    cards.setIsCardPaymentFinLitShown(true);
    cards.creditCards().at(_cardId).payBill(amount);
    cards.afterPayment(_cardId);
}
