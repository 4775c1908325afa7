#include "life/money/HistoryRecord.h"

#include "base/Utils.h"
#include "life/money/Expense.h"
#include "life/save/Variables.h"

HistoryRecord HistoryRecord::createExpenseRecord(const Expense& expense)
{
    return createRecord(expense.date(), expense.title(), -expense.amount());
}

HistoryRecord HistoryRecord::createRecord(const Date& date, const std::string& title, int amount)
{
    HistoryRecord record;
    record._date = date;
    record._title = title;
    record._amount = amount;
    return record;
}

std::string HistoryRecord::dateString() const
{
    return Utils::getIntStringWithLeadingZero(_date.day(), 2) + ' ' + Utils::getMonthAndYear(_date);
}

Tree HistoryRecord::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "date", _date);
    saveVariable(tree, "title", _title);
    saveVariable(tree, "amount", _amount);
    return tree;
}

void HistoryRecord::load(const Tree& tree)
{
    _date = loadVariable(tree, "date", _date);
    _title = loadVariable(tree, "title", _title);
    _amount = loadVariable(tree, "amount", _amount);
}
