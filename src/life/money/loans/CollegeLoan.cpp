/*
 * Runs the study loan from the day it is taken or changed to its last installment. setLoan works
 * out a level installment and enters it as a monthly expense; endOfMonth splits it into interest
 * and repayment, and checkCompletion closes the loan once nothing is owed. The lifestyle holds the
 * expense while the principal is kept here, so both have to change together.
 */
#include "life/money/loans/CollegeLoan.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"

namespace {

// An installment counts at the end of its month and is paid on the next morning.
// Is it the night between?
bool isInstallmentDue()
{
    // Whichever of the two events stands first in the schedule decides, so this counts on the
    // schedule being in order of time. With neither in it, nothing is due.
    for (const GameEventSchedule& entry : life().gameTimeline().schedule()) {
        if (entry.gameEventId() == CommonEvents::ID_MONTH_ENDED)
            return false;
        if (entry.gameEventId() == CommonEvents::ID_LIFESTYLE_EXPENSES)
            return true;
    }
    return false;
}

}

int CollegeLoan::getMonthlyRepayment(int principal, int months)
{
    return clampToInt(std::ceil(annuity(principal, months, MONTHLY_INTEREST)));
}

void CollegeLoan::setLoan(int principal, int months)
{
    // The old loan's installment is paid now, and the morning's is the first of the new.
    const bool isDue = isInstallmentDue();
    // This must come before the fields are overwritten, as it needs the old installment.
    if (isDue && isActive())
        life().lifestyle().payOff(RecurringExpense::ID_COLLEGE_LOAN_INSTALLMENT, _monthlyRepayment);
    _monthsLeft = months;
    _monthlyRepayment = getMonthlyRepayment(principal, months);
    _beginningPrincipal = principal;
    _currentPrincipal = principal;
    life().lifestyle().setExpense(RecurringExpense::ID_COLLEGE_LOAN_INSTALLMENT, _monthlyRepayment);
    // A new principal of 0 closes the loan at once, and the endOfMonth below then does nothing.
    checkCompletion();
    if (isDue)
        endOfMonth();
}

// The installment itself is one of the monthly expenses.
void CollegeLoan::endOfMonth()
{
    if (!isActive())
        return;
    --_monthsLeft;
    // Interest goes first and the rest lowers the principal: of an installment of 500 with 95
    // interest, 405 is paid back.
    const int interest = wholeDollars(_currentPrincipal * MONTHLY_INTEREST);
    _currentPrincipal -= _monthlyRepayment - interest;
    // The last installment is cut to what is still owed: if 500 takes the principal to -20, only
    // 480 is paid. This comes before checkCompletion, which removes the expense.
    if (_currentPrincipal <= 0)
        life().lifestyle().payOff(RecurringExpense::ID_COLLEGE_LOAN_INSTALLMENT, _monthlyRepayment + _currentPrincipal);
    checkCompletion();
}

void CollegeLoan::checkCompletion()
{
    if (_currentPrincipal > 0)
        return;
    // Without months left the loan is no longer active, so later month ends don't announce its
    // completion again.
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
