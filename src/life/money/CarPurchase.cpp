#include "life/money/CarPurchase.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Car.h"
#include "life/money/Cars.h"
#include "life/money/Expense.h"
#include "life/money/Loans.h"
#include "life/person/LifeCards.h"
#include "life/story/CommonEvents.h"
#include "life/story/FlowText.h"
#include "life/story/ShareRewards.h"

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
        return "chooseOne";
    if (double(downPayment()) / payers() > life().account().cashSavings())
        return "housingNotEnoughCashCpfForDownpayment";
    if (life().loans().willDebtServicingRatioExceed(installment() / payers()))
        return "debtServicingRatioExceeded";
    return {};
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
    life().gameTimeline().addNextEvent(CommonEvents::ID_NEW_CAR, false, car.index());
    return car;
}
