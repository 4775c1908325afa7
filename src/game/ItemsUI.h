#pragma once
#include "life/money/Items.h"
#include "velos/PopupPersist.h"
#include "velos/ScrollHandler.h"

class Quad;

// What the player has bought and still owns, and what it cost: their own things, or
// those of the household.
class ItemsUI : public PopupPersist {
public:
    ItemsUI();

    bool coversTopTray() const override { return true; }

private:
    void addTab(int type);
    void showTab(int type);
    void addList(const std::vector<Item>& items, double y);

    std::array<std::shared_ptr<Quad>, Items::TOTAL_TYPES> _tabs;
    std::shared_ptr<Container> _page; // of the tab that was tapped
    ScrollHandler _scrolling;
    int _type = -1;
};
