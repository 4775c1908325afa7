#pragma once
#include "life/ILoadable.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

class RecurringExpense;

// How the player lives, in dollars: everything that has to be paid every month.
class Lifestyle : public ILoadable {
public:
    Lifestyle();
    ~Lifestyle() override;

    // Adds the expense, or changes its amount; the title counts only when it is new.
    void setExpense(const std::string& id, int amount, const std::optional<std::string>& title = {});
    RecurringExpense* getExpense(const std::string& id) const; // none when there is no such
    bool removeExpense(const std::string& id);
    const std::vector<std::shared_ptr<RecurringExpense>>& recurringExpenses() const { return _expenses; }

    void endMonth(); // pays them all
    void payOff(const std::string& id, int rest); // the last installment of a debt
    void inflate();

    int getAllExpenses() const;
    int getCashflow() const; // what is left of a month's pay

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    std::vector<std::shared_ptr<RecurringExpense>> _expenses;
};
