#include "flows/shares/InvestProjectionsFlow.h"

#include "base/Constants.h"
#include "base/Text.h"
#include "flows/shares/InflationGraph.h"
#include "life/words/FlowText.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/ScrubberDecimal.h"

InvestProjectionsFlow::InvestProjectionsFlow()
{
    addCloseButton();
    update(0);
}

void InvestProjectionsFlow::buildPage(int)
{
    constexpr double QUESTION_WIDTH = 130, FIGURE_X = 165, SLIDER_X = 265, SLIDER_Y = 65, GRAPH = 108, SOURCE = 288;
    constexpr double LOWEST = 0.05, HIGHEST = 12, STEP = 0.05; // percent
    addFlowBg(FlowText::getText(FlowText::INVEST_PROJECTIONS_TITLE));
    const auto question = makeText(FlowText::getText(FlowText::INVEST_PROJECTIONS_RETURN_RATE), QUESTION_WIDTH, 40, 16);
    question->setHAlign(TextField::LEFT);
    place(question, LEFT, TOP);
    TextField& figure = addLine("", FIGURE_X, TOP + 7, 80, 24, Constants::UI_FONT_COLOR);
    InflationGraph& graph = place(std::make_shared<InflationGraph>(LOWEST / 100), LEFT, GRAPH);
    addLine(FlowText::getText(FlowText::INVEST_PROJECTIONS_SOURCE), LEFT, SOURCE, WIDTH, 12);

    const auto slider = std::make_shared<ScrubberDecimal>(2, LOWEST, HIGHEST, STEP, LOWEST);
    slider->setSuffix("%");
    slider->setHideValueLabel(true);
    slider->setRangeWidth(165);
    slider->addLimit({5, 300, 500, 700, 1000, 1200}); // hundredths
    const auto write = [&figure, &graph, slider = slider.get()] {
        figure.setText(numberText(slider->getValue()) + "%");
        graph.setSavingsRate(slider->getValue() / 100);
    };
    slider->addEventListener(Event::CHANGE, this, write);
    write();
    place(slider, SLIDER_X, SLIDER_Y);
}
