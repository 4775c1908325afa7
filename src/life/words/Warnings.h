/*
 * Names the warnings by id and turns an id into the sentence to show. The sentences come from
 * loaded data, so parseLoadedData() has to run before has() or getWarningMessage() can find
 * anything. Until then every id is unknown and gives the fallback. All calls work on one table
 * that the whole program shares.
 */
#pragma once
#include <string>

// The short warnings with a single button: what went wrong, in the player's
// words. Whoever checks something answers with these words, or with none.
class Warnings {
public:
    // There is nothing to construct, as all members are static.
    Warnings() = delete;

    // The values are keys into the loaded texts and mix several spellings: snake case, camel case,
    // and an id_ prefix. A new one has to match the key in the data letter by letter, since a key
    // that isn't found raises no error and only shows as the fallback.
    static constexpr const char* ID_NOT_ENOUGH_MONEY = "not_enough_money";
    // An id that ends in _2 is a key of its own: the lookup doesn't go from one to the other when
    // a text is absent.
    static constexpr const char* ID_NOT_ENOUGH_MONEY_2 = "not_enough_money_2";
    static constexpr const char* ID_BANKRUPT_WARNING = "bankrupt_warning";
    static constexpr const char* ID_BANKRUPT_WARNING_2 = "bankrupt_warning_2";
    static constexpr const char* ID_CREDIT_CARD_INCOME_REQUIREMENT_NOT_MET = "credit_card_income_requirement_not_met";
    static constexpr const char* ID_ALREADY_OWN_HOUSE = "already_own_house";
    static constexpr const char* ID_ALREADY_OWN_HDB = "already_own_hdb";
    static constexpr const char* ID_NOT_35_OR_MARRIED = "not_35_or_married";
    static constexpr const char* ID_ABOVE_INCOME_CEILING = "above_income_ceiling";
    static constexpr const char* ID_ELIGIBILITY_HDB_NEW = "eligibility_hdb_new";
    static constexpr const char* ID_ELIGIBILITY_HDB_NEW_2 = "eligibility_hdb_new_2";
    static constexpr const char* ID_ELIGIBILITY_HDB_RESALE = "eligibility_hdb_resale";
    // The constant and its key differ here: the text stands under debt_servicing_ratio, apart from
    // debtServicingRatioExceeded further down.
    static constexpr const char* ID_DEBT_SERVICING_INFO = "debt_servicing_ratio";
    static constexpr const char* ID_NOT_ENOUGH_MONEY_FOR_STAMP_DUTY = "not_enough_money_for_stamp_duty";
    static constexpr const char* ID_MINIMUM_OCCUPATION_PERIOD = "minimum_occupation_period";
    static constexpr const char* ID_CHOOSE_ONE = "chooseOne";
    // Of the four housing keys from here on, the second is in snake case and the others in camel
    // case, so the spelling can't be taken from a neighbour.
    static constexpr const char* ID_HOUSING_NOT_ENOUGH_CASH_CPF_FOR_DOWNPAYMENT
        = "housingNotEnoughCashCpfForDownpayment";
    static constexpr const char* ID_HOUSING_NOT_ENOUGH_CASH_SAVINGS = "housing_not_enough_cash_savings";
    static constexpr const char* ID_HOUSING_NOT_ENOUGH_CASH_FOR_DOWNPAYMENT = "housingNotEnoughCashForDownpayment";
    static constexpr const char* ID_HOUSING_NOT_ENOUGH_CPF_FOR_DOWNPAYMENT = "housingNotEnoughCpfForDownpayment";
    static constexpr const char* ID_DEBT_SERVICING_RATIO_EXCEEDED = "debtServicingRatioExceeded";
    // Here the prefix id_ is part of the key itself and can't be dropped.
    static constexpr const char* ID_USED_SAVINGS = "id_used_savings";
    static constexpr const char* ID_NEGATIVE_CASHFLOW = "id_negative_cashflow";
    static constexpr const char* ID_SELL_ASSETS = "id_sell_assets";
    static constexpr const char* ID_CPF_ADDED_BACK = "id_cpf_added_back";
    static constexpr const char* ID_YOU_ARE_BROKE = "id_you_are_broke";
    static constexpr const char* ID_CASHFLOW_UNHEALTHY = "id_cashflow_unhealthy";
    static constexpr const char* ID_EXPENSES_CUT = "id_expenses_cut";
    static constexpr const char* ID_NOT_ENOUGH_CPF_FOR_MONTHLY_MORTGAGE = "id_not_enough_cpf_for_monthly_mortgage";
    static constexpr const char* ID_CAR_NOT_ENOUGH_CASH_SAVINGS_FOR_DOWNPAYMENT
        = "carNotEnoughCashSavingsForDownpayment";
    static constexpr const char* ID_PAST_ENTRY_AGE = "past_entry_age";
    static constexpr const char* ID_SELECT_ANSWER = "selectAnswer";
    static constexpr const char* ID_NOT_ENOUGH_MONEY_TO_BUY_STOCKS = "notEnoughMoneyToBuyStocks";
    static constexpr const char* ID_NO_SHARES_TO_SELL = "noSharesToSell";
    static constexpr const char* ID_RETIRE = "id_retire";
    static constexpr const char* ID_RETURN_TO_WORK = "id_return_to_work";
    static constexpr const char* ID_CANNOT_RETIRE = "id_cannot_retire";
    static constexpr const char* ID_PREGNANT_CANT_GIVE_KIDNEY = "id_pregnant_cant_give_kidney";
    static constexpr const char* ID_NOT_HEALTHY_ENOUGH = "id_not_healthy_enough";

    // The table's name is not used. A second call drops the texts of the first.
    static void parseLoadedData(const std::string& table, const std::string& text);
    // For callers who need to know beforehand whether they would get a real text or the fallback.
    static bool has(const std::string& id);

    // An amount stands in some of them. An unknown id says "Oops!".
    static std::string getWarningMessage(const std::string& id, int amount = 0);
};
