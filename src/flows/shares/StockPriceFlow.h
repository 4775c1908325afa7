#pragma once
#include "events/pages/Flow.h"

// The chart of the share price, to look at before a trade or at any time.
class StockPriceFlow : public Flow {
public:
    StockPriceFlow();

private:
    void buildPage(int page) override;
};
