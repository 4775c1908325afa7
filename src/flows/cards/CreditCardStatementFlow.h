#pragma once
#include "events/pages/Flow.h"
#include "velos/ScrollHandler.h"

class CardBill;

// What was charged to a credit card since the last payment, and what all of it
// comes to.
class CreditCardStatementFlow : public Flow {
public:
    explicit CreditCardStatementFlow(int cardId, bool isMoneyTools = false);

private:
    void buildPage(int) override;

    void addTerms(const CardBill& bill);
    void addCharges(const CardBill& bill);
    void addDebt(const CardBill& bill);

    const int _cardId;
    ScrollHandler _scrolling;
};
