/*
 * Stores and restores a tax record as three named values. save() and load() must use the same
 * keys, or a value written by one would not be found by the other.
 */
#include "life/money/tax/IncomeTaxRecord.h"

#include "life/save/Variables.h"

IncomeTaxRecord::IncomeTaxRecord(const Date& date, std::string type, int amount)
    : _date(date)
    , _type(std::move(type))
    , _amount(amount)
{
}

Tree IncomeTaxRecord::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "date", _date);
    saveVariable(tree, "type", _type);
    saveVariable(tree, "amount", _amount);
    return tree;
}

void IncomeTaxRecord::load(const Tree& tree)
{
    _date = loadVariable(tree, "date", _date);
    _type = loadVariable(tree, "type", _type);
    _amount = loadVariable(tree, "amount", _amount);
}
