#include "velos/FigureSlider.h"

#include "base/Constants.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/Scrubber.h"

FigureSlider::FigureSlider(const std::string& question, double width, const Scale& scale, Writing writing)
    : _writing(std::move(writing))
{
    constexpr double QUESTION_SIZE = 14, FIGURE_SIZE = 16, SLIDER = 30;
    const auto caption = addChild(makeLabel(question, width, QUESTION_SIZE));
    _figure = addChild(makeFigure(*caption, width, FIGURE_SIZE, Constants::UI_FONT_COLOR));
    _slider = addChild(std::make_shared<Scrubber>(scale.lowest, scale.highest, scale.step, scale.value));
    _slider->setHideValueLabel(true);
    _slider->setHideEndLabels(true);
    _slider->setRangeWidth(int(width));
    _slider->setY(SLIDER);
    _slider->addEventListener(Event::CHANGE, this, [this] {
        _figure->setText(_writing(value()));
        changedSignal.dispatch(value());
    });
    _figure->setText(_writing(value()));
}

int FigureSlider::value() const
{
    return _slider->value();
}

void FigureSlider::setValue(int value)
{
    _slider->setValue(value);
}

void FigureSlider::setScale(const Scale& scale)
{
    _slider->init(scale.lowest, scale.highest, scale.step, std::clamp(scale.value, scale.lowest, scale.highest));
}

void FigureSlider::setEnabled(bool enabled)
{
    _slider->setEnabled(enabled);
}

void FigureSlider::showEnds(const std::string& prefix, const std::string& suffix)
{
    constexpr int SHIFT = 10;
    _slider->setPrefix(prefix);
    _slider->setSuffix(suffix);
    _slider->setShowValuesWithCommas(true);
    _slider->setShift(SHIFT);
    _slider->setHideEndLabels(false);
}

void FigureSlider::setLimit(const std::vector<int>& numbers)
{
    _slider->resetLimit();
    _slider->addLimit(numbers);
}
