#pragma once
#include "life/ILoadable.h"

#include <string>
#include <vector>

// A point of the price chart.
struct StockGraphHistoryItem {
    std::string label;
    double value = 0;
};

// The share price as the chart shows it: the last days, weeks, months and years.
class StockGraphHistory : public ILoadable {
public:
    enum Range { TYPE_1D, TYPE_1W, TYPE_1M, TYPE_3M, TYPE_6M, TYPE_1Y, TYPE_5Y };
    static constexpr int HISTORY_LIMIT_1D = 10;
    static constexpr int HISTORY_LIMIT_1W = 10;
    static constexpr int HISTORY_LIMIT_1M = 10 * 6;
    static constexpr int HISTORY_LIMIT_1Y = 10 * 5;

    // Each notes today's price and sees to it that the next one is noted.
    void update1d();
    void update1w();
    void update1m();
    void update1y();

    std::vector<StockGraphHistoryItem> getHistory(int range, int count) const; // oldest first

    void reset() override { *this = {}; }
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    std::vector<StockGraphHistoryItem> _days;
    std::vector<StockGraphHistoryItem> _weeks;
    std::vector<StockGraphHistoryItem> _months;
    std::vector<StockGraphHistoryItem> _years;
};
