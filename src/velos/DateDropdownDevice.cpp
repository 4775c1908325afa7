#include "velos/DateDropdownDevice.h"

#include "base/Utils.h"
#include "velos/DropdownDeviceList.h"

namespace {

constexpr int LEAP_YEAR = 2012;

}

DateDropdownDevice::DateDropdownDevice(const std::string& fontName)
    : DropdownDevice(fontName)
{
    std::vector<std::string> days, months;
    for (int day = 1; day <= 31; ++day)
        days.push_back(std::to_string(day));
    for (int month = 0; month < 12; ++month)
        months.push_back(Utils::getMonthName(month));
    _days = std::make_shared<DropdownDeviceList>(60, days, fontName);
    _months = std::make_shared<DropdownDeviceList>(180, months, fontName);
    _months->setOnChange([this](int month) { _days->setEnabled(Date(LEAP_YEAR, month + 1, 0).day()); });
    setLists({_days, _months});
}

Date DateDropdownDevice::selectedDate() const
{
    return {LEAP_YEAR, _months->selectedIndex(), _days->selectedIndex() + 1};
}
