#include "velos/ButtonSfx.h"

#include "velos/FilterUtils.h"

ButtonSfx::ButtonSfx(const Texture& texture)
    : Button(texture)
{
    addEventListener(Event::TRIGGERED, this, &ButtonSfx::onTriggered);
}

void ButtonSfx::setIsEnabled(bool isEnabled)
{
    if (!isEnabled && !_grayFilter)
        _grayFilter = FilterUtils::grayScale();
    setFilter(isEnabled ? nullptr : _grayFilter);
    dispatchEventWith(Event::CHANGE);
}
