#pragma once
#include "life/money/HistoryRecord.h"

#include <vector>

// A credit card's monthly bill: any part of it may be paid, and what is left
// costs interest. A bill that is put aside comes again next month.
class CardBill {
public:
    static constexpr int PAYMENT_STEP = 10; // or all of it

    explicit CardBill(int cardId);
    static CardBill example(); // for the calculator, where nobody has a card

    int outstanding() const { return _outstanding; }
    int minimumPayment() const { return _minimumPayment; }
    int mostPayable() const { return _mostPayable; } // all of it, or all that the player has
    int creditLimit() const { return _creditLimit; }
    int spent() const { return _outstanding - _lastBalance; }
    int availableCredit() const; // none when a lost salary has lowered the limit

    // The statement: what has come onto the card since the last payment, and what
    // that payment left.
    const std::vector<HistoryRecord>& charges() const { return _charges; }
    int totalOfCharges() const;
    int leftUnpaid() const { return _outstanding - totalOfCharges(); }

    void pay(int amount) const; // and closes the month

    // With what the next bill begins when that much of this one is paid.
    struct NextBill {
        int notPaid, lateCharge, interest;
        int total() const { return notPaid + lateCharge + interest; }
    };
    NextBill nextBill(int payment) const;

    // The way out for those who only ever pay the minimum, and buy nothing more.
    struct LongWay {
        int months, interest;
    };
    LongWay payingTheMinimum() const;

private:
    int _cardId;
    int _outstanding;
    int _lastBalance;
    int _minimumPayment;
    int _mostPayable;
    int _creditLimit;
    std::vector<HistoryRecord> _charges;
};
