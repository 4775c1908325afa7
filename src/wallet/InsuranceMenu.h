#pragma once
#include "wallet/WalletMenu.h"

class Wallet;

// What could be insured: those products that the story has told about. The bank's
// adviser comes by for each of them.
class InsuranceMenu : public WalletMenu {
public:
    explicit InsuranceMenu(Wallet& wallet);
};
