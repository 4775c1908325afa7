#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"

#include <memory>
#include <string>

// What makes the share price of a month.
class IStockAlgorithm : public ILoadable {
public:
    // Month from 1. Every call draws anew.
    virtual double getPrice(int year, int month) = 0;
    virtual bool isFinished(int /*year*/, int /*month*/) const { return false; }

    // When somebody has a word about the boom, and about the crash.
    virtual Date getNextPreCrashDate() const = 0;
    virtual Date getNextPostCrashDate() const = 0;

    virtual void startNewCycle(double /*startPrice*/, const Date& /*startDate*/) {}
};

// The two ways of making a share price. New games follow cycles of boom and
// bust; games of the first releases relive ten years that really were.
class StockAlgorithm {
public:
    StockAlgorithm() = delete;

    static constexpr const char* ID_HISTORICAL_DATA_10_YEARS = "id_historical_data_10_years";
    static constexpr const char* ID_BOOM_BUST_CYCLE = "id_boom_bust_cycle";

    static std::unique_ptr<IStockAlgorithm> getAlgorithm(const std::string& id);
};
