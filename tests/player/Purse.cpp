#include "tests/player/Purse.h"

#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/Account.h"

int money()
{
    return life().account().cashSavings();
}

std::string dollars(int amount)
{
    return Utils::getNumberWithCommas(amount, 0, "$");
}
