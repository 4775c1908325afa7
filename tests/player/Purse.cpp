#include "tests/player/Purse.h"

#include "life/GameManager.h"
#include "life/money/Account.h"

int money()
{
    return life().account().cashSavings();
}
