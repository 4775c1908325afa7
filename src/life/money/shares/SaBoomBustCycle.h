#pragma once
#include "life/money/shares/StockAlgorithm.h"

// Years of rising prices, a crash, a recovery; then it begins again from there.
class SaBoomBustCycle : public IStockAlgorithm {
public:
    double getPrice(int year, int month) override;
    Date getNextPreCrashDate() const override;
    Date getNextPostCrashDate() const override;
    void startNewCycle(double startPrice, const Date& startDate) override;

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    int monthOfCycle(int year, int month) const;
    Date dateInCycle(int month) const;

    double _startPrice = 0;
    double _prevPrice = 0;
    int _cycleId = 0;
    Date _startDate; // only its month counts
};
