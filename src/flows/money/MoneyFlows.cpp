#include "flows/money/MoneyFlows.h"

// None yet: the cash machine is opened from the wallet, by no event.
void registerMoneyFlows() {}
