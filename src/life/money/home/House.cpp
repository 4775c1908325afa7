#include "life/money/home/House.h"

#include "base/Money.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Cpf.h"
#include "life/money/Expense.h"
#include "life/money/Income.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/home/HousingLoan.h"
#include "life/money/home/HousingText.h"
#include "life/money/loans/Loans.h"
#include "life/person/LifeCards.h"
#include "life/save/Variables.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/IncomeTitle.h"

namespace {

struct Kind {
    int value;
    int renovations;
    House::RenovationRange renovationRange;
    int bankFee;
    double propertyTax; // these two a year
    double insurance;
    int maintenanceFee; // a month
};

// In the order of the types; dollars of 2013.
constexpr Kind KINDS[]{
    {550000, 40000, {10000, 20000, 30000, 40000, 25000}, 200, 500, 400, 50},
    {376000, 20000, {20000, 30000, 40000, 50000, 35000}, 200, 500, 400, 50},
    {1400000, 50000, {20000, 40000, 60000, 80000, 50000}, 400, 1440, 750, 400},
    {5000000, 100000, {20000, 40000, 70000, 120000, 60000}, 700, 2500, 1400, 0},
};

const Kind* kindOf(int type)
{
    return type >= 0 && type < int(std::size(KINDS)) ? &KINDS[type] : nullptr;
}

int buyerStampDuty(int value)
{
    if (value <= 180000)
        return wholeDollars(value * 0.01);
    if (value <= 360000)
        return wholeDollars(1800 + (value - 180000) * 0.02);
    return wholeDollars(5400 + (value - 360000) * 0.03);
}

// The lawyer counts every thousand that is begun, and leaves out the cents.
int conveyanceFee(int loanAmount)
{
    const auto thousands = [](int amount) { return std::ceil(amount / 1000.0); };
    int fee = 0;
    if (loanAmount <= 30000)
        fee = wholeDollars(thousands(loanAmount) * 0.9);
    else if (loanAmount <= 60000)
        fee = wholeDollars(27 + thousands(loanAmount - 30000) * 0.72);
    else
        fee = wholeDollars(48 + thousands(loanAmount - 60000) * 0.6);
    constexpr double WITH_TAX = 1.07;
    return roundHalfUp(std::max(fee, 20) * WITH_TAX);
}

constexpr const char* MONTHLY_EXPENSES[]{House::PROPERTY_TAX, House::INSURANCE, House::MAINTENANCE_FEE};

Tree saveExpenses(const std::vector<RecurringExpense>& expenses)
{
    return saveList(expenses, [](const RecurringExpense& expense) { return expense.save(); });
}

std::vector<RecurringExpense> loadExpenses(const Tree& tree)
{
    std::vector<RecurringExpense> expenses;
    loadList(tree, [&](const Tree& saved) { expenses.emplace_back().load(saved); });
    return expenses;
}

}

House::House(int index, int type, int cpfUsed)
    : _index(index)
    , _type(type)
    , _cpfUsed(cpfUsed)
    , _dateBought(today())
{
}

House::~House() = default;

int House::getHouseValue(int type, Prices prices)
{
    const Kind* kind = kindOf(type);
    return kind ? priceIn(prices, kind->value) : 0;
}

std::vector<std::string> House::getOneTimeCosts()
{
    return {DOWN_PAYMENT, STAMP_DUTY, CONVEYANCE_FEE, AGENT_FEE, BANK_FEE, RENOVATIONS, HOUSEHOLD_ITEMS, HOUSING_GRANT};
}

std::vector<std::string> House::getMonthlyCosts()
{
    return {MONTHLY_MORTGAGE, PROPERTY_TAX, INSURANCE, MAINTENANCE_FEE};
}

int House::getCost(int type, const std::string& key, int loanAmount, Prices prices)
{
    const Kind* kind = kindOf(type);
    if (!kind)
        return 0;
    if (key == STAMP_DUTY)
        return buyerStampDuty(getHouseValue(type, prices));
    if (key == CONVEYANCE_FEE)
        return conveyanceFee(loanAmount);
    if (key == AGENT_FEE)
        return roundHalfUp(getHouseValue(type, prices) * 0.01);
    if (key == BANK_FEE)
        return loanAmount == 0 ? 0 : kind->bankFee;
    if (key == RENOVATIONS)
        return kind->renovations;
    if (key == PROPERTY_TAX)
        return priceIn(prices, roundHalfUp(kind->propertyTax / 12));
    if (key == INSURANCE)
        return roundHalfUp(kind->insurance / 12); // inflation leaves it alone
    if (key == MAINTENANCE_FEE)
        return priceIn(prices, kind->maintenanceFee);
    return 0;
}

House::RenovationRange House::getRenovationCostRange(int type, Prices prices)
{
    const Kind* kind = kindOf(type);
    if (!kind)
        return {};
    const auto [min, point1, point2, max, preset] = kind->renovationRange;
    return {priceIn(prices, min), priceIn(prices, point1), priceIn(prices, point2), priceIn(prices, max),
        priceIn(prices, preset)};
}

int House::getSellerStampDuty(int yearsHeld)
{
    constexpr int PERCENT[]{16, 16, 12, 8, 4};
    return yearsHeld < int(std::size(PERCENT)) ? PERCENT[std::max(0, yearsHeld)] : 0;
}

int House::getMinimumOccupationPeriod(int type)
{
    return type == TYPE_HDB_NEW || type == TYPE_HDB_RESALE ? 5 : 0;
}

void House::compoundCpfInterest()
{
    _cpfUsed = wholeDollars(_cpfUsed + _cpfUsed * Cpf::ORDINARY_ACCOUNT_INTEREST / 100);
}

void House::updateMonthlyExpenses()
{
    for (const std::string key : MONTHLY_EXPENSES)
        life().lifestyle().setExpense(key + std::to_string(_index), getCost(_type, key), HousingText::getTitle(key));
}

void House::removeMonthlyExpenses() const
{
    for (const std::string key : MONTHLY_EXPENSES)
        life().lifestyle().removeExpense(key + std::to_string(_index));
}

HousingLoan* House::activeLoan() const
{
    HousingLoan* loan = life().loans().getHousingLoan(_housingLoanIndex);
    return loan && loan->isActive() ? loan : nullptr;
}

int House::getMonthlyPayableAmount() const
{
    const HousingLoan* loan = activeLoan();
    int amount = loan ? loan->getCashInstallment() : 0;
    for (const std::string key : MONTHLY_EXPENSES) {
        if (const RecurringExpense* expense = life().lifestyle().getExpense(key + std::to_string(_index)))
            amount += expense->amount();
    }
    return amount;
}

void House::payYearlyExpenses() const
{
    for (const RecurringExpense& expense : _yearlyExpenses)
        life().account().addExpense({today(), expense.title(), expense.amount()}, Expense::FORCED);
}

int House::getHoldingPeriod() const
{
    return Utils::getDateYearDifference(_dateBought, today());
}

bool House::isOverMinimumOccupationPeriod() const
{
    return getHoldingPeriod() >= getMinimumOccupationPeriod(_type);
}

int House::getSellerStampDutyAmount() const
{
    return roundHalfUp(double(getHouseValue(_type)) * getSellerStampDutyPercent() / 100);
}

int House::getCashFromSelling() const
{
    const HousingLoan* loan = activeLoan();
    return getHouseValue(_type) - _cpfUsed - (loan ? loan->currentPrincipal() : 0);
}

int House::getCashLeftFromSelling() const
{
    return getCashFromSelling() - getSellerStampDutyAmount();
}

bool House::canPaySellerStampDuty() const
{
    return getCashLeftFromSelling() + life().account().cashSavings() >= 0;
}

int House::sell()
{
    const int proceeds = getCashFromSelling();
    const int refund = std::exchange(_cpfUsed, 0);
    Account& account = life().account();
    account.setCpfOA(account.cpfOA() + refund);

    removeMonthlyExpenses();
    life().loans().removeHousingLoan(_housingLoanIndex);
    account.addIncome({today(), IncomeTitle::getTitle(IncomeTitle::SELL_HOUSE), proceeds, Income::TYPE_SELL_HOUSE});
    account.addExpense({today(), ExpenseTitle::getTitle(ExpenseTitle::STAMP_DUTY), getSellerStampDutyAmount()});
    life().lifecards().addRecord(LifeCards::ID_SELL_HOUSE);
    return refund;
}

Tree House::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "index", _index);
    saveVariable(tree, "type", _type);
    saveVariable(tree, "cpfUsed", _cpfUsed);
    saveVariable(tree, "housingLoanIndex", _housingLoanIndex);
    saveVariable(tree, "dateBought", _dateBought);
    tree["monthlyRecurringExpenses"] = saveExpenses(_monthlyExpenses);
    tree["yearlyRecurringExpenses"] = saveExpenses(_yearlyExpenses);
    return tree;
}

void House::load(const Tree& tree)
{
    _index = loadVariable(tree, "index", _index);
    _type = loadVariable(tree, "type", _type);
    _cpfUsed = loadVariable(tree, "cpfUsed", _cpfUsed);
    _housingLoanIndex = loadVariable(tree, "housingLoanIndex", _housingLoanIndex);
    if (hasVariable(tree, "dateBought"))
        _dateBought = loadVariable(tree, "dateBought", _dateBought);
    _monthlyExpenses = loadExpenses(branch(tree, "monthlyRecurringExpenses"));
    _yearlyExpenses = loadExpenses(branch(tree, "yearlyRecurringExpenses"));
}
