#include "velos/AngelEffect.h"

#include "stage/TextField.h"
#include "velos/TweenUtils.h"

#include <utility>

AngelEffect::AngelEffect(
    const std::string& text, const std::string& fontName, double fontSize, uint32_t color, const std::string& hAlign)
    : _label(std::make_shared<TextField>(100, fontSize + 2, text, fontName, fontSize, color))
{
    _label->setAutoScale(true);
    _label->setTouchable(false);
    if (!hAlign.empty())
        _label->setHAlign(hAlign);
}

AngelEffect::~AngelEffect()
{
    stop();
}

void AngelEffect::init(Container& container, double x, double y, double seconds, double rise)
{
    if (!_label)
        return;
    _label->setPosition(x, y);
    container.addChild(_label);
    _rise = TweenUtils::addTween(*_label, x, y - rise / 2, seconds / 2, Tween::LINEAR);
    _rise->onComplete = [this, seconds, rise] { fade(seconds / 2, rise / 2); };
}

void AngelEffect::fade(double seconds, double rise)
{
    _rise = TweenUtils::addTween(*_label, _label->x(), _label->y() - rise, seconds, Tween::LINEAR);
    _fade = TweenUtils::addAlphaTween(nullptr, *_label, 0, seconds, [this] { stop(); });
    if (const auto call = std::exchange(_onFade, nullptr))
        call();
}

void AngelEffect::stop()
{
    TweenUtils::clearTween(_rise);
    TweenUtils::clearTween(_fade);
    _rise.reset();
    _fade.reset();
    if (_label)
        _label->removeFromParent();
    _label.reset();
}

bool AngelEffect::visible() const
{
    return _label && _label->visible();
}

void AngelEffect::setVisible(bool visible)
{
    if (_label)
        _label->setVisible(visible);
}
