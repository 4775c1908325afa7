#include "flows/life/LifeReviewFlow.h"

#include "base/Utils.h"
#include "life/money/NetWorth.h"
#include "life/words/FlowText.h"

LifeReviewFlow::LifeReviewFlow(int mostYears)
    : _mostYears(mostYears)
{
    update(0);
}

void LifeReviewFlow::buildPage(int)
{
    addFlowBg(FlowText::getText(FlowText::LIFE_REVIEW_NET_WORTH, dollars(NetWorth::getNetWorth())));
    addOkButton();
}
