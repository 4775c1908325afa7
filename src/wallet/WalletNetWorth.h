#pragma once
#include "wallet/WalletPage.h"

// What the player owns and owes, side by side, and what is left between them.
class WalletNetWorth : public WalletPage {
public:
    void update() override;
};
