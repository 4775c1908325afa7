/*
 * Holds all that the player owes: one college loan, and lists of housing and car loans. Loans
 * enter the lists under a running index, by which they are later found and removed. endOfMonth
 * draws a new interest rate and then lets each active loan close its month, while the totals add
 * up the active loans for the debt check. Shared templates do the same work on both lists.
 */
#include "life/money/loans/Loans.h"

#include "base/Money.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/car/CarLoan.h"
#include "life/money/home/HousingLoan.h"
#include "life/person/Career.h"
#include "life/save/Variables.h"

namespace {

template <class List>
auto find(List& loans, int index)
{
    return std::find_if(loans.begin(), loans.end(), [=](const auto& loan) { return loan->index() == index; });
}

// An unknown index is ignored. The loan's own remove() must not change this list, because the
// erase after it still uses the same iterator.
template <class List>
void takeOff(List& loans, int index)
{
    const auto found = find(loans, index);
    if (found == loans.end())
        return;
    (*found)->remove();
    loans.erase(found);
}

// A loan that is paid back leaves the list: walk a copy.
template <class List>
void endMonthOf(const List loans)
{
    // The copied pointers also keep a loan alive until its own endOfMonth has returned, even if
    // the list has dropped it by then.
    for (const auto& loan : loans) {
        if (loan->isActive())
            loan->endOfMonth();
    }
}

template <class List>
void loadLoans(const Tree& tree, const std::string& key, List& loans)
{
    // Without the key the list stays as it is; with it, the saved loans replace the old ones.
    if (!hasVariable(tree, key))
        return;
    loans.clear();
    loadList(tree.at(key), [&](const Tree& saved) {
        // The element type comes from the list itself, so each kind of loan needs a constructor
        // without arguments, and its load fills in the rest.
        loans.push_back(std::make_shared<typename List::value_type::element_type>());
        loans.back()->load(saved);
    });
}

}

Loans::Loans() = default;
Loans::~Loans() = default;

// 3, 4 or 5 percent, each as likely.
void Loans::updateSiborRate()
{
    // The draw is cut down to a whole percent: 0.0437 becomes 4.37, then 4, then 0.04.
    _siborRate = std::trunc(Utils::getRandomNumber(SIBOR_MIN, SIBOR_MAX) * 100) / 100;
}

bool Loans::hasLoans() const
{
    // Housing and car loans count here as long as they are listed, active or not, unlike in the
    // two totals below.
    return _collegeLoan.isActive() || !_housingLoans.empty() || !_carLoans.empty();
}

int Loans::getTotalLoansAmount() const
{
    int total = _collegeLoan.isActive() ? _collegeLoan.currentPrincipal() : 0;
    for (const auto& loan : _housingLoans)
        total += loan->isActive() ? loan->currentPrincipal() : 0;
    for (const auto& loan : _carLoans)
        total += loan->isActive() ? loan->loanAmount() : 0;
    return total;
}

int Loans::getMonthlyLoansRepayment() const
{
    int total = _collegeLoan.isActive() ? _collegeLoan.monthlyRepayment() : 0;
    for (const auto& loan : _housingLoans)
        total += loan->isActive() ? loan->getCashInstallment() : 0;
    for (const auto& loan : _carLoans)
        total += loan->isActive() ? loan->installment() : 0;
    return total;
}

bool Loans::willDebtServicingRatioExceed(int newRepayment) const
{
    // All installments together may take up to 60 percent of the salary. On 5000 the limit is
    // 3000: with 2000 already running, a new 1000 still fits and 1001 is too much.
    const int limit = wholeDollars(life().career().salary() * 0.6);
    return getMonthlyLoansRepayment() + newRepayment > limit;
}

HousingLoan& Loans::addHousingLoan(
    int houseIndex, int principal, int months, const std::string& interestRateType, double cpfShare)
{
    // The index goes up with each loan and isn't given back on removal, so an old index can't come
    // to mean a newer loan.
    _housingLoans.push_back(std::make_shared<HousingLoan>(
        _nextHousingLoanIndex++, houseIndex, principal, months, interestRateType, cpfShare));
    // The reference stays good when the list grows, as the list holds pointers, but not once the
    // loan is removed and nobody else holds it.
    return *_housingLoans.back();
}

// Null when no loan has this index, so callers have to check.
HousingLoan* Loans::getHousingLoan(int index) const
{
    const auto found = find(_housingLoans, index);
    return found != _housingLoans.end() ? found->get() : nullptr;
}

void Loans::removeHousingLoan(int index)
{
    takeOff(_housingLoans, index);
}

CarLoan& Loans::addCarLoan(int carIndex, int principal, int months)
{
    _carLoans.push_back(std::make_shared<CarLoan>(_nextCarLoanIndex++, carIndex, principal, months));
    return *_carLoans.back();
}

CarLoan* Loans::getCarLoan(int index) const
{
    const auto found = find(_carLoans, index);
    return found != _carLoans.end() ? found->get() : nullptr;
}

void Loans::removeCarLoan(int index)
{
    takeOff(_carLoans, index);
}

void Loans::endOfMonth()
{
    // The rate is drawn first, so that it is already the new one while the loans close their
    // month.
    updateSiborRate();
    _collegeLoan.endOfMonth();
    endMonthOf(_housingLoans);
    endMonthOf(_carLoans);
}

// The lists are simply emptied, without the remove() that a single loan gets when it is taken off.
// The indexes start again at 0, which is fine only because no loan is left.
void Loans::reset()
{
    _siborRate = SIBOR_START;
    _nextHousingLoanIndex = 0;
    _nextCarLoanIndex = 0;
    _collegeLoan.reset();
    _housingLoans.clear();
    _carLoans.clear();
}

Tree Loans::save() const
{
    const auto saveLoan = [](const auto& loan) { return loan->save(); };
    Tree tree = Tree::object();
    saveVariable(tree, "siborRate", _siborRate);
    saveVariable(tree, "nextHousingLoanIndex", _nextHousingLoanIndex);
    saveVariable(tree, "nextCarLoanIndex", _nextCarLoanIndex);
    tree["collegeLoan"] = _collegeLoan.save();
    tree["carLoans"] = saveList(_carLoans, saveLoan);
    tree["housingLoans"] = saveList(_housingLoans, saveLoan);
    return tree;
}

void Loans::load(const Tree& tree)
{
    // At a rate of 0 a home would cost no interest.
    _siborRate = hasVariable(tree, "siborRate") ? loadVariable(tree, "siborRate", _siborRate) : SIBOR_START;
    // The counters are restored along with the loans; starting again from 0 would give a new loan
    // the index of a loaded one.
    _nextHousingLoanIndex = loadVariable(tree, "nextHousingLoanIndex", _nextHousingLoanIndex);
    _nextCarLoanIndex = loadVariable(tree, "nextCarLoanIndex", _nextCarLoanIndex);
    // A tree without a college loan leaves the present one untouched.
    if (hasVariable(tree, "collegeLoan"))
        _collegeLoan.load(tree.at("collegeLoan"));
    loadLoans(tree, "housingLoans", _housingLoans);
    loadLoans(tree, "carLoans", _carLoans);
}
