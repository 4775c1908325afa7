#pragma once
#include "stage/Container.h"
#include "velos/ScrollHandler.h"

// A page of the wallet that is a long table: a window, and what is moved behind
// it by the finger.
class WalletListComponent : public Container {
protected:
    static constexpr double PADDING = 10;

    explicit WalletListComponent(double top = PADDING);

    // Again whenever the table has another length.
    void initScrollHandler();
    void scrollToTop();

    std::shared_ptr<Container> _table;
    ScrollHandler _scrolling;

private:
    std::shared_ptr<Container> _window;
};
