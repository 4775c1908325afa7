#pragma once
#include "life/tables/TextTable.h"

// The titles under which money comes in, as the wallet lists them.
class IncomeTitle {
public:
    IncomeTitle() = delete;

    static void parseLoadedData(const std::string& table, const std::string& text);
    static bool has(const std::string& key);

    template <class... Values>
    static std::string getTitle(const std::string& key, const Values&... values)
    {
        return get(key, {parameterText(values)...});
    }

    static constexpr const char* SALARY = "salary";
    static constexpr const char* WORK_OVERTIME = "workOvertime";
    static constexpr const char* BONUS = "bonus";
    static constexpr const char* BIRTHDAY = "birthday";
    static constexpr const char* RETRENCH_PAYMENT = "retrenchPayment";
    static constexpr const char* BABY_BONUS = "babyBonus";
    static constexpr const char* KID_GIVES = "kidGives";
    static constexpr const char* SPOUSE_CONTRIBUTION_CAR = "spouseContributionCar";
    static constexpr const char* SELL_CAR = "sellCar";
    static constexpr const char* SPOUSE_CONTRIBUTION_HOUSE = "spouseContributionHouse";
    static constexpr const char* SELL_HOUSE = "sellHouse";
    static constexpr const char* SELL_SHARES = "sellShares";

private:
    static std::string get(const std::string& key, const std::vector<std::string>& values);
};
