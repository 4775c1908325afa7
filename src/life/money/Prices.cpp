#include "life/money/Prices.h"

#include "life/GameManager.h"
#include "life/money/Inflation.h"
#include "life/person/Player.h"

int priceIn(Prices prices, int baseAmount)
{
    return prices == Prices::TODAY ? life().inflation().getInflatedAmount(baseAmount) : baseAmount;
}

int payers()
{
    return life().player().isMarriedAndSpouseWorking() ? 2 : 1;
}
