#pragma once
#include <cstdint>
#include <string>

// A day of the game's calendar. Months count from 0; days and months that run
// over carry on into the next month or year, so 31 January plus a month is
// 3 March, and day 0 is the last day of the month before.
class Date {
public:
    Date() = default; // 1 January 1970
    Date(int year, int month, int day);

    int year() const;
    int month() const; // 0 to 11
    int day() const; // 1 to 31
    int weekday() const; // 0 is Sunday
    bool isWeekend() const { return weekday() == 0 || weekday() == 6; }

    // Days since 1 January 1970: the difference of two is the days between.
    int dayNumber() const { return _dayNumber; }

    Date plusDays(int days) const;
    Date plusMonths(int months) const { return {year(), month() + months, day()}; }
    Date plusYears(int years) const { return {year() + years, month(), day()}; }

    // Saves hold local midnight. They may have travelled: whichever zone wrote
    // it, any other reads the same day.
    std::int64_t milliseconds() const;
    static Date fromMilliseconds(double milliseconds);
    static Date hereAt(std::int64_t seconds); // since 1970: which day that is on this device
    static Date today();
    static Date tomorrow() { return today().plusDays(1); }
    static Date yesterday() { return today().plusDays(-1); }

    std::string text() const; // "2014-06-01"

    friend bool operator==(const Date&, const Date&) = default;
    friend auto operator<=>(const Date&, const Date&) = default;

private:
    int _dayNumber = 0;
};
