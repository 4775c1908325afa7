#pragma once
#include "stage/Container.h"

class Wallet;

// The three credit cards: those that the player holds, and in grey those that can
// be applied for.
class CreditCardStrip : public Container {
public:
    explicit CreditCardStrip(Wallet& wallet);
};
