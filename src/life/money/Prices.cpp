#include "life/money/Prices.h"

#include "life/GameManager.h"
#include "life/money/Inflation.h"

int priceIn(Prices prices, int baseAmount)
{
    return prices == Prices::TODAY ? GameManager::instance().inflation().getInflatedAmount(baseAmount) : baseAmount;
}
