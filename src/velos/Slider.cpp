#include "velos/Slider.h"

#include "base/Money.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/FilterUtils.h"
#include "velos/Velos.h"

namespace {

constexpr double LABEL_WIDTH = 100;
constexpr double GAP_ABOVE = 5, GAP_BELOW = 2; // between the bar and its labels
constexpr double AIR_OVER = 2, AIR_UNDER = 4; // the letters of a label

}

Slider::Slider(int min, int max, int step, int value, const std::string& fontName, double fontSize, uint32_t fontColor)
    : Slider(
        {Velos::getTexture(Velos::SLIDER_BG), Velos::getTexture(Velos::SLIDER_CIRCLE), fontName, fontSize, fontColor},
        min, max, step, value)
{
}

Slider::Slider(const Skin& skin, int min, int max, int step, int value)
    : _min(min)
    , _max(max)
    , _bg(addChild(std::make_shared<Image>(skin.bar)))
    , _circle(addChild(std::make_shared<Image>(skin.knob)))
    , _bgWidth(skin.length > 0 ? skin.length : skin.bar.width())
    , _step(step)
    , _value(value)
{
    _circle->setPivotX(_circle->width() / 2);
    _circle->setY((_bg->height() - _circle->height()) / 2);
    // The knob is higher than the bar, and may not hide what is written there.
    const double height = skin.fontSize + 2;
    const double below = std::max(_bg->height() + GAP_BELOW, _circle->y() + _circle->height() - AIR_OVER);
    const double above = std::min(-GAP_ABOVE, _circle->y() + AIR_UNDER) - height;
    const auto label = [&](double middle, double y, int number) {
        const auto text = addChild(std::make_shared<TextField>(
            LABEL_WIDTH, height, std::to_string(number), skin.fontName, skin.fontSize, skin.fontColor));
        text->setPivotX(LABEL_WIDTH / 2);
        text->setPosition(middle, y);
        text->setAutoScale(true);
        return text;
    };
    _minLabel = label(0, below, min);
    _maxLabel = label(_bgWidth, below, max);
    _valueLabel = label(_bgWidth / 2, above, value);
    for (int i = 0; i < numChildren(); ++i)
        childAt(i)->setTouchable(false);

    // A finger needn't hit the knob, nor the thin bar.
    const auto hitArea = addChild(std::make_shared<Quad>(_bgWidth + _circle->width(), below + height - above, 0));
    hitArea->setPosition(-_circle->width() / 2, above);
    hitArea->setAlpha(0);
    addEventListener(TouchEvent::TOUCH, this, &Slider::onTouch);
    Slider::updateSlider();
}

void Slider::init(int min, int max, int step, int value)
{
    _min = min;
    _max = max;
    _step = step;
    _value = value;
    _minLabel->setText(std::to_string(min));
    _maxLabel->setText(std::to_string(max));
    updateSlider();
}

void Slider::setValue(int value)
{
    _value = value;
    updateSlider();
}

double Slider::positionOf(int value) const
{
    return _max <= _min ? 0 : (double(value) - _min) / (double(_max) - _min) * _bgWidth;
}

void Slider::updateSlider()
{
    _circle->setX(positionOf(_value));
    formatLabel(*_valueLabel, _value);
    dispatchEventWith(Event::CHANGE);
}

void Slider::formatLabel(TextField& label, int number)
{
    label.setText(std::to_string(number));
}

void Slider::onTouch(TouchEvent& event)
{
    const Touch& touch = event.touch();
    if (touch.phase == Touch::ENDED || _max <= _min)
        return;
    const double x = touch.location(*this).x;
    if (touch.phase == Touch::BEGAN) {
        // The knob stays where it is under the finger that takes it; anywhere
        // else on the bar it comes to the finger.
        const Rectangle knob = _circle->bounds();
        const bool isOnKnob = x >= knob.x && x <= knob.right();
        _grip = isOnKnob ? x - positionOf(_value) : 0;
        if (isOnKnob) {
            updateSlider();
            return;
        }
    }
    // Past the end lies the maximum itself, also when no step leads to it: all
    // that is owed, to the last dollar.
    const double exact = (x - _grip) / _bgWidth * (double(_max) - _min) + _min;
    int value = std::clamp(clampToInt(exact), _min, _max);
    if (exact <= _max && _step > 1)
        value -= int((std::int64_t(value) - _min) % _step);
    setValue(value);
}

void Slider::setEnabled(bool enabled)
{
    if (!enabled && !_grayFilter)
        _grayFilter = FilterUtils::grayScale();
    setFilter(enabled ? nullptr : _grayFilter);
    setTouchable(enabled);
}

int Slider::rangeWidth() const
{
    return clampToInt(_bgWidth * scaleX() + 1e-9); // 250 * 0.8 is a little less than 200
}

void Slider::setRangeWidth(int width)
{
    setScaleX(width / _bgWidth);
    // Only the bar gets shorter, not the knob and the words.
    for (DisplayObject* part :
        std::initializer_list<DisplayObject*>{_circle.get(), _minLabel.get(), _maxLabel.get(), _valueLabel.get()})
        part->setScaleX(1 / scaleX());
}

uint32_t Slider::fontColor() const
{
    return _valueLabel->color();
}

void Slider::setFontColor(uint32_t color)
{
    for (const auto& label : {_minLabel, _maxLabel, _valueLabel})
        label->setColor(color);
}
