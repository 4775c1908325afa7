/*
 * Works out the terms of a college loan while the player is still choosing them. The setters hold
 * each value within its limits, and every figure is worked out anew from the amount, the repayment
 * and the months, so no result can go stale. Only sign() changes anything in the life: it books
 * the repayment and sets the loan.
 */
#include "life/money/loans/TuitionLoan.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/loans/Loans.h"
#include "life/words/FlowText.h"

namespace {

constexpr int DEFAULT_AMOUNT = 20000;
constexpr int DEFAULT_MONTHS = 5 * 12;
constexpr int MAX_MONTHS = 20 * 12; // from the first day of work on
constexpr int CALCULATOR_REPAYMENT = 1000;

int monthsSinceStart()
{
    // The months may differ by a negative number: from month 5 to month 2 of the next year is 12 +
    // 2 - 5 = 9.
    return (today().year() - life().GAME_START_YEAR()) * 12 + today().month() - life().GAME_START_MONTH();
}

}

TuitionLoan::TuitionLoan(Occasion occasion)
    : _occasion(occasion)
    , _amount(DEFAULT_AMOUNT)
    , _months(DEFAULT_MONTHS)
{
    if (occasion == CHANGE) {
        _amount = life().loans().collegeLoan().currentPrincipal();
        _months = life().loans().collegeLoan().monthsLeft();
    }
}

void TuitionLoan::setAmount(int amount)
{
    _amount = std::clamp(amount, 0, MAX_AMOUNT);
    // A smaller loan pulls the repayment down with it, or balance() would fall below zero.
    _repayment = std::min(_repayment, _amount);
}

int TuitionLoan::maxRepayment() const
{
    const int money = _occasion == CALCULATOR ? CALCULATOR_REPAYMENT : life().account().cashSavings();
    return std::clamp(money, 0, _amount);
}

void TuitionLoan::setRepayment(int repayment)
{
    _repayment = std::clamp(repayment, 0, maxRepayment());
}

int TuitionLoan::minMonths() const
{
    return _occasion == CHANGE ? 1 : 12;
}

int TuitionLoan::maxMonths() const
{
    // A running loan keeps its first deadline: 30 months into the game, 210 are left. At least 1
    // keeps the range valid for the clamp in setMonths().
    return _occasion == CHANGE ? std::max(1, MAX_MONTHS - monthsSinceStart()) : MAX_MONTHS;
}

void TuitionLoan::setMonths(int months)
{
    _months = std::clamp(months, minMonths(), maxMonths());
}

int TuitionLoan::installment() const
{
    return CollegeLoan::getMonthlyRepayment(balance(), _months);
}

int TuitionLoan::interest() const
{
    return installment() * _months - balance();
}

int TuitionLoan::interestAtFirst() const
{
    return wholeDollars(balance() * CollegeLoan::MONTHLY_INTEREST);
}

std::vector<int> TuitionLoan::interestByYear() const
{
    constexpr int YEAR = 12;
    // Rounded up, so that a year just begun has its entry: 13 months make 2.
    std::vector<int> years(std::size_t((_months + YEAR - 1) / YEAR));
    int owed = balance();
    for (int month = 0; month < _months; ++month) {
        const int interest = wholeDollars(owed * CollegeLoan::MONTHLY_INTEREST);
        years[std::size_t(month / YEAR)] += interest;
        // The installment stays the same throughout, so the last one may be more than what is
        // owed.
        owed = std::max(0, owed + interest - installment());
    }
    return years;
}

void TuitionLoan::sign() const
{
    if (_amount == 0)
        return;
    const char* title = _occasion == CHANGE ? FlowText::TUITION_FEE_ONE_TIME_REPAYMENT_TITLE
                                            : FlowText::TUITION_FEE_INITIAL_REPAYMENT_TITLE;
    life().account().addExpense({today(), FlowText::getText(title), _repayment}, Expense::FORCED);
    life().loans().collegeLoan().setLoan(balance(), _months);
}
