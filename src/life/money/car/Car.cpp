#include "life/money/car/Car.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Income.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/car/CarLoan.h"
#include "life/money/car/CarText.h"
#include "life/money/loans/Loans.h"
#include "life/person/LifeCards.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "life/words/FlowText.h"
#include "life/words/IncomeTitle.h"
#include "life/words/Warnings.h"

namespace {

struct Model {
    int openMarketValue;
    int coe;
    int customDuty; // with the tax on it
    int premium;
    int servicing; // these two a year
    int roadTax;
    int saleValues[8]; // after 1 to 8 years
};

// In the order of the types; dollars of 2013.
constexpr Model MODELS[]{
    {15698, 77304, 3140 + 1319, 16841, 500, 742, {88000, 75000, 65000, 58000, 40000, 33000, 20000, 15000}},
    {19293, 77304, 3859 + 1621, 23630, 2500, 508, {90000, 80000, 70000, 60000, 50000, 34000, 23000, 17000}},
    {46771, 77100, 9354 + 3929, 55366, 2500, 1209, {160000, 130000, 110000, 95000, 80000, 65000, 50000, 35000}},
    {364810, 78000, 122601 + 22211, 133720, 5000, 4730,
        {800000, 700000, 580000, 450000, 400000, 350000, 310000, 250000}},
};

constexpr int INSURANCE_A_YEAR = 2000; // the one cost that inflation leaves alone
constexpr int PETROL_A_MONTH = 180;
constexpr int PARKING_A_MONTH = 250;
constexpr int ERP_A_MONTH = 176;

constexpr const char* MONTHLY_EXPENSES[]{Car::INSURANCE, Car::SERVICING, Car::ROAD_TAX, Car::PETROL, Car::PARKING_ERP};

const Model* modelOf(int type)
{
    return type >= 0 && type < int(std::size(MODELS)) ? &MODELS[type] : nullptr;
}

int monthly(int yearly)
{
    return clampToInt(std::ceil(yearly / 12.0));
}

// The dearer the car, the higher the rate on what lies above.
int registrationFee(int openMarketValue)
{
    if (openMarketValue <= 20000)
        return openMarketValue;
    if (openMarketValue <= 50000)
        return clampToInt(std::ceil(20000 + 1.4 * (openMarketValue - 20000)));
    return clampToInt(std::ceil(20000 + 30000 * 1.4 + 1.8 * (openMarketValue - 50000)));
}

int baseCost(int type, const std::string& key)
{
    if (key == Car::PETROL)
        return PETROL_A_MONTH;
    const Model* model = modelOf(type);
    if (!model)
        return 0;
    if (key == Car::OPEN_MARKET_VALUE)
        return model->openMarketValue;
    if (key == Car::COE)
        return model->coe;
    if (key == Car::REGISTRATION_FEES)
        return registrationFee(model->openMarketValue);
    if (key == Car::CUSTOM_DUTY)
        return model->customDuty;
    if (key == Car::PREMIUM)
        return model->premium;
    if (key == Car::INSURANCE)
        return monthly(INSURANCE_A_YEAR);
    if (key == Car::SERVICING)
        return monthly(model->servicing);
    if (key == Car::ROAD_TAX)
        return monthly(model->roadTax);
    if (key == Car::PARKING_ERP)
        return PARKING_A_MONTH + ERP_A_MONTH;
    return 0;
}

}

Car::Car(int index, int type)
    : _index(index)
    , _type(type)
    , _dateBought(today())
{
}

int Car::getCost(int type, const std::string& key, Prices prices)
{
    const int cost = baseCost(type, key);
    return key == INSURANCE ? cost : priceIn(prices, cost);
}

int Car::getCarValue(int type, Prices prices)
{
    int value = 0;
    for (const std::string& key : getOneTimeCosts())
        value += getCost(type, key, prices);
    return value;
}

std::vector<std::string> Car::getOneTimeCosts()
{
    return {OPEN_MARKET_VALUE, COE, REGISTRATION_FEES, CUSTOM_DUTY, PREMIUM, TOTAL};
}

std::vector<std::string> Car::getMonthlyCosts()
{
    return {LOAN_INSTALLMENT, INSURANCE, SERVICING, ROAD_TAX, PETROL, PARKING_ERP};
}

void Car::renewCoe()
{
    _dateBought = today();
    life().gameTimeline().addGameEventSchedule({coeExpiry(), CommonEvents::ID_COE_EXPIRE});
}

std::string Car::payForCoeRenewal()
{
    Account& account = life().account();
    const std::string title = FlowText::getText(FlowText::COE_EXPIRY_EXPENSE_TITLE);
    if (!account.addExpense({today(), title, getCost(_type, COE)}))
        return Warnings::getWarningMessage(Warnings::ID_NOT_ENOUGH_MONEY_2, account.cashSavings());
    renewCoe();
    return {};
}

void Car::updateMonthlyExpenses()
{
    for (const std::string key : MONTHLY_EXPENSES)
        life().lifestyle().setExpense(key + std::to_string(_index), getCost(_type, key), CarText::getTitle(key));
}

void Car::removeMonthlyExpenses() const
{
    for (const std::string key : MONTHLY_EXPENSES)
        life().lifestyle().removeExpense(key + std::to_string(_index));
}

CarLoan* Car::activeLoan() const
{
    CarLoan* loan = life().loans().getCarLoan(_carLoanIndex);
    return loan && loan->isActive() ? loan : nullptr;
}

int Car::getMonthlyPayableAmount() const
{
    const CarLoan* loan = activeLoan();
    int amount = loan ? loan->installment() : 0;
    for (const std::string key : MONTHLY_EXPENSES) {
        if (const RecurringExpense* expense = life().lifestyle().getExpense(key + std::to_string(_index)))
            amount += expense->amount();
    }
    return amount;
}

int Car::getCarSaleValue() const
{
    const Model* model = modelOf(_type);
    if (!model)
        return 0;
    const int daysOwned = today().dayNumber() - _dateBought.dayNumber();
    const int years = Date{}.plusDays(daysOwned).year() - Date{}.year();
    return priceIn(Prices::TODAY, model->saleValues[std::clamp(years, 1, 8) - 1]);
}

int Car::getOutstandingCarLoan() const
{
    const CarLoan* loan = activeLoan();
    return loan ? loan->getLoanRedemptionAmount() - loan->getInterestRebatePenalty() : 0;
}

int Car::getInterestRebatePenalty() const
{
    const CarLoan* loan = activeLoan();
    return loan ? loan->getInterestRebatePenalty() : 0;
}

int Car::getSellPrice() const
{
    const CarLoan* loan = activeLoan();
    return getCarSaleValue() - (loan ? loan->getLoanRedemptionAmount() : 0);
}

void Car::sell()
{
    const int price = getSellPrice();
    removeMonthlyExpenses();
    life().loans().removeCarLoan(_carLoanIndex);
    life().account().addIncome({today(), IncomeTitle::getTitle(IncomeTitle::SELL_CAR), price, Income::TYPE_SELL_CAR});
    life().lifecards().addRecord(LifeCards::ID_SELL_CAR);
    life().gameTimeline().removeGameEvent(CommonEvents::ID_COE_EXPIRE, coeExpiry());
}

Tree Car::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "index", _index);
    saveVariable(tree, "type", _type);
    saveVariable(tree, "carLoanIndex", _carLoanIndex);
    saveVariable(tree, "dateBought", _dateBought);
    return tree;
}

void Car::load(const Tree& tree)
{
    _index = loadVariable(tree, "index", _index);
    _type = loadVariable(tree, "type", _type);
    _carLoanIndex = loadVariable(tree, "carLoanIndex", _carLoanIndex);
    if (hasVariable(tree, "dateBought"))
        _dateBought = loadVariable(tree, "dateBought", _dateBought);
}
