#pragma once
#include "base/Date.h"
#include "velos/DropdownDevice.h"

// The sheet for a birthday: a wheel of days and one of months.
class DateDropdownDevice : public DropdownDevice {
public:
    explicit DateDropdownDevice(const std::string& fontName = {});

    Date selectedDate() const; // in a leap year, so that 29 February can be chosen

private:
    std::shared_ptr<DropdownDeviceList> _days, _months;
};
