#pragma once
#include "life/ILoadable.h"

// Shares that were ordered; a few days later they are paid for.
class Transaction : public ILoadable {
public:
    static constexpr int TYPE_BUY = 0;
    static constexpr int TYPE_SELL = 1;
    static constexpr int DONE = -1;

    Transaction() = default; // to be loaded
    Transaction(int type, double sharePrice, int noOfShares, double totalCost);

    int makeTransaction() const; // DONE, or its type when money or shares are missing

    void reset() override {}
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    int _type = 0;
    int _sharePrice = 0;
    int _noOfShares = 0;
    int _totalCost = 0; // with the broker's charges
};
