#include "events/pages/LoanPanel.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "life/words/FlowText.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/Scrubber.h"

namespace {

constexpr double SLIDERS = 250, RESULTS = 275, RESULTS_WIDTH = 155;

}

LoanPanel::LoanPanel(int minYears, int maxYears, const Terms& terms)
    : _minYears(minYears)
{
    constexpr double CAPTION_SIZE = 14, LINE_SIZE = 13;
    constexpr double PERCENTAGE = 0, YEARS = 50, PLATE = 42, PLATE_HEIGHT = 52, MARGIN = 4;
    _percentageText = addValue(FlowText::getText(FlowText::FLOW_HOW_MUCH_LOAN), PERCENTAGE);
    _yearsText = addValue(FlowText::getText(FlowText::FLOW_HOW_MANY_YEARS), YEARS);
    _percentage = addScrubber(0, 100, terms.percentage, PERCENTAGE + 35, percentageSignal);
    _years = addScrubber(minYears, maxYears, terms.years, YEARS + 35, yearsSignal);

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

std::shared_ptr<TextField> LoanPanel::addValue(const std::string& caption, double y)
{
    constexpr double CAPTION_SIZE = 14, VALUE_SIZE = 16;
    const auto label = addChild(makeLabel(caption, SLIDERS - 60, CAPTION_SIZE));
    label->setY(y);
    return addChild(makeFigure(*label, SLIDERS, VALUE_SIZE, Constants::UI_FONT_COLOR));
}

std::shared_ptr<Scrubber> LoanPanel::addScrubber(int min, int max, int value, double y, Signal<int>& signal)
{
    const auto scrubber = addChild(std::make_shared<Scrubber>(min, max, 1, value));
    scrubber->setHideValueLabel(true);
    scrubber->setHideEndLabels(true);
    scrubber->setRangeWidth(int(SLIDERS));
    scrubber->setY(y - 5);
    scrubber->addEventListener(
        Event::CHANGE, this, [&signal, scrubber = scrubber.get()] { signal.dispatch(scrubber->value()); });
    return scrubber;
}

void LoanPanel::setLimits(int maxPercentage, int maxYears)
{
    _percentage->init(0, maxPercentage, 1, std::min(_percentage->value(), maxPercentage));
    _years->init(std::min(_minYears, maxYears), maxYears, 1, std::min(_years->value(), maxYears));
}

void LoanPanel::write(const Terms& terms)
{
    _percentageText->setText(std::to_string(terms.percentage) + "%");
    _yearsText->setText(FlowText::getText(FlowText::YEARS, terms.years));
    _downPayment->setText(dollars(terms.downPayment));
    _amount->setText(dollars(terms.amount));
    _installment->setText(FlowText::getText(FlowText::AMOUNT_MONTHLY_SHORT, dollars(terms.installment)));
    _years->setEnabled(terms.percentage > 0);
}
