#pragma once
#include "wallet/WalletListComponent.h"

class Graph;
class MonthTabBar;
class ToggleButton;

// Where the money went: every booking of the last six months, or a year and a half
// in one chart.
class WalletHistory : public WalletListComponent {
public:
    WalletHistory();

    void update() override; // this month, or the chart if that is open

private:
    void addTabs();
    void listMonth(int monthsAgo);
    void showChart(bool isShown);

    std::shared_ptr<Container> _top; // of the list
    std::shared_ptr<MonthTabBar> _months;
    std::shared_ptr<ToggleButton> _toggle;
    std::shared_ptr<Graph> _chart;
};
