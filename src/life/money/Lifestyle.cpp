#include "life/money/Lifestyle.h"

#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/RecurringExpense.h"
#include "life/save/Variables.h"

Lifestyle::Lifestyle() = default;
Lifestyle::~Lifestyle() = default;

void Lifestyle::setExpense(const std::string& id, int amount, const std::optional<std::string>& title)
{
    const int year = today().year();
    if (RecurringExpense* expense = getExpense(id))
        expense->changeAmount(amount, year);
    else
        _expenses.push_back(std::make_shared<RecurringExpense>(id, amount, year, title));
}

RecurringExpense* Lifestyle::getExpense(const std::string& id) const
{
    for (const auto& expense : _expenses) {
        if (expense->id() == id)
            return expense.get();
    }
    return nullptr;
}

bool Lifestyle::removeExpense(const std::string& id)
{
    const auto found
        = std::find_if(_expenses.begin(), _expenses.end(), [&](const auto& expense) { return expense->id() == id; });
    if (found == _expenses.end())
        return false;
    _expenses.erase(found);
    return true;
}

void Lifestyle::endMonth()
{
    // Paying wakes up the screen, which may change the list.
    const auto expenses = _expenses;
    for (const auto& expense : expenses)
        expense->pay();
}

void Lifestyle::payOff(const std::string& id, int rest)
{
    if (RecurringExpense* installment = getExpense(id)) {
        installment->changeAmount(rest, today().year());
        installment->pay();
        removeExpense(id);
    }
}

void Lifestyle::inflate()
{
    for (const auto& expense : _expenses)
        expense->inflate();
}

int Lifestyle::getAllExpenses() const
{
    int total = 0;
    for (const auto& expense : _expenses)
        total += expense->getSpecialAmount();
    return total;
}

int Lifestyle::getCashflow() const
{
    return life().account().getSalaryAfterCPF() - getAllExpenses();
}

void Lifestyle::reset()
{
    _expenses.clear();
}

Tree Lifestyle::save() const
{
    return saveList(_expenses, [](const auto& expense) { return expense->save(); });
}

void Lifestyle::load(const Tree& tree)
{
    reset();
    loadList(tree, [this](const Tree& expense) {
        _expenses.push_back(std::make_shared<RecurringExpense>());
        _expenses.back()->load(expense);
    });
}
