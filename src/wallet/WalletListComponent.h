#pragma once
#include "velos/ScrollHandler.h"
#include "wallet/WalletPage.h"

// A page of the wallet that is a long table: a window, and what is moved behind
// it by the finger.
class WalletListComponent : public WalletPage {
protected:
    static constexpr double PADDING = 10;

    // Below the window there may be room for what the table comes to.
    explicit WalletListComponent(double top = PADDING, double foot = 0);

    double bottomOfWindow() const;
    // Again whenever the table has another length: it stays where it was, as far
    // as it can.
    void initScrollHandler();
    void scrollToTop();

    std::shared_ptr<Container> _window, _table;
    ScrollHandler _scrolling;
};
