#pragma once
#include "life/money/loans/Loan.h"

// A car on credit: interest on the whole price for all the years, however much
// has been paid back already.
class CarLoan : public Loan {
public:
    static constexpr int MIN_LOAN_PERIOD = 1; // years
    static constexpr int MAX_LOAN_PERIOD = 5;
    static constexpr double INTEREST_RATE = 2.5 / 100;

    CarLoan() = default; // to be loaded
    CarLoan(int index, int carIndex, int principal, int months);

    // The share of the price that may be borrowed, in percent.
    static int getMaxPercentage(int carType);
    static int calculateInterest(int amount, int years, double rate);
    static double calculateInstallment(int amount, int months, double rate);

    bool isActive() const override { return _loanPeriod > 0; }
    void endOfMonth() override;
    void remove(); // takes the installment off the monthly expenses

    // What it costs to pay everything back today.
    int getInterestRebatePenalty() const;
    int getLoanRedemptionAmount() const;

    int index() const { return _index; } // -1 once it is paid back
    int loanAmount() const;
    int installment() const;

    void reset() override { *this = {}; }
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    int nextInstallment();
    int totalInterest() const;
    int interestRebate() const;

    int _index = -1;
    int _carIndex = 0;
    int _initialLoanAmount = 0;
    int _initialLoanPeriod = 0; // months
    double _loanAmount = 0;
    double _interestAmount = 0;
    int _loanPeriod = 0; // months left
    double _centsLeft = 0; // carried over to the next installment
};
