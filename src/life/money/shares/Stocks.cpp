/*
 * Holds the player's shares, the orders that wait for settlement, and the share price. The price
 * is drawn on demand: the first getStocksPrice() of a day asks the algorithm, and later calls get
 * the stored result. Orders leave the queue one at a time, oldest first. There is no algorithm
 * until reset() or load() has run, so one of them must come before any price, crash event or save.
 */
#include "life/money/shares/Stocks.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/shares/StockAlgorithm.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"

// Both are defined here because the header only declares IStockAlgorithm, and a unique_ptr needs
// the whole type to delete it.
Stocks::Stocks() = default;
Stocks::~Stocks() = default;

double Stocks::getStocksPrice()
{
    // A second draw on the same day could give another price, or even begin a new cycle.
    if (_lastRefreshDate >= today())
        return _sharePrice;

    // A Date counts months from 0, the algorithms from 1.
    const int month = today().month() + 1;
    if (_stockAlgorithm->isFinished(today().year(), month)) {
        _stockAlgorithmId = StockAlgorithm::ID_BOOM_BUST_CYCLE;
        // The new algorithm must be stored before its cycle starts, because the cycle calls back
        // for its crash events and these ask the stored algorithm. It takes over the current
        // price, so the chart doesn't jump.
        _stockAlgorithm = StockAlgorithm::getAlgorithm(_stockAlgorithmId);
        _stockAlgorithm->startNewCycle(_sharePrice, today());
    }
    // Weekends are marked as done too; they keep the price of the last market day.
    _lastRefreshDate = today();
    if (!today().isWeekend())
        _sharePrice = _stockAlgorithm->getPrice(today().year(), month);
    return _sharePrice;
}

double Stocks::getStocksValue()
{
    return _shares * getStocksPrice();
}

int Stocks::getTotalValue()
{
    return std::min(wholeDollars(getStocksValue()), A_BILLION);
}

void Stocks::queueTransaction(const Transaction& transaction)
{
    _queuedTransactions.push_back(transaction);
}

int Stocks::processNextTransaction()
{
    if (_queuedTransactions.empty())
        return Transaction::DONE;
    // A copy, since pop_front() destroys the original. The order is gone from the queue even if it
    // then fails, so it isn't tried again.
    const Transaction oldest = _queuedTransactions.front();
    _queuedTransactions.pop_front();
    return oldest.makeTransaction();
}

void Stocks::addPrecrashEvent()
{
    life().gameTimeline().addGameEvent(_stockAlgorithm->getNextPreCrashDate(), CommonEvents::ID_INVESTMENT_PRECRASH);
}

void Stocks::addPostcrashEvent()
{
    life().gameTimeline().addGameEvent(_stockAlgorithm->getNextPostCrashDate(), CommonEvents::ID_INVESTMENT_POSTCRASH);
}

void Stocks::reset()
{
    _queuedTransactions.clear();
    _shares = 0;
    _sharePrice = 3;
    _isTutorialShown = false;
    _isFirstTimeBuy = true;
    _isFirstTimeSell = true;
    _stockAlgorithmId = StockAlgorithm::ID_BOOM_BUST_CYCLE;
    // Stored before its reset, which comes back to this object for the crash events.
    _stockAlgorithm = StockAlgorithm::getAlgorithm(_stockAlgorithmId);
    _stockAlgorithm->reset(); // asks for the events of its first crash
    _stockGraphHistory.reset();
    _lastRefreshDate = {};
}

Tree Stocks::save() const
{
    Tree tree = Tree::object();
    tree["queuedTransactions"] = saveList(_queuedTransactions, [](const Transaction& order) { return order.save(); });
    saveVariable(tree, "shares", _shares);
    saveVariable(tree, "sharePrice", _sharePrice);
    saveVariable(tree, "isTutorialShown", _isTutorialShown);
    saveVariable(tree, "isFirstTimeBuy", _isFirstTimeBuy);
    saveVariable(tree, "isFirstTimeSell", _isFirstTimeSell);
    if (!_stockAlgorithmId.empty())
        saveVariable(tree, "stockAlgorithmId", _stockAlgorithmId);
    tree["stockGraphHistory"] = _stockGraphHistory.save();
    tree["stockAlgorithm"] = _stockAlgorithm->save();
    return tree;
}

void Stocks::load(const Tree& tree)
{
    if (hasVariable(tree, "queuedTransactions")) {
        _queuedTransactions.clear();
        // Each order is made empty in the queue and then loaded in place, which keeps the saved
        // order of settlement.
        loadList(
            tree.at("queuedTransactions"), [&](const Tree& saved) { _queuedTransactions.emplace_back().load(saved); });
    }
    _shares = loadVariable(tree, "shares", _shares);
    _sharePrice = loadVariable(tree, "sharePrice", _sharePrice);
    _isTutorialShown = loadVariable(tree, "isTutorialShown", _isTutorialShown);
    _isFirstTimeBuy = loadVariable(tree, "isFirstTimeBuy", _isFirstTimeBuy);
    _isFirstTimeSell = loadVariable(tree, "isFirstTimeSell", _isFirstTimeSell);
    _stockAlgorithmId = loadVariable(tree, "stockAlgorithmId", _stockAlgorithmId);
    _stockAlgorithm = StockAlgorithm::getAlgorithm(_stockAlgorithmId);
    // The saved price must be loaded by now: without a saved state, the algorithm starts a new
    // cycle from it.
    if (hasVariable(tree, "stockAlgorithm"))
        _stockAlgorithm->load(tree.at("stockAlgorithm"));
    else
        _stockAlgorithm->startNewCycle(_sharePrice, today());
    if (hasVariable(tree, "stockGraphHistory"))
        _stockGraphHistory.load(tree.at("stockGraphHistory"));
}
