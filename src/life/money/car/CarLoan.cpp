#include "life/money/car/CarLoan.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/car/Car.h"
#include "life/money/car/Cars.h"
#include "life/money/loans/Loans.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "life/words/ExpenseTitle.h"

namespace {

// Odd cents add up to a hair less, or more, than the dollar that they are.
constexpr double HAIR = 1e-6;

}

CarLoan::CarLoan(int index, int carIndex, int principal, int months)
    : _index(index)
    , _carIndex(carIndex)
    , _initialLoanAmount(principal)
    , _initialLoanPeriod(months)
    , _loanAmount(principal)
    , _interestAmount(calculateInterest(principal, months / 12, INTEREST_RATE))
    , _loanPeriod(months)
{
    if (Car* car = life().cars().getCar(carIndex))
        car->setCarLoanIndex(index);
    life().lifestyle().setExpense(RecurringExpense::ID_CAR_LOAN_INSTALLMENT, nextInstallment());
}

int CarLoan::getMaxPercentage(int carType)
{
    switch (carType) {
    case Car::TYPE_TOYOTA:
    case Car::TYPE_VOLKSWAGEN: return 60;
    case Car::TYPE_BMW:
    case Car::TYPE_FERRARI: return 50;
    default: return 0;
    }
}

int CarLoan::calculateInterest(int amount, int years, double rate)
{
    return clampToInt(std::ceil(amount * rate * years));
}

double CarLoan::calculateInstallment(int amount, int months, double rate)
{
    return months > 0 ? (double(amount) + calculateInterest(amount, (months + 11) / 12, rate)) / months : 0;
}

// An equal share of loan and interest; its cents wait for the next month.
int CarLoan::nextInstallment()
{
    if (_loanPeriod <= 0)
        return 0;
    const double amount = _loanAmount / _loanPeriod + _interestAmount / _loanPeriod + _centsLeft;
    const double dollars = std::floor(amount + HAIR);
    _centsLeft = std::max(0.0, amount - dollars);
    return clampToInt(dollars);
}

void CarLoan::endOfMonth()
{
    const std::string title = ExpenseTitle::getTitle(ExpenseTitle::CAR_LOAN_INSTALLMENT);
    life().account().addExpense({today(), title, installment()}, Expense::FORCED);

    _loanAmount -= _loanAmount / _loanPeriod;
    _interestAmount -= _interestAmount / _loanPeriod;
    --_loanPeriod;
    if (_loanPeriod > 0) {
        life().lifestyle().setExpense(RecurringExpense::ID_CAR_LOAN_INSTALLMENT, nextInstallment());
        return;
    }
    _loanAmount = 0;
    _interestAmount = 0;
    _centsLeft = 0;
    life().loans().removeCarLoan(_index);
    _index = -1;
    life().gameTimeline().addGameEventToday(CommonEvents::ID_COMPLETE_CAR_LOAN);
}

void CarLoan::remove()
{
    life().lifestyle().removeExpense(RecurringExpense::ID_CAR_LOAN_INSTALLMENT);
}

int CarLoan::totalInterest() const
{
    return calculateInterest(_initialLoanAmount, _initialLoanPeriod / 12, INTEREST_RATE);
}

// By the Rule of 78: the early months carry most of the interest, so paying
// back early saves less than players expect.
int CarLoan::interestRebate() const
{
    const double n = _loanPeriod;
    const double N = _initialLoanPeriod;
    return N > 0 ? wholeDollars(n * (n + 1) / (N * (N + 1)) * totalInterest()) : 0;
}

int CarLoan::getInterestRebatePenalty() const
{
    return wholeDollars(interestRebate() * 0.2);
}

int CarLoan::getLoanRedemptionAmount() const
{
    const int rebate = interestRebate();
    return wholeDollars(_loanAmount + _interestAmount - rebate + rebate * 0.2 + HAIR);
}

int CarLoan::loanAmount() const
{
    return clampToInt(std::ceil(_loanAmount - HAIR));
}

int CarLoan::installment() const
{
    const RecurringExpense* expense = life().lifestyle().getExpense(RecurringExpense::ID_CAR_LOAN_INSTALLMENT);
    return expense ? expense->amount() : 0;
}

Tree CarLoan::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "index", _index);
    saveVariable(tree, "carIndex", _carIndex);
    saveVariable(tree, "initialLoanAmount", _initialLoanAmount);
    saveVariable(tree, "initialLoanPeriod", _initialLoanPeriod);
    saveVariable(tree, "loanAmount", _loanAmount);
    saveVariable(tree, "interestAmount", _interestAmount);
    saveVariable(tree, "loanPeriod", _loanPeriod);
    saveVariable(tree, "centsLeft", _centsLeft);
    return tree;
}

void CarLoan::load(const Tree& tree)
{
    _index = loadVariable(tree, "index", _index);
    _carIndex = loadVariable(tree, "carIndex", _carIndex);
    _initialLoanAmount = loadVariable(tree, "initialLoanAmount", _initialLoanAmount);
    _initialLoanPeriod = loadVariable(tree, "initialLoanPeriod", _initialLoanPeriod);
    _loanAmount = loadVariable(tree, "loanAmount", _loanAmount);
    _interestAmount = loadVariable(tree, "interestAmount", _interestAmount);
    _loanPeriod = loadVariable(tree, "loanPeriod", _loanPeriod);
    _centsLeft = loadVariable(tree, "centsLeft", _centsLeft);
}
