#include "life/money/CollegeLoan.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "life/words/ExpenseTitle.h"

int CollegeLoan::getMonthlyRepayment(int principal, int months)
{
    return clampToInt(std::ceil(annuity(principal, months, MONTHLY_INTEREST)));
}

void CollegeLoan::setLoan(int principal, int months)
{
    _monthsLeft = months;
    _monthlyRepayment = getMonthlyRepayment(principal, months);
    _beginningPrincipal = principal;
    _currentPrincipal = principal;
    life().lifestyle().setExpense(RecurringExpense::ID_COLLEGE_LOAN_INSTALLMENT, _monthlyRepayment);
    checkCompletion();
}

// The installment itself is one of the monthly expenses.
void CollegeLoan::endOfMonth()
{
    if (!isActive())
        return;
    --_monthsLeft;
    const int interest = wholeDollars(_currentPrincipal * MONTHLY_INTEREST);
    _currentPrincipal -= _monthlyRepayment - interest;
    if (_currentPrincipal <= 0) {
        const int rest = _monthlyRepayment + _currentPrincipal;
        life().account().addExpense(
            {today(), ExpenseTitle::getTitle(ExpenseTitle::TUITION_FEE_LOAN_INSTALLMENT), rest}, Expense::FORCED);
    }
    checkCompletion();
}

void CollegeLoan::checkCompletion()
{
    if (_currentPrincipal > 0)
        return;
    _monthsLeft = 0;
    life().lifestyle().removeExpense(RecurringExpense::ID_COLLEGE_LOAN_INSTALLMENT);
    life().gameTimeline().addGameEventToday(CommonEvents::ID_COMPLETE_TUITION_LOAN);
}

void CollegeLoan::reset()
{
    *this = {};
}

Tree CollegeLoan::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "monthsLeft", _monthsLeft);
    saveVariable(tree, "monthlyRepayment", _monthlyRepayment);
    saveVariable(tree, "beginningPrincipal", _beginningPrincipal);
    saveVariable(tree, "currentPrincipal", _currentPrincipal);
    return tree;
}

void CollegeLoan::load(const Tree& tree)
{
    _monthsLeft = loadVariable(tree, "monthsLeft", _monthsLeft);
    _monthlyRepayment = loadVariable(tree, "monthlyRepayment", _monthlyRepayment);
    _beginningPrincipal = loadVariable(tree, "beginningPrincipal", _beginningPrincipal);
    _currentPrincipal = loadVariable(tree, "currentPrincipal", _currentPrincipal);
}
