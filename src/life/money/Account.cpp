#include "life/money/Account.h"

#include "base/Money.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Cpf.h"
#include "life/money/Expense.h"
#include "life/money/History.h"
#include "life/money/Income.h"
#include "life/money/Lifestyle.h"
#include "life/money/loans/Loans.h"
#include "life/money/tax/IncomeTax.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/words/IncomeTitle.h"

Date Account::START_CHECKING_CASHFLOW_DATE()
{
    return life().GAME_START_DATE_OBJECT().plusMonths(4);
}

void Account::addIncome(const Income& income)
{
    const int amount = income.amount();
    if (amount == 0)
        return;

    if (income.type() == Income::TYPE_SALARY) {
        creditSalary(amount);
    } else {
        // With luck at the market a fortune could outgrow what can be counted.
        _cash = std::min(sum(_cash, amount), std::max(_cash, A_BILLION - _savings));
        life().history().addRecord(HistoryRecord::createRecord(income.date(), income.title(), amount));
        const std::string taxLine = Income::getIncomeTaxType(income.type());
        if (taxLine != IncomeTax::INCOME_NON_TAXABLE)
            life().incomeTax().addRecord({income.date(), taxLine, amount});
    }
    // Savings that a bill has overdrawn are filled up before anything is cash.
    const int owed = std::clamp(-_savings, 0, std::max(_cash, 0));
    _cash -= owed;
    _savings += owed;
    _episodeIncome = sum(_episodeIncome, amount);
    cashUpdatedSignal.dispatch(_cash);
}

void Account::creditSalary(int salary)
{
    const int age = life().player().age();
    _cpfOA += Cpf::getShare(salary, Cpf::getOrdinaryAccountContributionPercent(age));
    _cpfSA += Cpf::getShare(salary, Cpf::getSpecialAccountContributionPercent(age));
    _cpfMA += Cpf::getShare(salary, Cpf::getMedisaveAccountContributionPercent(age));

    const int takeHome = Cpf::getSalaryAfterCpf(salary, age);
    _cash += takeHome - _regularSavings;
    _savings += _regularSavings;
    life().history().addRecord(
        HistoryRecord::createRecord(today(), IncomeTitle::getTitle(IncomeTitle::SALARY), takeHome));

    life().incomeTax().addRecord({today(), IncomeTax::EMPLOYMENT_INCOME_SALARY, salary});
    life().incomeTax().addRecord({today(), IncomeTax::RELIEF_CPF_RELIEF, salary - takeHome});
}

bool Account::addExpense(const Expense& expense, bool force)
{
    const int amount = expense.amount();
    if (amount == 0)
        return true;
    if (!force && cashSavings() < amount)
        return false;

    const int savingsBefore = _savings;
    if (_cash >= amount) {
        _cash -= amount;
    } else {
        const int fromCash = std::max(_cash, 0);
        _cash -= fromCash;
        _savings -= amount - fromCash;
    }
    int usedSavings = savingsBefore - _savings;

    // Nobody goes broke in their first month: the parents pay, and say so later.
    if (_savings < 0 && life().gameTimeline().isFirstMonth()) {
        _overspent -= _savings;
        _savings = 0;
        usedSavings = savingsBefore;
    }

    life().history().addRecord(HistoryRecord::createExpenseRecord(expense));
    _episodeExpense = sum(_episodeExpense, amount);
    cashUpdatedSignal.dispatch(_cash);
    if (usedSavings > 0) {
        usedSavingsSignal.dispatch(usedSavings);
        _isUsedSavingsWarningShown = true;
    }
    return true;
}

void Account::depositSavings(int amount)
{
    if (amount < 0 || amount > _cash)
        return;
    _cash -= amount;
    _savings += amount;
    cashUpdatedSignal.dispatch(_cash);
}

void Account::withdrawSavings(int amount)
{
    if (amount < 0 || amount > _savings)
        return;
    _savings -= amount;
    _cash += amount;
    cashUpdatedSignal.dispatch(_cash);
}

void Account::initSavings(int amount)
{
    _savings = amount;
}

int Account::useCpfOa(int amount)
{
    const int used = std::min(amount, _cpfOA);
    _cpfOA -= used;
    if (used < amount && !_isNotEnoughCpfWarningShown) {
        _isNotEnoughCpfWarningShown = true;
        notEnoughCpfWarningSignal.dispatch();
    }
    return amount - used;
}

int Account::useCpfMa(int amount)
{
    const int used = std::min(amount, _cpfMA);
    _cpfMA -= used;
    return amount - used;
}

int Account::getSalaryAfterCPF() const
{
    const Career& career = life().career();
    return career.isWorking() ? Cpf::getSalaryAfterCpf(career.salary(), life().player().age()) : 0;
}

bool Account::hasEnoughReserve(int months) const
{
    // Installments stand among the lifestyle's expenses as well: a reserve that
    // covers them twice is the one that the game asks for.
    const int outgoings = life().lifestyle().getAllExpenses() + life().loans().getMonthlyLoansRepayment();
    return cashSavings() >= outgoings * months;
}

bool Account::hasTimeToRecover() const
{
    const Lifestyle& lifestyle = life().lifestyle();
    // On the last day of a month the pay has come, and the bills come on the next morning.
    const bool isPayday = today() == Utils::getLastDayOfMonth(today().year(), today().month());
    if (cashSavings() < (isPayday ? lifestyle.getAllExpenses() : 0))
        return false;
    const bool isBeginner = today() <= START_CHECKING_CASHFLOW_DATE();
    return isBeginner || hasEnoughReserve() || lifestyle.getCashflow() >= 0;
}

void Account::checkCashflow()
{
    if (today() <= START_CHECKING_CASHFLOW_DATE())
        return;
    if (!_is6MonthsWarningShown && !hasEnoughReserve()) {
        _is6MonthsWarningShown = true;
        cashflowWarningSignal.dispatch(CASHFLOW_WARNING_TYPE_6_MONTHS);
    }
    if (!_isNegativeCashflowWarningShown && life().lifestyle().getCashflow() < 0) {
        _isNegativeCashflowWarningShown = true;
        cashflowWarningSignal.dispatch(CASHFLOW_WARNING_TYPE_NEGATIVE);
    }
}

void Account::checkForBankruptcy()
{
    if (cashSavings() >= 0)
        return;
    Outside::instance().countEvent("fail_game", 0);
    bankruptSignal.dispatch();
}

void Account::compoundCpfInterest()
{
    Cpf::compoundInterest(*this);
}

void Account::endYear()
{
    const int year = today().year() - 1;
    const auto [income, expense] = life().history().getTotalIncomeExpenseForYear(year);
    _yearlyIncome.push_back(income);
    _yearlyExpense.push_back(expense);
}

void Account::endEpisode()
{
    _episodeIncome = 0;
    _episodeExpense = 0;
}

void Account::reset()
{
    load(Tree::object());
    _cash = 100;
}

Tree Account::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "cash", _cash);
    saveVariable(tree, "savings", _savings);
    saveVariable(tree, "cpfOA", _cpfOA);
    saveVariable(tree, "cpfSA", _cpfSA);
    saveVariable(tree, "cpfMA", _cpfMA);
    saveVariable(tree, "overspent", _overspent);
    saveVariable(tree, "regularSavings", _regularSavings);
    saveVariable(tree, "episodeIncome", _episodeIncome);
    saveVariable(tree, "episodeExpense", _episodeExpense);
    saveVariable(tree, "yearlyIncome", _yearlyIncome);
    saveVariable(tree, "yearlyExpense", _yearlyExpense);
    saveVariable(tree, "isUsedSavingsWarningShown", _isUsedSavingsWarningShown);
    saveVariable(tree, "is6MonthsWarningShown", _is6MonthsWarningShown);
    saveVariable(tree, "isNegativeCashflowWarningShown", _isNegativeCashflowWarningShown);
    saveVariable(tree, "isNotEnoughCpfWarningShown", _isNotEnoughCpfWarningShown);
    return tree;
}

void Account::load(const Tree& tree)
{
    _cash = loadVariable(tree, "cash", _cash);
    _savings = loadVariable(tree, "savings", _savings);
    _cpfOA = loadVariable(tree, "cpfOA", _cpfOA);
    _cpfSA = loadVariable(tree, "cpfSA", _cpfSA);
    _cpfMA = loadVariable(tree, "cpfMA", _cpfMA);
    _overspent = loadVariable(tree, "overspent", _overspent);
    _regularSavings = loadVariable(tree, "regularSavings", _regularSavings);
    _episodeIncome = loadVariable(tree, "episodeIncome", _episodeIncome);
    _episodeExpense = loadVariable(tree, "episodeExpense", _episodeExpense);
    _yearlyIncome = loadVariable(tree, "yearlyIncome", _yearlyIncome);
    _yearlyExpense = loadVariable(tree, "yearlyExpense", _yearlyExpense);
    _isUsedSavingsWarningShown = loadVariable(tree, "isUsedSavingsWarningShown", _isUsedSavingsWarningShown);
    _is6MonthsWarningShown = loadVariable(tree, "is6MonthsWarningShown", _is6MonthsWarningShown);
    _isNegativeCashflowWarningShown
        = loadVariable(tree, "isNegativeCashflowWarningShown", _isNegativeCashflowWarningShown);
    _isNotEnoughCpfWarningShown = loadVariable(tree, "isNotEnoughCpfWarningShown", _isNotEnoughCpfWarningShown);
}
