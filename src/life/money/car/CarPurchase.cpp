#include "life/money/car/CarPurchase.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/car/Car.h"
#include "life/money/car/Cars.h"
#include "life/money/loans/Loans.h"
#include "life/person/LifeCards.h"
#include "life/story/CommonEvents.h"
#include "life/story/ShareRewards.h"
#include "life/words/FlowText.h"
#include "life/words/Warnings.h"

CarPurchase::CarPurchase(Prices prices)
    : _prices(prices)
{
}

void CarPurchase::chooseCar(int carType)
{
    _carType = carType;
    _carValue = Car::getCarValue(carType, _prices);
    setLoanPercentage(_loanPercentage);
}

void CarPurchase::setLoanPercentage(int percent)
{
    _loanPercentage = std::clamp(percent, 0, CarLoan::getMaxPercentage(_carType));
}

int CarPurchase::loanAmount() const
{
    return wholeDollars(_carValue * (_loanPercentage / 100.0));
}

int CarPurchase::interest() const
{
    return CarLoan::calculateInterest(loanAmount(), _loanYears, CarLoan::INTEREST_RATE);
}

int CarPurchase::installment() const
{
    return wholeDollars(CarLoan::calculateInstallment(loanAmount(), _loanYears * 12, CarLoan::INTEREST_RATE));
}

std::string CarPurchase::checkLoan() const
{
    if (!hasCar())
        return Warnings::getWarningMessage(Warnings::ID_CHOOSE_ONE);
    if (double(downPayment()) / payers() > life().account().cashSavings())
        return Warnings::getWarningMessage(Warnings::ID_HOUSING_NOT_ENOUGH_CASH_CPF_FOR_DOWNPAYMENT);
    if (loanAmount() > 0 && life().loans().willDebtServicingRatioExceed(installment() / payers()))
        return Warnings::getWarningMessage(Warnings::ID_DEBT_SERVICING_RATIO_EXCEEDED);
    return {};
}

std::vector<Cost> CarPurchase::oneTimeCosts() const
{
    return costs(Car::getOneTimeCosts());
}

std::vector<Cost> CarPurchase::monthlyCosts() const
{
    return costs(Car::getMonthlyCosts());
}

std::vector<Cost> CarPurchase::costs(const std::vector<std::string>& keys) const
{
    std::vector<Cost> costs;
    for (const std::string& key : keys) {
        const int amount = key == Car::TOTAL ? 0
            : key == Car::LOAN_INSTALLMENT   ? installment()
                                             : Car::getCost(_carType, key, _prices);
        if (amount != 0)
            costs.push_back({key, amount});
    }
    return costs;
}

Car& CarPurchase::buy(bool isShared)
{
    Car& car = life().cars().buyCar(_carType);
    if (loanAmount() > 0)
        life().loans().addCarLoan(car.index(), loanAmount(), _loanYears * 12);
    const double premium = Car::getCost(_carType, Car::PREMIUM);
    const int discount = isShared ? wholeDollars(premium * ShareRewards::getPremiumDiscount() / 100) : 0;
    const std::string title = FlowText::getText(FlowText::CAR_EXPENSE_TITLE);
    life().account().addExpense({today(), title, (downPayment() - discount) / payers()}, Expense::FORCED);
    life().lifecards().addRecord(LifeCards::ID_CAR);
    life().gameTimeline().addNextEvent(CommonEvents::ID_NEW_CAR, car.index());
    return car;
}
