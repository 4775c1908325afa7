#pragma once
#include "life/money/shares/StockAlgorithm.h"

// The share index of ten real years, lived through again.
class SaHistoricalData10Years : public IStockAlgorithm {
public:
    double getPrice(int year, int month) override;
    bool isFinished(int year, int month) const override;
    Date getNextPreCrashDate() const override;
    Date getNextPostCrashDate() const override;

    void reset() override {}
    Tree save() const override;
    void load(const Tree&) override {}
};
