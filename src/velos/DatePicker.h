#pragma once
#include "base/Date.h"
#include "stage/Container.h"

class DateDropdownDevice;
class Quad;
class TextField;
class TouchEvent;

// A field for a birthday, day and month: "29 February".
class DatePicker : public Container {
public:
    DatePicker(double width, const Date& date, const std::string& fontName = {}, double fontSize = 24,
        uint32_t color = 0, double padding = 10);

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
    Date _date;
};
