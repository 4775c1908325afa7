#pragma once
#include "base/Date.h"

#include <string>

// Something that the player pays for once. The category only matters to a
// credit card, which gives discounts by it.
class Expense {
public:
    static constexpr const char* CATEGORY_DINING = "dining";
    static constexpr const char* CATEGORY_ENTERTAINMENT = "entertainment";
    static constexpr const char* CATEGORY_SPORTS = "sports";
    static constexpr const char* CATEGORY_TRANSPORT = "transport";
    static constexpr const char* CATEGORY_SHOPPING = "shopping";
    static constexpr const char* CATEGORY_TRAVEL = "travel";
    static constexpr const char* CATEGORY_MEDICAL = "medical";
    static constexpr const char* CATEGORY_OTHERS = "others";

    // Told to whoever pays: an expense that is due even if it leaves debts.
    static constexpr bool FORCED = true;

    Expense(const Date& date, std::string title, int amount, std::string category = CATEGORY_OTHERS);

    const Date& date() const { return _date; }
    const std::string& title() const { return _title; }
    int amount() const { return _amount; }
    const std::string& category() const { return _category; }

    void applyDiscount(int percent);

private:
    Date _date;
    std::string _title;
    int _amount;
    std::string _category;
};
