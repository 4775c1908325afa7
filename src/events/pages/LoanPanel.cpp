#include "events/pages/LoanPanel.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "life/words/FlowText.h"
#include "stage/TextField.h"
#include "velos/FigureSlider.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

namespace {

constexpr double SLIDERS = 250, RESULTS = 275, RESULTS_WIDTH = 155;

}

LoanPanel::LoanPanel(int minYears, int maxYears, const Terms& terms)
    : _minYears(minYears)
{
    constexpr double CAPTION_SIZE = 14, LINE_SIZE = 13;
    constexpr double SECOND_SLIDER = 50, PLATE = 42, PLATE_HEIGHT = 52, MARGIN = 4;
    _percentage = addChild(std::make_shared<FigureSlider>(FlowText::getText(FlowText::FLOW_HOW_MUCH_LOAN), SLIDERS,
        FigureSlider::Scale{0, 100, 1, terms.percentage}, [](int percent) { return std::to_string(percent) + "%"; }));
    _years = addChild(std::make_shared<FigureSlider>(FlowText::getText(FlowText::FLOW_HOW_MANY_YEARS), SLIDERS,
        FigureSlider::Scale{minYears, maxYears, 1, terms.years},
        [](int years) { return FlowText::getText(FlowText::YEARS, years); }));
    _years->setY(SECOND_SLIDER);

    const auto addResult = [&](const char* caption, double y) {
        addChild(makeLabel(FlowText::getText(caption), RESULTS_WIDTH, LINE_SIZE))->setPosition(RESULTS, y);
        const auto result = addChild(makeLabel("", RESULTS_WIDTH, LINE_SIZE));
        result->setHAlign(TextField::RIGHT);
        result->setPosition(RESULTS, y);
        return result;
    };
    _downPayment = addResult(FlowText::FLOW_INITIAL_DOWN_PAYMENT, 3);
    _amount = addResult(FlowText::FLOW_TOTAL_LOAN_AMOUNT, 22);
    addChild(makePlate(RESULTS_WIDTH, PLATE_HEIGHT))->setPosition(RESULTS, PLATE);
    addChild(makeText(FlowText::getText(FlowText::FLOW_MONTHLY_INSTALLMENT), RESULTS_WIDTH - 2 * MARGIN,
                 CAPTION_SIZE + 2, CAPTION_SIZE))
        ->setPosition(RESULTS + MARGIN, PLATE + 4);
    _installment = addChild(makeText("", RESULTS_WIDTH - 2 * MARGIN, 26, 24, Constants::UI_FONT_COLOR));
    _installment->setPosition(RESULTS + MARGIN, PLATE + 21);
    write(terms);
}

void LoanPanel::setLimits(int maxPercentage, int maxYears)
{
    _percentage->setScale({0, maxPercentage, 1, _percentage->value()});
    _years->setScale({std::min(_minYears, maxYears), maxYears, 1, _years->value()});
}

void LoanPanel::write(const Terms& terms)
{
    _downPayment->setText(dollars(terms.downPayment));
    _amount->setText(dollars(terms.amount));
    _installment->setText(FlowText::getText(FlowText::AMOUNT_MONTHLY_SHORT, dollars(terms.installment)));
    _years->setEnabled(terms.percentage > 0);
}

Signal<int>& LoanPanel::percentageSignal()
{
    return _percentage->changedSignal;
}

Signal<int>& LoanPanel::yearsSignal()
{
    return _years->changedSignal;
}
