/*
 * A payment's name and amount over a slider that shares it between cash and CPF. Moving the knob
 * changes no amounts here: the percentage goes out through changedSignal, and the owner works out
 * the sums and brings them back with write(). The full amount is written once, in the constructor.
 */
#include "flows/home/PaymentSplit.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/Scrubber.h"

namespace {

constexpr uint32_t CASH_COLOR = Constants::GREEN, CPF_COLOR = Constants::ORANGE;

// Green up to the knob, orange behind it.
class TwoColorScrubber : public Scrubber {
public:
    // Percentages from 0 to 100 in steps of 1. The green bar takes the knob's place among the
    // children, which puts it above the orange bar and below the knob.
    explicit TwoColorScrubber(int percentage)
        : Scrubber(gameSkin(Textures::SCRUBBER_ORANGE, Textures::SCRUBBER_CIRCLE), 0, 100, 1, percentage, 0)
        , _green(addChildAt(std::make_shared<Container>(), childIndex(*_circle)))
    {
        _green->addChild(makePicture(Textures::SCRUBBER_GREEN));
        // Lets touches through to the slider beneath.
        _green->setTouchable(false);
        setHideValueLabel(true);
        setHideEndLabels(true);
        // Needed here because a virtual call made in Scrubber's constructor can't reach the
        // override below, so the green would start unclipped.
        updateSlider();
    }

private:
    void updateSlider() override
    {
        // Clipped rather than stretched, so the picture keeps its shape. At 25 percent, a bar 200
        // wide shows 50 of green.
        if (_green)
            _green->setClipRect(Rectangle{0, 0, _bgWidth * value() / 100, _bg->height()});
        Scrubber::updateSlider();
    }

    std::shared_ptr<Container> _green;
};

}

PaymentSplit::PaymentSplit(const std::string& payment, int amount, int cashPercentage, double width)
{
    constexpr double SIZE = 16, PARTS = 22, SLIDER = 52;
    const auto caption = addChild(makeLabel(payment, width, SIZE));
    addChild(makeFigure(*caption, width, SIZE + 2, Constants::UI_FONT_COLOR))->setText(dollars(amount));
    // Each part gets half the width and starts with its bare name; write() adds the sum.
    const auto addPart = [&](const char* name, const std::string& align, uint32_t color) {
        const auto part = addChild(makeLabel(FlowText::getText(name), width / 2, SIZE, color));
        part->setHAlign(align);
        part->setPosition(align == TextField::LEFT ? 0 : width / 2, PARTS);
        return part;
    };
    _cash = addPart(FlowText::CASH, TextField::LEFT, CASH_COLOR);
    _cpf = addPart(FlowText::CPF, TextField::RIGHT, CPF_COLOR);
    _slider = addChild(std::make_shared<TwoColorScrubber>(cashPercentage));
    _slider->setRangeWidth(int(width));
    _slider->setY(SLIDER);
    _slider->addEventListener(Event::CHANGE, this, [this] { changedSignal.dispatch(_slider->value()); });
}

void PaymentSplit::write(int cashPercentage, int cash, int cpf)
{
    // When the owner answers the slider's own change, the value is usually there already and isn't
    // set again. The knob moves if the owner settled on another share.
    if (_slider->value() != cashPercentage)
        _slider->setValue(cashPercentage);
    _cash->setText(FlowText::getText(FlowText::CASH) + " " + dollars(cash));
    _cpf->setText(FlowText::getText(FlowText::CPF) + " " + dollars(cpf));
}

// Stops the knob alone; write() goes on working.
void PaymentSplit::setEnabled(bool enabled)
{
    _slider->setEnabled(enabled);
}
