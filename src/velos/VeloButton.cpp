#include "velos/VeloButton.h"

#include "velos/FilterUtils.h"

VeloButton::VeloButton(const Texture& upState, const std::string& text, const Texture& downState)
    : Button(upState, text, downState)
{
    setAlphaWhenDisabled(1);
}

void VeloButton::setEnabled(bool enabled)
{
    Button::setEnabled(enabled);
    if (enabled) {
        setFilter(nullptr);
    } else if (!filter()) {
        if (!_grayFilter)
            _grayFilter = FilterUtils::grayScale();
        setFilter(_grayFilter);
    }
}
