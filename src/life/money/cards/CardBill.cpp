#include "life/money/cards/CardBill.h"

#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/cards/CreditCards.h"
#include "life/words/ExpenseTitle.h"

#include <algorithm>

CardBill::CardBill(int cardId)
    : _cardId(cardId)
    , _creditLimit(CreditCard::getCreditLimit(cardId))
{
    const CreditCard& card = life().creditCards().creditCards().at(cardId);
    _outstanding = card.outstanding();
    _lastBalance = card.prevOutstanding();
    _minimumPayment = std::min(card.getMinPaymentDue(), _outstanding); // nobody pays more than the bill
    _mostPayable = std::clamp(life().account().cashSavings(), 0, _outstanding);
    _charges = card.getExpensesForMonth(today().year(), today().month());
}

CardBill CardBill::example()
{
    CardBill bill{CreditCard::ID_DAYLINE};
    bill._outstanding = bill._mostPayable = 500;
    bill._lastBalance = 100;
    bill._minimumPayment = CreditCard::getMinRepayment(CreditCard::ID_DAYLINE, bill._outstanding);
    bill._creditLimit = 5000;
    bill._charges = {HistoryRecord::createRecord(Date::today(), ExpenseTitle::getTitle(ExpenseTitle::FOOD), -300),
        HistoryRecord::createRecord(Date::today(), ExpenseTitle::getTitle(ExpenseTitle::TRANSPORT), -100)};
    return bill;
}

int CardBill::availableCredit() const
{
    return std::max(0, _creditLimit - spent());
}

int CardBill::totalOfCharges() const
{
    int total = 0;
    for (const HistoryRecord& charge : _charges)
        total -= charge.amount(); // what went out is negative
    return total;
}

void CardBill::pay(int amount) const
{
    CreditCards& cards = life().creditCards();
    cards.setIsCardPaymentFinLitShown(true);
    cards.creditCards().at(_cardId).payBill(amount);
    cards.afterPayment(_cardId);
}

CardBill::NextBill CardBill::nextBill(int payment) const
{
    const int notPaid = _outstanding - payment;
    const int lateCharge = CreditCard::getLatePaymentCharge(_cardId, notPaid, payment);
    return {notPaid, lateCharge, CreditCard::getInterest(_cardId, notPaid + lateCharge)};
}

CardBill::LongWay CardBill::payingTheMinimum() const
{
    LongWay way{};
    for (int rest = _outstanding; rest > 0; ++way.months) {
        rest -= std::min(rest, CreditCard::getMinRepayment(_cardId, rest));
        const int interest = CreditCard::getInterest(_cardId, rest);
        rest += interest;
        way.interest += interest;
    }
    return way;
}
