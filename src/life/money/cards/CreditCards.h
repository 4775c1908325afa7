#pragma once
#include "base/Signal.h"
#include "life/ILoadable.h"
#include "life/money/cards/CreditCard.h"

#include <array>
#include <string>

// The player's credit cards, and the bills that come with them.
class CreditCards : public ILoadable {
public:
    // The first bills are paid by hand, so that players see what they owe.
    static constexpr int MANUAL_PAY_OFF = 3;

    std::array<CreditCard, 3>& creditCards() { return _cards; }
    CreditCard* getCreditCard(int id); // none for an unknown id
    bool hasCreditCard() const;
    std::string apply(int id); // as CreditCard::apply
    std::string cancel(int id); // pays it off; a warning if the player can't
    int getTotalOutstanding() const;

    // Charges the card with the best discount; false when it refuses.
    bool useCreditCard(const Expense& expense);
    CreditCard* getCardWithBestDiscount(const std::string& category);
    int getBestDiscount(const std::string& category);

    void endOfMonth(bool skip = false); // skip: no bills by hand
    bool isToPayManually() const { return _manualPayOffCount < MANUAL_PAY_OFF; }
    void afterPayment(int id);

    bool isCardPaymentFinLitShown() const { return _isCardPaymentFinLitShown; }
    void setIsCardPaymentFinLitShown(bool isShown) { _isCardPaymentFinLitShown = isShown; }
    bool isCreditCardTutorialShown() const { return _isCreditCardTutorialShown; }
    void setIsCreditCardTutorialShown(bool isShown) { _isCreditCardTutorialShown = isShown; }

    Signal<> tutorialSignal;
    Signal<const std::string& /*warning*/> warningSignal;

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    std::array<CreditCard, 3> _cards{
        CreditCard(CreditCard::ID_DAYLINE), CreditCard(CreditCard::ID_GREENLEAF), CreditCard(CreditCard::ID_SKYWARD)};
    int _manualPayOffCount = 0;
    bool _isCardPaymentFinLitShown = false;
    bool _isCreditCardTutorialShown = false;
};
