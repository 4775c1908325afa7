#include "life/money/History.h"

#include "base/Money.h"
#include "life/save/Variables.h"

HistoryMonth::HistoryMonth(const Date& date)
    : _date(date.year(), date.month(), 1)
{
}

void HistoryMonth::addRecord(const HistoryRecord& record)
{
    const int amount = record.amount();
    _total = sum(_total, amount);
    if (amount > 0)
        _totalIncome = sum(_totalIncome, amount);
    else
        _totalExpense = sum(_totalExpense, -amount);
    _records.push_back(record);
}

void HistoryMonth::reset()
{
    *this = HistoryMonth(_date);
}

Tree HistoryMonth::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "date", _date);
    saveVariable(tree, "total", _total);
    saveVariable(tree, "totalIncome", _totalIncome);
    saveVariable(tree, "totalExpense", _totalExpense);
    tree["records"] = saveList(_records, [](const HistoryRecord& record) { return record.save(); });
    return tree;
}

void HistoryMonth::load(const Tree& tree)
{
    _date = loadVariable(tree, "date", _date);
    _total = loadVariable(tree, "total", _total);
    _totalIncome = loadVariable(tree, "totalIncome", _totalIncome);
    _totalExpense = loadVariable(tree, "totalExpense", _totalExpense);
    _records.clear();
    loadList(branch(tree, "records"), [this](const Tree& record) { _records.emplace_back().load(record); });
}

void History::addRecord(const HistoryRecord& record)
{
    const int month = record.date().month(), year = record.date().year();
    const auto found = std::find_if(_months.begin(), _months.end(),
        [&](const HistoryMonth& other) { return other.date().month() == month && other.date().year() == year; });
    (found != _months.end() ? *found : _months.emplace_back(record.date())).addRecord(record);
}

const HistoryMonth* History::getRecords(int month, int year) const
{
    for (const HistoryMonth& other : _months) {
        if (other.date().month() == month && other.date().year() == year)
            return &other;
    }
    return nullptr;
}

std::pair<int, int> History::getTotalIncomeExpenseForYear(int year) const
{
    std::pair<int, int> total;
    for (const HistoryMonth& month : _months) {
        if (month.date().year() == year) {
            total.first = sum(total.first, month.totalIncome());
            total.second = sum(total.second, month.totalExpense());
        }
    }
    return total;
}

void History::reset()
{
    _months.clear();
}

Tree History::save() const
{
    return saveList(_months, [](const HistoryMonth& month) { return month.save(); });
}

void History::load(const Tree& tree)
{
    reset();
    loadList(tree, [this](const Tree& month) { _months.emplace_back().load(month); });
}
