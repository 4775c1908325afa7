#include "velos/ToggleButton.h"

#include "stage/TextField.h"
#include "velos/VeloEvent.h"

ToggleButton::ToggleButton(const Texture& defaultSkin, const Texture& selectedSkin, const std::string& title,
    const std::string& fontName, double fontSize, uint32_t fontColor)
    : VeloButton(defaultSkin, title, defaultSkin)
    , _defaultSkin(defaultSkin)
    , _selectedSkin(selectedSkin)
{
    this->title().setFontName(fontName);
    this->title().setFontSize(fontSize);
    this->title().setColor(fontColor);
}

void ToggleButton::setDefaultSkin(const Texture& skin)
{
    const bool wasSelected = isSelected();
    _defaultSkin = skin;
    select(wasSelected);
}

void ToggleButton::setSelectedSkin(const Texture& skin)
{
    const bool wasSelected = isSelected();
    _selectedSkin = skin;
    select(wasSelected);
}

void ToggleButton::setTitle(const std::string& title)
{
    setText(title);
}

void ToggleButton::select(bool isSelected)
{
    if (!enabled())
        return;
    const Texture& skin = isSelected ? _selectedSkin : _defaultSkin;
    setUpState(skin);
    setDownState(skin);
    dispatchEventWith(VeloEvent::TOGGLE, false, this->isSelected());
}

void ToggleButton::listenersChanged(const std::string& type)
{
    VeloButton::listenersChanged(type);
    if (type == VeloEvent::TOGGLE && hasEventListener(type))
        addEventListener(Event::TRIGGERED, this, &ToggleButton::onToggle);
    if (type == VeloEvent::PRESSED && hasEventListener(type))
        addEventListener(Event::TRIGGERED, this, &ToggleButton::onPressed);
}

void ToggleButton::onPressed()
{
    if (isSelected())
        return;
    select(true);
    dispatchEventWith(VeloEvent::PRESSED);
}
