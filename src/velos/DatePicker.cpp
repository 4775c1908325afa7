#include "velos/DatePicker.h"

#include "base/Utils.h"
#include "stage/Quad.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/TouchUtils.h"

DatePicker::DatePicker(double width, const Date& date, const std::string& fontName, double fontSize, uint32_t color,
    double padding, DateDropdownDevice::Years years)
    : _text(addChild(std::make_shared<TextField>(width - 2 * padding, fontSize + 2, "", fontName, fontSize, color)))
    , _device(std::make_shared<DateDropdownDevice>(fontName, years))
    , _hasYear(years.first < years.last)
{
    constexpr double SLIP = 5;
    _text->setX(padding);
    _text->setHAlign(TextField::LEFT);
    _text->setAutoScale(true);
    _text->setTouchable(false);
    _touchQuad = addChild(std::make_shared<Quad>(width, _text->height() + 2 * SLIP, 0));
    _touchQuad->setY(-SLIP);
    _touchQuad->setAlpha(0);
    setSelectedDate(date);
    addEventListener(Event::REMOVED_FROM_STAGE, this, &DatePicker::deinit);
}

void DatePicker::init()
{
    addEventListener(TouchEvent::TOUCH, this, &DatePicker::onTouch);
    _device->addEventListener(Event::CHANGE, this, &DatePicker::onChange);
}

void DatePicker::deinit()
{
    removeEventListener(TouchEvent::TOUCH, this, &DatePicker::onTouch);
    _device->removeEventListener(Event::CHANGE, this, &DatePicker::onChange);
    _device->removeFromParent();
}

void DatePicker::setSelectedDate(const Date& date)
{
    _date = date;
    _text->setText(std::to_string(date.day()) + " " + Utils::getMonthName(date.month())
        + (_hasYear ? " " + std::to_string(date.year()) : ""));
}

void DatePicker::onTouch(TouchEvent& event)
{
    if (!TouchUtils::checkTouchEnded(event, *_touchQuad))
        return;
    _device->setSelectedDate(_date);
    _device->show();
}

void DatePicker::onChange()
{
    setSelectedDate(_device->selectedDate());
    dispatchEventWith(Event::CHANGE);
}
