#pragma once
#include "base/Date.h"
#include "stage/Container.h"
#include "velos/DateDropdownDevice.h"

class Quad;
class TextField;
class TouchEvent;

// A field for a birthday, "29 February", or with a range of years for any other
// date: "29 February 2040". Says CHANGE when the player has chosen another.
class DatePicker : public Container {
public:
    DatePicker(double width, const Date& date, const std::string& fontName = {}, double fontSize = 24,
        uint32_t color = 0, double padding = 10, DateDropdownDevice::Years years = DateDropdownDevice::NO_YEARS);

    void init(); // reacts to taps, until it leaves the stage
    void deinit();

    const Date& selectedDate() const { return _date; }
    void setSelectedDate(const Date& date);

private:
    void onTouch(TouchEvent& event);
    void onChange();

    std::shared_ptr<TextField> _text;
    std::shared_ptr<Quad> _touchQuad;
    std::shared_ptr<DateDropdownDevice> _device;
    const bool _hasYear;
    Date _date;
};
