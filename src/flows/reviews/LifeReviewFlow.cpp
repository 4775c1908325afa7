/*
 * Shows net worth, a graph of the years and a strip of the cards played, and links the last two: a
 * tap on the strip moves the graph to that card.
 */
#include "flows/reviews/LifeReviewFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "flows/reviews/CardStrip.h"
#include "flows/reviews/ReviewGraph.h"
#include "life/GameManager.h"
#include "life/money/NetWorth.h"
#include "life/words/FlowText.h"
#include "stage/TextField.h"
#include "velos/BackgroundUI.h"

LifeReviewFlow::LifeReviewFlow(int mostYears)
    : _mostYears(mostYears)
{
    update(0);
}

void LifeReviewFlow::buildPage(int)
{
    constexpr int HEADER_SIZE = 36;
    constexpr double CAPTION = 51, CAPTION_SIZE = 12, CHART_X = 65, CHART_Y = 73.5, CARDS = 194;
    constexpr double CHART = 101, CHART_ALONE = 145, NOTE = 239;
    const std::vector<LifeCardRecord>& cards = life().lifecards().lifeCardRecords();
    addFlowBg(FlowText::getText(FlowText::LIFE_REVIEW_NET_WORTH, dollars(NetWorth::getNetWorth())))
        .setFontSize(HEADER_SIZE);
    addLine(FlowText::getText(FlowText::INCOME), LEFT, CAPTION, 100, CAPTION_SIZE, Constants::CHART_FONT_COLOR);
    // The height leaves out the dates, which take 16 more: 73.5 + 101 + 16 = 190.5 ends just above
    // the cards at 194, and 73.5 + 145 + 16 = 234.5 above the note at 239.
    const auto chart = std::make_shared<ReviewGraph>(385, cards.empty() ? CHART_ALONE : CHART, _mostYears);
    place(chart, CHART_X, CHART_Y);
    const auto strip = std::make_shared<CardStrip>(cards, true);
    place(strip, 0, CARDS);
    strip->tappedSignal.add(chart.get(), [&chart = *chart](int card) { chart.moveToCard(card); });
    if (cards.empty())
        addText(FlowText::getText(FlowText::REVIEW_NO_LIFE_CARDS_PLAYED), NOTE, 16, 14);
    addOkButton();
}

void LifeReviewFlow::onNext()
{
    // Comes before the signal, so that a second tap on OK can't dispatch it again.
    _container->setTouchable(false); // while it fades away
    closedSignal().dispatch();
}
