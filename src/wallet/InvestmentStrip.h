#pragma once
#include "stage/Container.h"

class Wallet;

// What the investor can look at besides the shares: the own profile, the products
// of the bank, and how the price went.
class InvestmentStrip : public Container {
public:
    explicit InvestmentStrip(Wallet& wallet);
};
