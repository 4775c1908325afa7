#include "life/words/Warnings.h"

#include "base/Text.h"
#include "base/Utils.h"

#include <map>

std::string Warnings::getWarningMessage(const std::string& id, int amount)
{
    static const std::map<std::string, std::string> MESSAGES{
        {ID_NOT_ENOUGH_MONEY, "Not enough money!"},
        {ID_NOT_ENOUGH_MONEY_2, "Not enough money!\nYou only have <amount>."},
        {ID_BANKRUPT_WARNING,
            "Be careful!\nThe Simulator will end if you use up all your savings and spend more than you can earn!"},
        {ID_BANKRUPT_WARNING_2,
            "To help you with this,\nthe wallet will show you the total expenses incurred under Lifestyle!"},
        {ID_CREDIT_CARD_INCOME_REQUIREMENT_NOT_MET, "Income requirement not met."},
        {ID_ALREADY_OWN_HOUSE, "You already own a property."},
        {ID_ALREADY_OWN_HDB, "You already own a HDB flat."},
        {ID_NOT_35_OR_MARRIED, "You must be at least 35 years old or married."},
        {ID_ABOVE_INCOME_CEILING,
            "Your aggregate gross monthly income with your spouse has exceeded the HDB (new flat) income ceiling of "
            "$10,000."},
        {ID_ELIGIBILITY_HDB_NEW,
            "For a new HDB,\nplease note the requirements:\n1. Does not own any HDB\n2. Is Married or at least 35 "
            "years old\n"},
        {ID_ELIGIBILITY_HDB_NEW_2,
            "3. If single, monthly salary must not be over $5,000.\nIf married, combined monthly salary must not be "
            "over $10,000."},
        {ID_ELIGIBILITY_HDB_RESALE,
            "For a resale HDB,\nplease note the requirements:\n1. Does not own any HDB\n2. Is Married or at least 35 "
            "years old"},
        {ID_DEBT_SERVICING_INFO,
            "Note that your total monthly outstanding debt obligations must not exceed 60% of your gross monthly "
            "income."},
        {ID_NOT_ENOUGH_MONEY_FOR_STAMP_DUTY, "You do not have enough money to pay for stamp duty."},
        {ID_MINIMUM_OCCUPATION_PERIOD,
            "You can only sell your house after completing the minimum occupation period, which is five years for HDB "
            "flats."},
        {ID_CHOOSE_ONE, "Please choose a choice to proceed."},
        {ID_HOUSING_NOT_ENOUGH_CASH_CPF_FOR_DOWNPAYMENT, "You do not have enough money for the Down Payment."},
        {ID_HOUSING_NOT_ENOUGH_CASH_SAVINGS,
            "You do not have enough Cash/Savings to pay for the downpayment and extra expenses."},
        {ID_HOUSING_NOT_ENOUGH_CASH_FOR_DOWNPAYMENT,
            "You do not have enough Cash/Savings for downpayment. Use more CPF."},
        {ID_HOUSING_NOT_ENOUGH_CPF_FOR_DOWNPAYMENT,
            "You do not have enough CPF for down payment. Use more Cash/Savings."},
        {ID_DEBT_SERVICING_RATIO_EXCEEDED,
            "YOU CANNOT AFFORD IT!\nYour total monthly outstanding debt obligations will exceed 60% of your gross "
            "monthly income."},
        {ID_USED_SAVINGS,
            "You have used\n<amount> from your savings.\nAmount deducted from your savings will be indicated in blue."},
        {ID_NEGATIVE_CASHFLOW, "You are spending more than you earn each month, be careful of running out of money!"},
        {ID_SELL_ASSETS, "No more money left. Time to sell house."},
        {ID_CPF_ADDED_BACK,
            "<amount> has been returned to\nyour CPF Ordinary Account\n(money that you used plus interest)."},
        {ID_YOU_ARE_BROKE, "You no longer have any money to support your lifestyle and pay your debts."},
        {ID_CASHFLOW_UNHEALTHY,
            "You have less than six months of expenses left in your cash and savings.\nTo avoid going broke, you need "
            "to start reducing your expenses."},
        {ID_EXPENSES_CUT,
            "You have less than two months of expenses left in your cash and savings.\nTo avoid going broke, your "
            "expenses are automatically reduced to the minimum."},
        {ID_NOT_ENOUGH_CPF_FOR_MONTHLY_MORTGAGE,
            "You have insufficient funds in your CPF Ordinary Account to pay your monthly installment, it will be "
            "deducted from your cash and savings instead."},
        {ID_CAR_NOT_ENOUGH_CASH_SAVINGS_FOR_DOWNPAYMENT, "You do not have enough money for the Down Payment."},
        {ID_PAST_ENTRY_AGE, "Your age is past the entry age of this category."},
        {ID_SELECT_ANSWER, "Please select an answer."},
        {ID_NOT_ENOUGH_MONEY_TO_BUY_STOCKS, "You do not have enough money to buy the minimum of 1000 shares."},
        {ID_NO_SHARES_TO_SELL, "You do not have any shares to sell."},
        {ID_RETIRE, "You have retired."},
        {ID_RETURN_TO_WORK, "You have returned to work."},
        {ID_CANNOT_RETIRE, "You cannot retire in this chapter."},
        {ID_PREGNANT_CANT_GIVE_KIDNEY, "You can't be a kidney donor while pregnant."},
        {ID_NOT_HEALTHY_ENOUGH, "You are not healthy enough!"},
    };
    const auto message = MESSAGES.find(id);
    if (message == MESSAGES.end())
        return "Oops!";
    return replaceAll(message->second, "<amount>", dollars(amount));
}
