#pragma once
#include "life/money/loans/Loan.h"

// What the player still owes for the years of study.
class CollegeLoan : public Loan {
public:
    static constexpr double MONTHLY_INTEREST = 4.75 / 100 / 12;

    void setLoan(int principal, int months); // also to change a loan that runs
    static int getMonthlyRepayment(int principal, int months);

    bool isActive() const override { return _monthsLeft > 0; }
    void endOfMonth() override;

    int monthsLeft() const { return _monthsLeft; }
    int monthlyRepayment() const { return _monthlyRepayment; }
    int beginningPrincipal() const { return _beginningPrincipal; }
    int currentPrincipal() const { return _currentPrincipal; }

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    void checkCompletion();

    int _monthsLeft = 0;
    int _monthlyRepayment = 0;
    int _beginningPrincipal = 0;
    int _currentPrincipal = 0;
};
