#include "events/pages/LoanPanel.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "events/pages/Blurb.h"
#include "life/words/FlowText.h"
#include "stage/TextField.h"
#include "velos/FigureSlider.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

namespace {

constexpr double SLIDERS = 250, RESULTS = 275, RESULTS_WIDTH = 155;
constexpr double PLATE = 42, PLATE_HEIGHT = 52, MARGIN = 4, CAPTION_SIZE = 14;

}

LoanPanel::LoanPanel(int minYears, int maxYears, const Terms& terms)
    : _minYears(minYears)
{
    constexpr double SECOND_SLIDER = 50;
    _percentage = addChild(std::make_shared<FigureSlider>(FlowText::getText(FlowText::FLOW_HOW_MUCH_LOAN), SLIDERS,
        FigureSlider::Scale{0, 100, 1, terms.percentage}, [](int percent) { return std::to_string(percent) + "%"; }));
    _years = addChild(std::make_shared<FigureSlider>(FlowText::getText(FlowText::FLOW_HOW_MANY_YEARS), SLIDERS,
        FigureSlider::Scale{minYears, maxYears, 1, terms.years},
        [](int years) { return FlowText::getText(FlowText::YEARS, years); }));
    _years->setY(SECOND_SLIDER);

    _downPayment = addResult(FlowText::FLOW_INITIAL_DOWN_PAYMENT, 3);
    _amount = addResult(FlowText::FLOW_TOTAL_LOAN_AMOUNT, 22);
    _plate = addChild(makePlate(RESULTS_WIDTH, PLATE_HEIGHT));
    _plate->setPosition(RESULTS, PLATE);
    _caption = addChild(makeText(FlowText::getText(FlowText::FLOW_MONTHLY_INSTALLMENT), RESULTS_WIDTH - 2 * MARGIN,
        CAPTION_SIZE + 2, CAPTION_SIZE));
    _caption->setPosition(RESULTS + MARGIN, PLATE + 4);
    _installment = addChild(makeText("", RESULTS_WIDTH - 2 * MARGIN, 26, 24, Constants::UI_FONT_COLOR));
    _installment->setPosition(RESULTS + MARGIN, PLATE + 21);
    _blurb = addChild(std::make_shared<Blurb>());
    write(terms);
}

LoanPanel::Result LoanPanel::addResult(const char* caption, double y)
{
    constexpr double SIZE = 13;
    const Result result{addChild(makeLabel(FlowText::getText(caption), RESULTS_WIDTH, SIZE)),
        addChild(makeLabel("", RESULTS_WIDTH, SIZE))};
    result.caption->setPosition(RESULTS, y);
    result.figure->setPosition(RESULTS, y);
    result.figure->setHAlign(TextField::RIGHT);
    return result;
}

void LoanPanel::Result::write(int amount) const
{
    constexpr double SPACING = 6;
    figure->setText(dollars(amount));
    caption->setWidth(figure->textBounds().x - SPACING); // smaller beside a million
}

void LoanPanel::setLimits(int maxPercentage, int maxYears)
{
    _percentage->setScale({0, maxPercentage, 1, _percentage->value()});
    _years->setScale({std::min(_minYears, maxYears), maxYears, 1, _years->value()});
}

void LoanPanel::write(const Terms& terms)
{
    if (_percentage->value() != terms.percentage)
        _percentage->setValue(terms.percentage);
    _downPayment.write(terms.downPayment);
    _amount.write(terms.amount);
    _installment->setText(FlowText::getText(FlowText::AMOUNT_MONTHLY_SHORT, dollars(terms.installment)));
    _years->setEnabled(terms.percentage > 0);
}

void LoanPanel::explain(const std::string& limit)
{
    constexpr double SECONDS = 2;
    _blurb->replace(*_plate, limit, SECONDS);
}

// It stands where the installment would.
void LoanPanel::refuse(const std::string& why)
{
    _percentage->setEnabled(false);
    _years->setEnabled(false);
    _installment->setVisible(false);
    _caption->setHeight(PLATE_HEIGHT - 2 * MARGIN);
    _caption->setText(why);
}

Signal<int>& LoanPanel::percentageSignal()
{
    return _percentage->changedSignal;
}

Signal<int>& LoanPanel::yearsSignal()
{
    return _years->changedSignal;
}
