#pragma once
#include "life/money/loans/CollegeLoan.h"

#include <memory>
#include <string>
#include <vector>

class CarLoan;
class HousingLoan;

// Everything that the player owes to banks, and the rate of the month.
class Loans : public ILoadable {
public:
    // The rate at which banks lend to each other, drawn anew every month.
    static constexpr double SIBOR_MIN = 0.03;
    static constexpr double SIBOR_MAX = 0.06;
    static constexpr double SIBOR_START = 0.03;

    Loans();
    ~Loans() override;

    void updateSiborRate();
    double siborRate() const { return _siborRate; }

    bool hasLoans() const;
    int getTotalLoansAmount() const;
    int getMonthlyLoansRepayment() const;
    // Nobody may owe more than 60 percent of a month's pay every month.
    bool willDebtServicingRatioExceed(int newRepayment) const;

    HousingLoan& addHousingLoan(
        int houseIndex, int principal, int months, const std::string& interestRateType, double cpfShare = 0);
    HousingLoan* getHousingLoan(int index) const; // none when it is paid back
    void removeHousingLoan(int index);

    CarLoan& addCarLoan(int carIndex, int principal, int months);
    CarLoan* getCarLoan(int index) const;
    void removeCarLoan(int index);

    void endOfMonth();

    CollegeLoan& collegeLoan() { return _collegeLoan; }
    const CollegeLoan& collegeLoan() const { return _collegeLoan; }
    const std::vector<std::shared_ptr<HousingLoan>>& housingLoans() const { return _housingLoans; }
    const std::vector<std::shared_ptr<CarLoan>>& carLoans() const { return _carLoans; }

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    double _siborRate = SIBOR_START;
    int _nextHousingLoanIndex = 0;
    int _nextCarLoanIndex = 0;
    CollegeLoan _collegeLoan;
    std::vector<std::shared_ptr<HousingLoan>> _housingLoans;
    std::vector<std::shared_ptr<CarLoan>> _carLoans;
};
