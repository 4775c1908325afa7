#pragma once
#include "events/pages/Flow.h"

// What 35 years do to prices, and to savings at the player's own rate of return.
class InvestProjectionsFlow : public Flow {
public:
    InvestProjectionsFlow();

private:
    void buildPage(int page) override;
};
