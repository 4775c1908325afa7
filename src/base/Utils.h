#pragma once
#include "base/Date.h"

#include <string>

std::string dollars(double amount); // $1,200

// The small rules that amounts, dates and names follow all over the game.
class Utils {
public:
    Utils() = delete;

    static int getRandomInt(int min, int max); // both ends included
    static double getRandomNumber(double min, double max);

    static Date getLastDayOfMonth(int year, int month) { return {year, month + 1, 0}; }
    static Date getLastDayOfYear(int year) { return {year + 1, 0, 0}; }
    static Date getDateOfNewYear(int year) { return {year + 1, 0, 1}; }
    // Years of 365 days: how long a home was held.
    static int getDateYearDifference(const Date& a, const Date& b);
    static int getDateDaysDifference(const Date& a, const Date& b);

    static std::string getMonthName(int month);
    static std::string getShortMonthName(int month);
    static std::string getMonthAndYear(const Date& date); // JUN '14
    static std::string getDateString(const Date& date, const std::string& separator = "/"); // 01/06/2014

    static int roundToMultiple(int value, int step);
    // -1234.5 with 2 decimals and "$" is -$1,234.50; -1 decimals keeps all.
    static std::string getNumberWithCommas(double value, int decimals = 0, const std::string& prefix = "");
    static std::string getIntStringWithLeadingZero(int number, int width);
    static bool isInRange(int value, int min, int max) { return min <= value && value <= max; }

    static bool isEmail(const std::string& text);
    static std::string capitalizeFirstLetters(const std::string& text);
    static std::string formatSentence(const std::string& text);
};
