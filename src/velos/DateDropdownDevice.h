#pragma once
#include "base/Date.h"
#include "velos/DropdownDevice.h"

// The sheet for a date: a wheel of days and one of months. A birthday needs no
// more; any other date has a wheel of years too.
class DateDropdownDevice : public DropdownDevice {
public:
    struct Years {
        int first, last;
    };
    static constexpr Years NO_YEARS{2012, 2012}; // a leap year, so that 29 February can be chosen

    explicit DateDropdownDevice(const std::string& fontName = {}, Years years = NO_YEARS);

    Date selectedDate() const;
    void setSelectedDate(const Date& date); // where the wheels stand when it opens

private:
    void enableDays();

    const Years _years;
    std::shared_ptr<DropdownDeviceList> _days, _months, _yearWheel;
    int _month = 0, _year; // turned to, not yet chosen
};
