#pragma once
#include "base/Date.h"
#include "base/Signal.h"
#include "life/ILoadable.h"

#include <vector>

class Expense;
class Income;

// The player's money: cash, savings and the three CPF accounts. All that is
// earned and paid in a life goes through here, and leaves a line in the history.
class Account : public ILoadable {
public:
    static constexpr int CASHFLOW_WARNING_TYPE_6_MONTHS = 0;
    static constexpr int CASHFLOW_WARNING_TYPE_2_MONTHS = 1;
    static constexpr int CASHFLOW_WARNING_TYPE_NEGATIVE = 2;

    // Nobody is warned while they are still finding their feet.
    static Date START_CHECKING_CASHFLOW_DATE();

    void addIncome(const Income& income);
    // From cash first, then from savings. What is not forced is refused when
    // both together don't cover it; what is forced may end in debt.
    bool addExpense(const Expense& expense, bool force = false);

    // All that a cash machine does: between cash and savings, up to what is there.
    void depositSavings(int amount);
    void withdrawSavings(int amount);
    void initSavings(int amount);

    // Both return what the account could not cover.
    int useCpfOa(int amount);
    int useCpfMa(int amount);

    int getSalaryAfterCPF() const;
    bool hasEnoughReserve(int months = 6) const;
    bool hasTimeToRecover() const; // whoever comes back to this day can still live otherwise

    void checkCashflow();
    void checkForBankruptcy();

    void compoundCpfInterest();
    void endYear();
    void endEpisode();

    int cash() const { return _cash; }
    int savings() const { return _savings; }
    int cashSavings() const { return _cash + _savings; }
    int cashSavingsCpfOA() const { return cashSavings() + _cpfOA; }
    int cpf() const { return _cpfOA + _cpfSA + _cpfMA; }
    int cpfOA() const { return _cpfOA; }
    int cpfSA() const { return _cpfSA; }
    int cpfMA() const { return _cpfMA; }
    void setCpfOA(int amount) { _cpfOA = amount; }
    void setCpfSA(int amount) { _cpfSA = amount; }

    // What the parents paid in the first month, until they have told the player.
    int overspent() const { return _overspent; }
    void nullifyOverspent() { _overspent = 0; }

    // Moved into savings from every salary.
    int regularSavings() const { return _regularSavings; }
    void setRegularSavings(int amount) { _regularSavings = amount; }

    int episodeIncome() const { return _episodeIncome; }
    int episodeExpense() const { return _episodeExpense; }
    const std::vector<int>& yearlyIncome() const { return _yearlyIncome; }
    const std::vector<int>& yearlyExpense() const { return _yearlyExpense; }
    bool isUsedSavingsWarningShown() const { return _isUsedSavingsWarningShown; }

    Signal<int /*cash*/> cashUpdatedSignal;
    // Comes before isUsedSavingsWarningShown is set: the first time is special.
    Signal<int /*amount*/> usedSavingsSignal;
    Signal<int /*type*/> cashflowWarningSignal;
    Signal<> notEnoughCpfWarningSignal;
    Signal<> bankruptSignal;

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    void creditSalary(int salary);

    int _cash = 0;
    int _savings = 0;
    int _cpfOA = 0;
    int _cpfSA = 0;
    int _cpfMA = 0;
    int _overspent = 0;
    int _regularSavings = 0;
    int _episodeIncome = 0;
    int _episodeExpense = 0;
    std::vector<int> _yearlyIncome;
    std::vector<int> _yearlyExpense;
    bool _isUsedSavingsWarningShown = false;
    bool _is6MonthsWarningShown = false;
    bool _isNegativeCashflowWarningShown = false;
    bool _isNotEnoughCpfWarningShown = false;
};
