#pragma once

// A credit card's monthly bill: any part of it may be paid, and what is left
// costs interest. A bill that is put aside comes again next month.
class CardBill {
public:
    static constexpr int PAYMENT_STEP = 10; // or all of it

    explicit CardBill(int cardId);
    static CardBill example(); // for the calculator, where nobody has a card

    int outstanding() const { return _outstanding; }
    int lastBalance() const { return _lastBalance; }
    int minimumPayment() const { return _minimumPayment; }
    int creditLimit() const { return _creditLimit; }
    int spent() const { return _outstanding - _lastBalance; }
    int availableCredit() const { return _creditLimit - spent(); }

    void pay(int amount) const; // and closes the month

private:
    int _cardId;
    int _outstanding;
    int _lastBalance;
    int _minimumPayment;
    int _creditLimit;
};
