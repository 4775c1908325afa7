/*
 * Carries one order from the queue to its settlement. Cash or shares are checked only now, as both
 * may have changed since the order was placed. A failed order changes nothing and returns its own
 * type; otherwise money and shares move together.
 */
#include "life/money/shares/Transaction.h"

#include "base/Money.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Income.h"
#include "life/money/shares/Stocks.h"
#include "life/save/Variables.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/IncomeTitle.h"

// The total already holds the charges, and is kept in whole dollars.
Transaction::Transaction(int type, double sharePrice, int noOfShares, double totalCost)
    : _type(type)
    , _sharePrice(wholeDollars(sharePrice))
    , _noOfShares(noOfShares)
    , _totalCost(wholeDollars(totalCost))
{
}

int Transaction::makeTransaction() const
{
    const std::string count = Utils::getNumberWithCommas(_noOfShares);
    if (_type == TYPE_BUY) {
        // A cost that takes exactly all the cash still goes through.
        if (_totalCost > life().account().cashSavings())
            return TYPE_BUY;
        life().account().addExpense(
            {today(), ExpenseTitle::getTitle(ExpenseTitle::BUY_SHARES, count), _totalCost}, Expense::FORCED);
        life().stocks().add(_noOfShares);
    } else if (_type == TYPE_SELL) {
        // Waiting orders don't reserve shares: of two orders to sell the same 1000, the second
        // fails here.
        if (_noOfShares > life().stocks().shares())
            return TYPE_SELL;
        life().account().addIncome(
            {today(), IncomeTitle::getTitle(IncomeTitle::SELL_SHARES, count), _totalCost, Income::TYPE_NON_TAXABLE});
        life().stocks().add(-_noOfShares);
    }
    // Any other type ends here too, with nothing moved.
    return DONE;
}

Tree Transaction::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "type", _type);
    saveVariable(tree, "sharePrice", _sharePrice);
    saveVariable(tree, "noOfShares", _noOfShares);
    saveVariable(tree, "totalCost", _totalCost);
    return tree;
}

void Transaction::load(const Tree& tree)
{
    _type = loadVariable(tree, "type", _type);
    _sharePrice = loadVariable(tree, "sharePrice", _sharePrice);
    _noOfShares = loadVariable(tree, "noOfShares", _noOfShares);
    _totalCost = loadVariable(tree, "totalCost", _totalCost);
}
