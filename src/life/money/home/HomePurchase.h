#pragma once
#include "life/money/Cost.h"
#include "life/money/home/HouseholdItems.h"
#include "life/money/home/HousingLoan.h"

#include <optional>
#include <string>
#include <vector>

class House;

// On the way to a home of one's own: what the player has decided so far, what
// that costs, and in the end the purchase. Whatever isn't decided has a sensible
// answer, so a home that was chosen can be bought at once.
//
// The checks answer with a warning in words, or with nothing when all is well.
class HomePurchase {
public:
    static constexpr int MAX_LOAN_PERCENTAGE = 80;
    static constexpr int RENOVATION_STEP = 1000;

    explicit HomePurchase(Prices prices = Prices::TODAY);

    // The home and its loan.
    static std::string checkEligibility(int houseType);
    bool chooseHome(int houseType); // true as in setLoanPercentage
    bool hasHome() const { return _houseType >= 0; }
    int houseType() const { return _houseType; }
    int houseValue() const { return _houseValue; }

    // Both are 0 for players to whom no bank lends any more.
    int maxLoanPercentage() const;
    int maxLoanYears() const;
    // No bank lends less than 100,000: less becomes that. True when this is news
    // to the player.
    bool setLoanPercentage(int percent);
    void setLoanYears(int years);
    int loanPercentage() const { return _loanPercentage; }
    int loanYears() const { return _loanYears; }
    int loanAmount() const { return _loanAmount; }
    int downPayment() const { return _houseValue - _loanAmount; }
    int installment() const { return _installment; }
    std::string checkLoan() const;

    // Making it a home.
    int renovationCost() const;
    void setRenovationCost(int cost) { _renovationCost = cost; }
    HouseholdItems& householdItems() { return _householdItems; }
    const HouseholdItems& householdItems() const { return _householdItems; }

    // The bill, without lines of 0; the grant is negative.
    std::vector<Cost> oneTimeCosts() const;
    std::vector<Cost> monthlyCosts() const;
    int grant() const;
    int otherCosts() const; // beside the down payment, before the grant

    // The bank quotes a rate; what is paid later follows the market.
    void setInterestRateType(const std::string& type);
    double quotedRate() const; // percent a year

    // How much of each is paid in cash, the rest from the CPF ordinary account.
    int minCashPercentage() const;
    // False when the law asks for more cash: then it is that much.
    bool setDownPaymentCashPercentage(int percent);
    int downPaymentCashPercentage() const;
    int downPaymentCash() const;
    int downPaymentCpf() const { return downPayment() - downPaymentCash(); }
    void setInstallmentCashPercentage(int percent) { _installmentCashPercentage = percent; }
    int installmentCashPercentage() const { return _installmentCashPercentage; }
    int installmentCash() const;
    int installmentCpf() const { return _installment - installmentCash(); }
    int cashToPay() const { return downPaymentCash() + otherCosts(); } // at once
    std::string checkCpf() const;
    std::string checkMoney() const;

    // The player owns a home. Friends who were told help with the renovation.
    House& buy(bool isShared = false);

private:
    void updateInstallment(double yearlyRate);

    Prices _prices;
    int _houseType = -1;
    int _houseValue = 0;
    int _loanPercentage = MAX_LOAN_PERCENTAGE;
    int _loanYears = HousingLoan::DEFAULT_LOAN_PERIOD;
    int _loanAmount = 0;
    int _installment = 0;
    std::optional<int> _renovationCost;
    HouseholdItems _householdItems;
    std::string _interestRateType = HousingLoan::INTEREST_RATE_TYPE_FIXED;
    // The split that was chosen, and of which down payment. When that changes,
    // about the same cash is kept.
    int _cashPercentage = 0;
    int _splitDownPayment = 0;
    int _installmentCashPercentage = 50;
};
