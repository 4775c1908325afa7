#pragma once
#include <vector>

// What the player agrees on with the bank about the fees of the university: how
// much to borrow, how much of it to pay back at once, and over how many months.
// A loan that runs can be changed the same way.
class TuitionLoan {
public:
    enum Occasion { FIRST_TIME, CHANGE, CALCULATOR };

    static constexpr int MAX_AMOUNT = 50000;
    static constexpr int AMOUNT_STEP = 1000;
    static constexpr int REPAYMENT_STEP = 100;

    explicit TuitionLoan(Occasion occasion = FIRST_TIME);

    void setAmount(int amount); // 0: nothing is borrowed, and nothing to sign
    int amount() const { return _amount; }

    int maxRepayment() const; // what the player has, up to the whole loan
    void setRepayment(int repayment);
    int repayment() const { return _repayment; }

    int minMonths() const;
    int maxMonths() const;
    int monthsStep() const { return minMonths(); }
    void setMonths(int months);
    int months() const { return _months; }

    int balance() const { return _amount - _repayment; }
    int installment() const; // a month
    int interest() const; // over all the years
    int interestAtFirst() const; // in the first month
    std::vector<int> interestByYear() const; // less and less of what is paid

    void sign() const;

private:
    Occasion _occasion;
    int _amount;
    int _repayment = 0;
    int _months;
};
