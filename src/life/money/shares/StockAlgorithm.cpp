/*
 * Makes a fresh price algorithm by its id; any id but that of the historical data gives boom and
 * bust.
 */
#include "life/money/shares/StockAlgorithm.h"

#include "life/money/shares/SaBoomBustCycle.h"
#include "life/money/shares/SaHistoricalData10Years.h"

std::unique_ptr<IStockAlgorithm> StockAlgorithm::getAlgorithm(const std::string& id)
{
    if (id == ID_HISTORICAL_DATA_10_YEARS)
        return std::make_unique<SaHistoricalData10Years>();
    return std::make_unique<SaBoomBustCycle>();
}
