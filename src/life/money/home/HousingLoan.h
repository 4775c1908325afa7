#pragma once
#include "life/money/loans/Loan.h"

#include <string>

// A home on credit. Part of every installment may come from the CPF ordinary
// account; the rate follows what banks pay each other.
class HousingLoan : public Loan {
public:
    static constexpr const char* INTEREST_RATE_TYPE_FIXED = "interest_rate_type_fixed";
    static constexpr const char* INTEREST_RATE_TYPE_FLOATING = "interest_rate_type_floating";
    static constexpr int INTEREST_RATE_FIXED_INTERVAL = 36; // months
    static constexpr int MIN_LOAN_PERIOD = 5; // years
    static constexpr int DEFAULT_LOAN_PERIOD = 25;
    static constexpr int MAX_LOAN_AGE = 65; // by then it must be paid back

    HousingLoan() = default; // to be loaded
    HousingLoan(
        int index, int houseIndex, int principal, int months, const std::string& interestRateType, double cpfShare);

    // In years, for the player's present age; from 65 on there are none left.
    static int getMaxLoanPeriod(int houseType);
    static double calculateInstallment(int amount, int months, double yearlyRate);

    bool isActive() const override { return _currentPrincipal > 0; }
    void endOfMonth() override;
    void remove(); // takes the installment off the monthly expenses

    int getCashInstallment() const;
    int index() const { return _index; } // -1 once it is paid back
    int currentPrincipal() const;

    void reset() override { *this = {}; }
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    void updateInterestRate();
    double installment() const;

    int _index = -1;
    int _houseIndex = 0;
    std::string _interestRateType = INTEREST_RATE_TYPE_FIXED;
    int _nextInterestRateUpdate = 0; // months
    double _cpfShare = 0; // of every installment, 0 to 1
    double _interestRate = 0; // a year
    int _beginningPrincipal = 0;
    double _currentPrincipal = 0;
    int _loanPeriod = 0; // months
    int _monthsPaid = 0;
    double _cpfCentsLeft = 0; // carried over to the next installment
    double _cashCentsLeft = 0;
};
