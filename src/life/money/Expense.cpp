#include "life/money/Expense.h"

#include "base/Money.h"

Expense::Expense(const Date& date, std::string title, int amount, std::string category)
    : _date(date)
    , _title(std::move(title))
    , _amount(amount)
    , _category(std::move(category))
{
}

void Expense::applyDiscount(int percent)
{
    _amount -= roundHalfUp(_amount / 100.0 * percent);
}
