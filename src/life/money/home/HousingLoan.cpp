#include "life/money/home/HousingLoan.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Lifestyle.h"
#include "life/money/Prices.h"
#include "life/money/RecurringExpense.h"
#include "life/money/home/House.h"
#include "life/money/home/Houses.h"
#include "life/money/loans/Loans.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "life/words/ExpenseTitle.h"

namespace {

// Whole dollars are paid now; the cents are kept and paid when they add up.
int takeDollars(double amount, double& cents)
{
    amount += cents;
    const double dollars = std::floor(amount);
    cents = amount - dollars;
    return clampToInt(dollars);
}

}

HousingLoan::HousingLoan(
    int index, int houseIndex, int principal, int months, const std::string& interestRateType, double cpfShare)
    : _index(index)
    , _houseIndex(houseIndex)
    , _interestRateType(interestRateType)
    , _cpfShare(cpfShare)
    , _beginningPrincipal(principal)
    , _currentPrincipal(principal)
    , _loanPeriod(months)
{
    if (House* house = life().houses().getHouse(houseIndex))
        house->setHousingLoanIndex(index);
    updateInterestRate();
    life().lifestyle().setExpense(RecurringExpense::ID_HOUSING_LOAN_INSTALLMENT, getCashInstallment());
}

int HousingLoan::getMaxLoanPeriod(int houseType)
{
    const bool isHdb = houseType == House::TYPE_HDB_NEW || houseType == House::TYPE_HDB_RESALE;
    return std::max(0, std::min(isHdb ? 25 : 30, MAX_LOAN_AGE - life().player().age()));
}

double HousingLoan::calculateInstallment(int amount, int months, double yearlyRate)
{
    return annuity(amount, months, yearlyRate / 12);
}

void HousingLoan::updateInterestRate()
{
    if (_interestRateType == INTEREST_RATE_TYPE_FIXED) {
        if (--_nextInterestRateUpdate > 0)
            return;
        _nextInterestRateUpdate = INTEREST_RATE_FIXED_INTERVAL;
    }
    _interestRate = life().loans().siborRate();
}

double HousingLoan::installment() const
{
    return calculateInstallment(wholeDollars(_currentPrincipal), _loanPeriod - _monthsPaid, _interestRate);
}

int HousingLoan::getCashInstallment() const
{
    return clampToInt(std::ceil(installment() * (1 - _cpfShare)));
}

void HousingLoan::endOfMonth()
{
    updateInterestRate();
    const double due = installment();
    const double dueFromCpf = due * _cpfShare;

    // A working spouse pays half of the CPF part from their own account. Their
    // half of the cash comes in separately.
    const int fromCpf = takeDollars(dueFromCpf / payers(), _cpfCentsLeft);
    const int shortfall = life().account().useCpfOa(fromCpf);
    if (House* house = life().houses().getHouse(_houseIndex))
        house->useCpf((fromCpf - shortfall) * payers());
    int inCash = takeDollars(due - dueFromCpf, _cashCentsLeft) + shortfall;

    _currentPrincipal -= due - _currentPrincipal * _interestRate / 12;
    ++_monthsPaid;
    if (_loanPeriod - _monthsPaid > 0) {
        life().lifestyle().setExpense(RecurringExpense::ID_HOUSING_LOAN_INSTALLMENT, getCashInstallment());
    } else {
        life().loans().removeHousingLoan(_index);
        _index = -1;
        inCash += roundHalfUp(_currentPrincipal + _cpfCentsLeft + _cashCentsLeft);
        life().gameTimeline().addGameEventToday(CommonEvents::ID_COMPLETE_HOUSING_LOAN);
    }
    const std::string title = ExpenseTitle::getTitle(ExpenseTitle::HOUSING_LOAN_INSTALLMENT);
    life().account().addExpense({today(), title, inCash}, Expense::FORCED);
}

void HousingLoan::remove()
{
    life().lifestyle().removeExpense(RecurringExpense::ID_HOUSING_LOAN_INSTALLMENT);
}

int HousingLoan::currentPrincipal() const
{
    return wholeDollars(_currentPrincipal);
}

Tree HousingLoan::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "index", _index);
    saveVariable(tree, "houseIndex", _houseIndex);
    saveVariable(tree, "interestRateType", _interestRateType);
    saveVariable(tree, "nextInterestRateUpdate", _nextInterestRateUpdate);
    saveVariable(tree, "useCpfPercent", _cpfShare);
    saveVariable(tree, "interestRate", _interestRate);
    saveVariable(tree, "beginningPrincipal", _beginningPrincipal);
    saveVariable(tree, "currentPrincipal", _currentPrincipal);
    saveVariable(tree, "loanPeriod", _loanPeriod);
    saveVariable(tree, "monthsPaid", _monthsPaid);
    saveVariable(tree, "cpfCentsLeft", _cpfCentsLeft);
    saveVariable(tree, "cashCentsLeft", _cashCentsLeft);
    return tree;
}

void HousingLoan::load(const Tree& tree)
{
    _index = loadVariable(tree, "index", _index);
    _houseIndex = loadVariable(tree, "houseIndex", _houseIndex);
    if (hasVariable(tree, "interestRateType"))
        _interestRateType = loadVariable(tree, "interestRateType", _interestRateType);
    _nextInterestRateUpdate = loadVariable(tree, "nextInterestRateUpdate", _nextInterestRateUpdate);
    _cpfShare = loadVariable(tree, "useCpfPercent", _cpfShare);
    _interestRate = loadVariable(tree, "interestRate", _interestRate);
    _beginningPrincipal = loadVariable(tree, "beginningPrincipal", _beginningPrincipal);
    _currentPrincipal = loadVariable(tree, "currentPrincipal", _currentPrincipal);
    _loanPeriod = loadVariable(tree, "loanPeriod", _loanPeriod);
    _monthsPaid = loadVariable(tree, "monthsPaid", _monthsPaid);
    _cpfCentsLeft = loadVariable(tree, "cpfCentsLeft", _cpfCentsLeft);
    _cashCentsLeft = loadVariable(tree, "cashCentsLeft", _cashCentsLeft);
}
