#include "velos/Scrubber.h"

#include "base/Constants.h"
#include "base/Text.h"
#include "base/Utils.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/SoundManager.h"

#include <utility>

Scrubber::Scrubber(int min, int max, int step, int value, double fontSize, int shift)
    : Scrubber(gameSkin(Textures::SCRUBBER_BG, Textures::SCRUBBER_CIRCLE, fontSize), min, max, step, value, shift)
{
}

Scrubber::Scrubber(const std::string& knob, int min, int max, int step, int value)
    : Scrubber(gameSkin(Textures::SCRUBBER_BG, knob), min, max, step, value, 0)
{
}

Scrubber::Scrubber(const Skin& skin, int min, int max, int step, int value, int shift)
    : Slider(skin, min, max, step, value)
{
    setShift(shift);
}

Slider::Skin Scrubber::gameSkin(const std::string& bar, const std::string& knob, double fontSize)
{
    AssetManager& assets = AssetManager::instance();
    return {assets.getTexture(bar), assets.getTexture(knob), Fonts::POETSEN, fontSize, Constants::SCRUBBER_FONT_COLOR};
}

void Scrubber::init(int min, int max, int step, int value)
{
    Slider::init(min, max, step, value);
    formatLabels();
}

void Scrubber::setPrefix(const std::string& prefix)
{
    _prefix = prefix;
    formatLabels();
}

void Scrubber::setSuffix(const std::string& suffix, bool isPlural)
{
    _suffix = suffix;
    _isSuffixPlural = isPlural;
    formatLabels();
}

void Scrubber::setShowValuesWithCommas(bool withCommas)
{
    _isToShowValuesWithCommas = withCommas;
    formatLabels();
}

void Scrubber::setHideValueLabel(bool hidden)
{
    _valueLabel->setVisible(!hidden);
}

void Scrubber::setHideEndLabels(bool hidden)
{
    _minLabel->setVisible(!hidden);
    _maxLabel->setVisible(!hidden);
}

void Scrubber::setShift(int shift)
{
    const int change = shift - std::exchange(_shift, shift);
    _minLabel->setX(_minLabel->x() + change);
    _maxLabel->setX(_maxLabel->x() - change);
}

void Scrubber::addLimit(const std::vector<int>& numbers)
{
    _limit.insert(_limit.end(), numbers.begin(), numbers.end());
    std::sort(_limit.begin(), _limit.end());
}

void Scrubber::updateSlider()
{
    const auto isNearer
        = [this](int a, int b) { return std::abs(double(a) - value()) < std::abs(double(b) - value()); };
    const auto nearest = std::min_element(_limit.begin(), _limit.end(), isNearer);
    if (nearest != _limit.end() && *nearest != value())
        setValue(*nearest);
    else
        Slider::updateSlider();
}

void Scrubber::formatLabel(TextField& label, int number)
{
    writeLabel(label, number);
}

void Scrubber::formatLabels()
{
    formatLabel(*_minLabel, _min);
    formatLabel(*_maxLabel, _max);
    updateSlider();
}

void Scrubber::writeLabel(TextField& label, double number)
{
    const std::string digits = _isToShowValuesWithCommas ? Utils::getNumberWithCommas(number, -1) : numberText(number);
    label.setText(_prefix + digits + getSuffix(number));
}

std::string Scrubber::getSuffix(double number) const
{
    if (_isSuffixPlural && number == 1 && !_suffix.empty())
        return _suffix.substr(0, _suffix.size() - 1);
    return _suffix;
}

void Scrubber::onTouch(TouchEvent& event)
{
    Slider::onTouch(event);
    if (event.touch().phase == Touch::ENDED)
        SoundManager::playSound(Sounds::SFX_SLIDER_SELECT);
}
