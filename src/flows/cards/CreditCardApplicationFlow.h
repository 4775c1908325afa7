#pragma once
#include "events/pages/Flow.h"

// The bank offers a credit card. Whoever takes the first one of a life is told what
// to beware of. Among the Money Tools, an example of a bill follows.
class CreditCardApplicationFlow : public Flow {
public:
    explicit CreditCardApplicationFlow(int cardId, bool isMoneyTools = false);

private:
    enum Page { OFFER, BEWARE, DANGERS, CASH_ADVANCE, LATE_PAYMENT, INTEREST, GRANTED, EXAMPLE };

    void buildPage(int page) override;
    void onNext() override;
    void onBack() override;

    void showOffer();
    void showDangers();
    void explain(const char* title, const std::string& text);
    void showGranted();
    void showExample();

    void apply();
    void decline();

    const int _cardId;
};
