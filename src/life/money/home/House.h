#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"
#include "life/money/Prices.h"

#include <string>
#include <vector>

class HousingLoan;
class RecurringExpense;

// A home that the player owns; and what the four kinds of home cost.
class House : public ILoadable {
public:
    static constexpr int TYPE_HDB_RESALE = 0;
    static constexpr int TYPE_HDB_NEW = 1;
    static constexpr int TYPE_CONDOMINIUM = 2;
    static constexpr int TYPE_LANDED = 3;

    static constexpr const char* DOWN_PAYMENT = "down_payment";
    static constexpr const char* STAMP_DUTY = "stamp_duty";
    static constexpr const char* CONVEYANCE_FEE = "conveyance_fee";
    static constexpr const char* AGENT_FEE = "agent_fee";
    static constexpr const char* BANK_FEE = "bank_fee";
    static constexpr const char* RENOVATIONS = "renovations";
    static constexpr const char* HOUSEHOLD_ITEMS = "household_items";
    static constexpr const char* HOUSING_GRANT = "housing_grant";
    static constexpr const char* MONTHLY_MORTGAGE = "monthly_mortgage";
    static constexpr const char* PROPERTY_TAX = "property_tax";
    static constexpr const char* INSURANCE = "housing_insurance";
    static constexpr const char* MAINTENANCE_FEE = "maintenance_fee";

    static constexpr int MIN_LOAN_AMOUNT = 100000;
    static constexpr int MIN_CASH_PERCENTAGE_PAYMENT = 5; // of the price

    House(int index, int type, int cpfUsed = 0);
    ~House() override;

    static int getHouseValue(int type, Prices prices = Prices::TODAY);
    static std::vector<std::string> getOneTimeCosts();
    static std::vector<std::string> getMonthlyCosts();
    // One line of the bill. Those that depend on what the player decides are 0.
    static int getCost(int type, const std::string& key, int loanAmount = 0, Prices prices = Prices::TODAY);

    // What may be spent on making it nice, and where "simple" and "modern" end.
    struct RenovationRange {
        int min, point1, point2, max, preset;
    };
    static RenovationRange getRenovationCostRange(int type, Prices prices = Prices::TODAY);
    static int getSellerStampDuty(int yearsHeld); // percent of the price
    static int getMinimumOccupationPeriod(int type); // years

    bool isHdb() const { return _type == TYPE_HDB_RESALE || _type == TYPE_HDB_NEW; }
    int type() const { return _type; }
    int index() const { return _index; }

    // Retirement money in these walls: it goes back, with interest, on a sale.
    int cpfUsed() const { return _cpfUsed; }
    void useCpf(int amount) { _cpfUsed += amount; }
    void compoundCpfInterest();

    void setHousingLoanIndex(int index) { _housingLoanIndex = index; }
    void updateMonthlyExpenses();
    int getMonthlyPayableAmount() const;
    void payYearlyExpenses() const;

    int getHoldingPeriod() const; // whole years of 365 days
    bool isOverMinimumOccupationPeriod() const;
    int getSellerStampDutyPercent() const { return getSellerStampDuty(getHoldingPeriod()); }
    int getSellerStampDutyAmount() const;
    int getCashFromSelling() const;
    int getCashLeftFromSelling() const; // when the stamp duty is paid too
    bool canPaySellerStampDuty() const; // from the sale, cash and savings
    int sell(); // answers what goes back to the CPF ordinary account

    void reset() override {}
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    HousingLoan* activeLoan() const;
    void removeMonthlyExpenses() const;

    int _index;
    int _type;
    int _cpfUsed;
    int _housingLoanIndex = -1;
    Date _dateBought;
    // Early homes came with their own lists of costs; the monthly one is only kept.
    std::vector<RecurringExpense> _monthlyExpenses;
    std::vector<RecurringExpense> _yearlyExpenses;
};
