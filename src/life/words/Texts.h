#pragma once
#include "life/tables/TextTable.h"

// Everything that people say, with the names and amounts of this life.
class Texts {
public:
    Texts() = delete;

    static constexpr const char* CPF_ORDINARY_ACCOUNT = "Ordinary Account";
    static constexpr const char* CPF_SPECIAL_ACCOUNT = "Special Account";
    static constexpr const char* CPF_MEDISAVE_ACCOUNT = "Medisave Account";
    static constexpr const char* COLLEGE_LOAN = "Tuition Fee Loan";
    static constexpr const char* HOUSING_LOAN = "Housing Loan";
    static constexpr const char* CAR_LOAN = "Car Loan";
    static constexpr const char* STOCKS = "Stocks";
    static constexpr const char* EXPENSE_HELPER = "Family Helper";
    static constexpr const char* EXPENSE_INFANT_CARE = "Infant Care";

    static constexpr const char* CHAT_TRAVEL_FALL_SICK_1 = "travelFallSick1";
    static constexpr const char* CHAT_TRAVEL_FALL_SICK_2 = "travelFallSick2";
    static constexpr const char* CHAT_TRAVEL_FALL_SICK_3 = "travelFallSick3";
    static constexpr const char* SPOUSE_SPLIT_COST_INFO = "spouseSplitCostInfo";
    static constexpr const char* DOUBLE_COST_INFO = "doubleCostInfo";

    static void parseLoadedData(const std::string& table, const std::string& text);
    static bool has(const std::string& id);

    // A chat line as it is said now. The index names a child or a pet.
    template <class... Values>
    static std::string getChat(const std::string& id, int index = 0, const Values&... values)
    {
        return chat(id, index, {parameterText(values)...});
    }

    static std::string parsePlayerName(std::string text);
    static std::string parseSpouseName(std::string text);
    static std::string parseKidName(std::string text, int kid);
    static std::string parseKidHisOrHer(std::string text, int kid);
    static std::string parsePetName(std::string text, int pet);
    // "<inflate>$45</inflate>" is what cost $45 in 2013, at today's prices.
    static std::string parseInflatedAmount(std::string text);
    // What debts on a credit card cost: "<cardInterest>" a month, "<cardYearlyInterest>",
    // and "<cardLateCharge>".
    static std::string parseCardTerms(std::string text);

    // Never the player's own name. Without chance, the first friends who marry.
    static std::string getRandomName(bool random = true);
    static std::string getPossessiveTerm(const std::string& name);

    // What a friend's last line spoke of: the party, and the country to travel to.
    static const std::string& currentCelebtrationType();
    static std::string getCurrentCountry();
    static std::string getCurrentSpouseCountry();
    static int getCountryCost();

private:
    static std::string chat(const std::string& id, int index, const std::vector<std::string>& values);
};
