#pragma once
#include "life/tables/TextTable.h"

// Every title, label, hint and message of the decisions that fill several
// pages: a home, a car, a policy.
class FlowText {
public:
    FlowText() = delete;

    static void parseLoadedData(const std::string& table, const std::string& text);

    // "<param0>" becomes the first value, "<yearsSuffix>" the word for as many
    // years as the first value says.
    template <class... Values>
    static std::string getText(const std::string& id, const Values&... values)
    {
        return get(id, {parameterText(values)...});
    }

// Read from the table by the build: "carMonthly" is CAR_MONTHLY.
#include "life/words/FlowTextIds.inc"

    // The integrated shield plan.
    static constexpr const char* INTEGRATED_SHIELD_CLASS_A_TITLE = "integratedShieldClassATitle";

    // Selling the home.
    static constexpr const char* SELL_HOUSE_SELLER_STAMP_DUTY = "sellhouseSellerStampDuty";

    // Texts of several flows.
    static constexpr const char* YEARS = "yearsSuffix";
    static constexpr const char* CASH = "commonCash";
    static constexpr const char* SAVINGS = "commonSavings";
    static constexpr const char* CPF = "commonCpf";
    static constexpr const char* INCOME = "commonIncome";

private:
    static std::string get(const std::string& id, const std::vector<std::string>& values);
};
