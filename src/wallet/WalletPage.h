#pragma once
#include "stage/Container.h"

// What lies behind one of the wallet's tabs.
class WalletPage : public Container {
public:
    virtual void update() = 0; // reads the life
    virtual void refresh() { update(); } // after something was changed here: the player looks on
};
