#pragma once
#include "wallet/WalletListComponent.h"

class List;
class Wallet;
class WalletAccountsRow;

// What the player has and owes: seven lines, of which most open.
class WalletAccounts : public WalletListComponent {
public:
    explicit WalletAccounts(Wallet& wallet);

    void update() override; // with all lines closed
    void refresh() override;

private:
    void showWhole(const WalletAccountsRow& row);

    std::shared_ptr<List> _list;
    std::vector<std::shared_ptr<WalletAccountsRow>> _rows;
};
