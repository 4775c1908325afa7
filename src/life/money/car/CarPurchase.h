#pragma once
#include "life/money/Cost.h"
#include "life/money/Prices.h"
#include "life/money/car/CarLoan.h"

#include <string>

class Car;

// On the way to a car: which one, how much of it on credit, and the purchase.
// The check answers with a warning in words, or with nothing when all is well.
class CarPurchase {
public:
    explicit CarPurchase(Prices prices = Prices::TODAY);

    void chooseCar(int carType);
    bool hasCar() const { return _carType >= 0; }
    int carType() const { return _carType; }
    int carValue() const { return _carValue; }

    void setLoanPercentage(int percent);
    void setLoanYears(int years) { _loanYears = years; }
    int loanPercentage() const { return _loanPercentage; }
    int loanYears() const { return _loanYears; }
    int loanAmount() const;
    int downPayment() const { return _carValue - loanAmount(); }
    int interest() const;
    int installment() const;
    std::string checkLoan() const;

    // The bill, without lines of 0. What is paid once adds up to the car's value.
    std::vector<Cost> oneTimeCosts() const;
    std::vector<Cost> monthlyCosts() const;

    // The player drives away. Friends who were told know a cheaper dealer.
    Car& buy(bool isShared = false);

private:
    std::vector<Cost> costs(const std::vector<std::string>& keys) const;

    Prices _prices;
    int _carType = -1;
    int _carValue = 0;
    int _loanPercentage = 60;
    int _loanYears = CarLoan::MAX_LOAN_PERIOD;
};
