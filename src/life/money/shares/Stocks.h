#pragma once
#include "base/Date.h"
#include "life/money/shares/StockGraphHistory.h"
#include "life/money/shares/Transaction.h"

#include <deque>
#include <memory>
#include <string>

class IStockAlgorithm;

// The player's shares, and what a share costs today.
class Stocks : public ILoadable {
public:
    Stocks();
    ~Stocks() override;

    double getStocksPrice(); // drawn once a day, not on weekends
    double sharePrice() const { return _sharePrice; } // as last asked for
    double getStocksValue();
    int getTotalValue();

    int shares() const { return _shares; }
    void add(int count) { _shares += count; } // a sale adds a negative count

    void queueTransaction(const Transaction& transaction);
    // Settles the oldest order: Transaction::DONE, or the type of one that failed.
    int processNextTransaction();

    void addPrecrashEvent();
    void addPostcrashEvent();

    bool isTutorialShown() const { return _isTutorialShown; }
    void setIsTutorialShown(bool isShown) { _isTutorialShown = isShown; }
    bool isFirstTimeBuy() const { return _isFirstTimeBuy; }
    void setIsFirstTimeBuy(bool isFirst) { _isFirstTimeBuy = isFirst; }
    bool isFirstTimeSell() const { return _isFirstTimeSell; }
    void setIsFirstTimeSell(bool isFirst) { _isFirstTimeSell = isFirst; }

    StockGraphHistory& stockGraphHistory() { return _stockGraphHistory; }

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    std::deque<Transaction> _queuedTransactions;
    int _shares = 0;
    double _sharePrice = 3;
    Date _lastRefreshDate;
    bool _isTutorialShown = false;
    bool _isFirstTimeBuy = true;
    bool _isFirstTimeSell = true;
    std::string _stockAlgorithmId;
    std::unique_ptr<IStockAlgorithm> _stockAlgorithm;
    StockGraphHistory _stockGraphHistory;
};
