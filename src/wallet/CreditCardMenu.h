#pragma once
#include "wallet/WalletMenu.h"

class Wallet;

// One of the player's credit cards: what was charged to it, and the way to be rid
// of it.
class CreditCardMenu : public WalletMenu {
public:
    CreditCardMenu(Wallet& wallet, int cardId);
};
