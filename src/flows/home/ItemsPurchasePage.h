#pragma once
#include "stage/Container.h"
#include "velos/ScrollHandler.h"

class HouseholdItems;
class TabBar;
class TextField;

// Furnishing a home: what it must have and what is nice to have, each at three
// prices, and always in sight what all of it costs.
class ItemsPurchasePage : public Container {
public:
    explicit ItemsPurchasePage(HouseholdItems& items);

private:
    void addTabs();
    void addHeader();
    void addTotal();
    void fill(bool isCompulsory);

    HouseholdItems& _items;
    std::shared_ptr<TabBar> _tabs;
    std::shared_ptr<Container> _window, _rows;
    std::shared_ptr<TextField> _total;
    ScrollHandler _scrolling;
};
