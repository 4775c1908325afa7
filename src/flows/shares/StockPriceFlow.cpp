#include "flows/shares/StockPriceFlow.h"

#include "flows/shares/StockPriceGraph.h"
#include "life/words/FlowText.h"

StockPriceFlow::StockPriceFlow()
{
    addCloseButton();
    update(0);
}

void StockPriceFlow::buildPage(int)
{
    addFlowBg(FlowText::getText(FlowText::STOCKS_PRICE_CHART_TITLE));
    place(std::make_shared<StockPriceGraph>(), 30, 60);
}
