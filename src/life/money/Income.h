#pragma once
#include "base/Date.h"

#include <string>

// Money that comes in, with the reason that decides how it is taxed.
class Income {
public:
    static constexpr const char* TYPE_SALARY = "type_salary";
    static constexpr const char* TYPE_OVERTIME = "type_overtime";
    static constexpr const char* TYPE_END_YEAR_BONUS = "type_end_year_bonus";
    static constexpr const char* TYPE_OTHERS = "type_others";
    static constexpr const char* TYPE_BIRTHDAY = "type_birthday";
    static constexpr const char* TYPE_WEDDING_REIMBURSEMENT = "type_wedding_reimbursement";
    static constexpr const char* TYPE_SELL_HOUSE = "type_sell_house";
    static constexpr const char* TYPE_SELL_CAR = "type_sell_car";
    static constexpr const char* TYPE_KID_GIVES_MONEY = "type_kid_gives_money";
    static constexpr const char* TYPE_SPOUSE_HOUSING_CONTRIBUTION = "type_spouse_housing_contribution";
    static constexpr const char* TYPE_SPOUSE_CAR_CONTRIBUTION = "type_spouse_car_contribution";
    static constexpr const char* TYPE_NON_TAXABLE = "type_non_taxable";
    static constexpr const char* TYPE_HACK = "type_hack";
    static constexpr const char* TYPE_RETRENCHMENT = "type_retrenchment";

    Income(const Date& date, std::string title, int amount, std::string type);

    const Date& date() const { return _date; }
    const std::string& title() const { return _title; }
    int amount() const { return _amount; }
    const std::string& type() const { return _type; }

    // The line of the tax form that money of this type belongs to.
    static std::string getIncomeTaxType(const std::string& type);

private:
    Date _date;
    std::string _title;
    int _amount;
    std::string _type;
};
