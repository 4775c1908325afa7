#pragma once
#include "life/tables/Table1K.h"

// Nearly everything that the game says, and much of what it does, stands in the
// tables of data/sysdata/. They are read once, when the program starts.
class SystemData {
public:
    SystemData() = delete;

    static constexpr const char* CREDIT_CARDS = "CreditCards";
    static constexpr const char* CAREER_LADDERS = "CareerLadders";
    static constexpr const char* ACTIVITIES = "Activities"; // with friends
    static constexpr const char* OCCUPATIONS = "Occupations";

    static constexpr const char* COL_ID = "ID";
    static constexpr const char* COL_NAME = "Name";
    static constexpr const char* COL_RANK = "Rank";
    static constexpr const char* COL_OCCUPATION_NAME = "Occupation Name";
    static constexpr const char* COL_RANK_TITLE = "Rank Title";
    static constexpr const char* COL_MIN_EXPERIENCE = "Min Experience";
    static constexpr const char* COL_MAX_EXPERIENCE = "Max Experience";
    static constexpr const char* COL_MIN_SALARY = "Min Salary";
    static constexpr const char* COL_MAX_SALARY = "Max Salary";
    static constexpr const char* COL_ATTRIBUTE_REQUIREMENT = "Attribute Requirement";
    static constexpr const char* COL_ANNUAL_INCOME_REQUIREMENT = "Annual Income Requirement";
    static constexpr const char* COL_ANNUAL_FEE = "Annual Fee";
    static constexpr const char* COL_ANNUAL_FEE_WAIVER = "Annual Fee Waiver";
    static constexpr const char* COL_CREDIT_CARD_LIMIT = "Credit Card Limit";
    static constexpr const char* COL_INTEREST = "Interest"; // percent a month

    static constexpr const char* COL_COST = "Cost";
    static constexpr const char* COL_SOCIAL = "Social"; // points for it
    static constexpr const char* COL_BENEFITS = "Benefits";
    static constexpr const char* COL_FEEDBACK = "Feedback"; // to whoever has got the card

    // Reads all tables and hands each to the class that knows it.
    static void init();
    static std::vector<std::string> tableNames();

    // Look-ups in the three tables with typed columns: nothing for what they
    // don't hold.
    static Cell getPropertyById(const std::string& table, int row, const std::string& column);
    static Cell getPropertyByName(const std::string& table, const std::string& name, const std::string& column);
    static const Record* getObject(const std::string& table, const std::vector<Key>& keys);
    static Cell getProperty(const std::string& table, const std::vector<Key>& keys, const std::string& column);
    static std::vector<Cell> getAllProperty(const std::string& table, const std::string& column);

    static void parseTypedTable(const std::string& table, const std::string& text);
};
