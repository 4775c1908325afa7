#include "velos/Picker.h"

#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/NativePicker.h"
#include "velos/TouchUtils.h"
#include "velos/VelosPicker.h"

std::shared_ptr<Picker> Picker::make(const std::string& fontName, double fontSize, std::shared_ptr<DisplayObject> box)
{
    if (NativePicker::isSupported())
        return std::make_shared<NativePicker>(fontName, fontSize, std::move(box));
    return std::make_shared<VelosPicker>(fontName, fontSize, std::move(box));
}

Picker::Picker(const std::string& fontName, double fontSize, std::shared_ptr<DisplayObject> box)
    : _box(addChild(std::move(box)))
{
    constexpr double MARGIN = 10, ARROW = 40;
    _output = addChild(
        std::make_shared<TextField>(_box->width() - MARGIN - ARROW, fontSize + 2, "Tap to enter", fontName, fontSize));
    _output->setPosition(_box->x() + MARGIN, _box->y() + (_box->height() - _output->height()) / 2 - 0.5);
    _output->setHAlign(TextField::LEFT);
    _output->setAutoScale(true);
    _output->setTouchable(false);
    addEventListener(Event::REMOVED_FROM_STAGE, this, &Picker::deinit);
}

void Picker::setInitialText(const std::string& text, uint32_t color)
{
    _output->setText(text);
    _output->setColor(color);
}

void Picker::setFirstLook(const std::string& item)
{
    const auto found = std::find(_data.begin(), _data.end(), item);
    if (found != _data.end())
        _selectedIndex = int(found - _data.begin());
}

void Picker::init()
{
    _box->addEventListener(TouchEvent::TOUCH, this, &Picker::onTouch);
}

void Picker::deinit()
{
    _box->removeEventListener(TouchEvent::TOUCH, this, &Picker::onTouch);
}

void Picker::onTouch(TouchEvent& event)
{
    if (TouchUtils::checkTouchEnded(event, *_box))
        show();
}

void Picker::setSelectedIndex(int index)
{
    if (_data.empty())
        return;
    _selectedIndex = std::clamp(index, 0, int(_data.size()) - 1);
    _selectedItem = _data[std::size_t(_selectedIndex)];
    setInitialText(_selectedItem);
    dispatchEventWith(Event::CHANGE);
}

void Picker::setSelectedItem(const std::string& item)
{
    const auto found = std::find(_data.begin(), _data.end(), item);
    if (found != _data.end())
        setSelectedIndex(int(found - _data.begin()));
}

const std::string& Picker::fontName() const
{
    return _output->fontName();
}
