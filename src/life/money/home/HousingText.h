#pragma once
#include <string>

// How homes and the lines of their bills are called, and what these mean.
class HousingText {
public:
    HousingText() = delete;

    static constexpr const char* MIN_BANK_LOAN = "Minimum Bank Loan";
    static constexpr const char* MIN_CASH_PAYMENT = "Minimum Cash Payment";

    static std::string getName(int type);
    static std::string getTitle(const std::string& key);
    static std::string getDescription(const std::string& keyOrTitle); // empty when there is none
};
