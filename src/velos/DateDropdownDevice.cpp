#include "velos/DateDropdownDevice.h"

#include "base/Utils.h"
#include "velos/DropdownDeviceList.h"

DateDropdownDevice::DateDropdownDevice(const std::string& fontName, Years years)
    : DropdownDevice(fontName)
    , _years(years)
    , _year(years.first)
{
    std::vector<std::string> days, months, yearNumbers;
    for (int day = 1; day <= 31; ++day)
        days.push_back(std::to_string(day));
    for (int month = 0; month < 12; ++month)
        months.push_back(Utils::getMonthName(month));
    for (int year = years.first; year <= years.last; ++year)
        yearNumbers.push_back(std::to_string(year));
    _days = std::make_shared<DropdownDeviceList>(60, days, fontName);
    _months = std::make_shared<DropdownDeviceList>(180, months, fontName);
    _yearWheel = std::make_shared<DropdownDeviceList>(90, yearNumbers, fontName);
    _months->setOnChange([this](int month) {
        _month = month;
        enableDays();
    });
    _yearWheel->setOnChange([this](int index) {
        _year = _years.first + index;
        enableDays();
    });
    setLists(yearNumbers.size() > 1 ? std::vector{_days, _months, _yearWheel} : std::vector{_days, _months});
}

void DateDropdownDevice::enableDays()
{
    _days->setEnabled(Date(_year, _month + 1, 0).day());
}

Date DateDropdownDevice::selectedDate() const
{
    // A wheel that still rolled has not yet greyed the days that its month lacks.
    const int year = _years.first + _yearWheel->selectedIndex(), month = _months->selectedIndex();
    return {year, month, std::min(_days->selectedIndex() + 1, Date(year, month + 1, 0).day())};
}

void DateDropdownDevice::setSelectedDate(const Date& date)
{
    _yearWheel->setSelectedIndex(date.year() - _years.first);
    _months->setSelectedIndex(date.month());
    _days->setSelectedIndex(date.day() - 1);
}
