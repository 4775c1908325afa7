#include "life/money/home/HousingText.h"

#include "base/Utils.h"
#include "life/money/home/House.h"
#include "life/money/home/HousingLoan.h"

#include <iterator>

namespace {

struct Line {
    const char* key;
    const char* title;
    const char* description;
};

constexpr Line LINES[]{
    {House::DOWN_PAYMENT, "Down Payment",
        "The portion of the purchase price that you need to pay up front in cash and CPF, that is money not lent by "
        "the bank"},
    {House::STAMP_DUTY, "Stamp Duty", "Government Tax for buying property, must be paid within 14 days"},
    {House::CONVEYANCE_FEE, "Conveyance Fee",
        "Legal fees for carrying out due diligence checks with the government and the seller's lawyer"},
    {House::AGENT_FEE, "Agent Fee", "The fee paid to your real estate agent upon closing the deal"},
    {House::BANK_FEE, "Valuation Fee", "For a licensed valuer to determine the property's market value"},
    {House::RENOVATIONS, "Renovations", ""},
    {House::HOUSEHOLD_ITEMS, "Household Items", ""},
    {House::HOUSING_GRANT, "Less CPF\nHousing Grant",
        "A government housing subsidy (in the form of CPF monies) for eligible buyers of HDB flats only"},
    {House::MONTHLY_MORTGAGE, "Monthly Installment", "The loan amount that you repay the bank every month"},
    {House::PROPERTY_TAX, "Property Tax", "Annual tax on property ownership"},
    {House::INSURANCE, "Housing Insurance", "Includes mortgage insurance, fire and burglary insurance"},
    {House::MAINTENANCE_FEE, "Maintenance Fee",
        "Additional costs for your housing estate and its private facilities (also called the town council fee)"},
};

}

std::string HousingText::getName(int type)
{
    constexpr const char* NAMES[]{"HDB (Resale)", "HDB (New)", "Condominium", "Landed Property"};
    return type >= 0 && type < int(std::size(NAMES)) ? NAMES[type] : "";
}

std::string HousingText::getTitle(const std::string& key)
{
    for (const Line& line : LINES) {
        if (key == line.key)
            return line.title;
    }
    return {};
}

std::string HousingText::getDescription(const std::string& keyOrTitle)
{
    for (const Line& line : LINES) {
        if (keyOrTitle == line.key || keyOrTitle == line.title)
            return line.description;
    }
    if (keyOrTitle == HousingLoan::INTEREST_RATE_TYPE_FIXED)
        return "A fixed rate protects you from fluctuations for the first few years, but is initially higher than a "
               "floating rate.";
    if (keyOrTitle == HousingLoan::INTEREST_RATE_TYPE_FLOATING)
        return "Rates are pegged to Singapore InterBank Offered Rate (SIBOR) and are updated every 3 months.";
    if (keyOrTitle == MIN_BANK_LOAN)
        return "Minimum bank loan amount is " + dollars(House::MIN_LOAN_AMOUNT) + ".";
    if (keyOrTitle == MIN_CASH_PAYMENT)
        return "A minimum of " + std::to_string(House::MIN_CASH_PERCENTAGE_PAYMENT)
            + "% of the purchase price is required to be paid in cash when you finance with a bank loan.";
    return {};
}
