#pragma once
#include "base/Utils.h"
#include "life/money/home/House.h"
#include "life/tables/TextTable.h"
#include "life/words/BillText.h"
#include "life/words/MiscText.h"

// How homes and the lines of their bills are called, and what these and a loan's terms mean.
class HousingText : public BillText {
public:
    static constexpr const char* MIN_BANK_LOAN = "Minimum Bank Loan";
    static constexpr const char* MIN_CASH_PAYMENT = "Minimum Cash Payment";

    static std::string getName(int type) { return MiscText::getIndexedText(MiscText::HOMES, type); }
    static std::string getDescription(const std::string& line)
    {
        return fillParameters(BillText::getDescription(line),
            {dollars(House::MIN_LOAN_AMOUNT), std::to_string(House::MIN_CASH_PERCENTAGE_PAYMENT)});
    }
};
