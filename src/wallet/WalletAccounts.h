#pragma once
#include "wallet/WalletListComponent.h"

class List;

// What the player has and owes: seven lines, of which most open.
class WalletAccounts : public WalletListComponent {
public:
    WalletAccounts();

    void update() override; // with all lines closed

private:
    std::shared_ptr<List> _list;
};
