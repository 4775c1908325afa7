#pragma once
#include "velos/TabBar.h"

// Tabs for the months of a history or the spans of a chart; the first and the
// last one have a round end.
class MonthTabBar : public TabBar {
public:
    MonthTabBar();

protected:
    std::shared_ptr<Tab> defaultTabFactory(const std::string& title) override;
};
