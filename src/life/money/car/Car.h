#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"
#include "life/money/Prices.h"

#include <string>
#include <vector>

class CarLoan;

// A car that the player owns; and what the four models cost in Singapore.
class Car : public ILoadable {
public:
    static constexpr int TYPE_TOYOTA = 0;
    static constexpr int TYPE_VOLKSWAGEN = 1;
    static constexpr int TYPE_BMW = 2;
    static constexpr int TYPE_FERRARI = 3;

    static constexpr const char* OPEN_MARKET_VALUE = "open_market_value";
    static constexpr const char* COE = "coe"; // the right to drive a car, for ten years
    static constexpr const char* REGISTRATION_FEES = "registration_fees";
    static constexpr const char* CUSTOM_DUTY = "custom_duty";
    static constexpr const char* PREMIUM = "premium";
    static constexpr const char* TOTAL = "total";
    static constexpr const char* LOAN_INSTALLMENT = "loan_installment";
    static constexpr const char* INSURANCE = "car_insurance";
    static constexpr const char* SERVICING = "servicing";
    static constexpr const char* ROAD_TAX = "road_tax";
    static constexpr const char* PETROL = "petrol";
    static constexpr const char* PARKING_ERP = "parking_erp";

    Car(int index, int type);

    // One line of the bill; 0 for those that depend on the player.
    static int getCost(int type, const std::string& key, Prices prices = Prices::TODAY);
    static int getCarValue(int type, Prices prices = Prices::TODAY);
    static std::vector<std::string> getOneTimeCosts();
    static std::vector<std::string> getMonthlyCosts();

    // Another ten years, and worth as much as a car of one year again.
    void renewCoe();
    std::string payForCoeRenewal(); // a warning, or nothing when it is paid
    void updateMonthlyExpenses();
    int getMonthlyPayableAmount() const;

    int getCarSaleValue() const;
    // To pay the loan back today costs what is owed, with its interest less the
    // rebate, and a penalty.
    int getOutstandingCarLoan() const;
    int getInterestRebatePenalty() const;
    int getSellPrice() const; // what is left when the loan is paid back
    void sell();

    int index() const { return _index; }
    int type() const { return _type; }
    const Date& dateBought() const { return _dateBought; }
    void setCarLoanIndex(int index) { _carLoanIndex = index; }

    void reset() override {}
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    CarLoan* activeLoan() const;
    void removeMonthlyExpenses() const;
    Date coeExpiry() const { return _dateBought.plusYears(10); }

    int _index;
    int _type;
    int _carLoanIndex = -1;
    Date _dateBought; // or when the certificate was last renewed
};
