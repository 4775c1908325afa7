#pragma once
#include "events/pages/Flow.h"
#include "life/money/cards/CardBill.h"

// A credit card's bill has come: how much of it is paid now, and what the rest will
// cost.
class CreditCardPaymentFlow : public Flow {
public:
    explicit CreditCardPaymentFlow(int cardId, bool isMoneyTools = false);

private:
    enum Page { ASK, PAYMENT };

    void buildPage(int page) override;
    void onNext() override;

    void showBill();
    void showDebt();
    void showMinimum();
    void showNextBill();
    void choose(int payment);

    const int _cardId;
    const CardBill _bill;
    int _payment = 0;
    std::shared_ptr<VeloButton> _pay;
    std::shared_ptr<TextField> _nextBill, _extras;
};
