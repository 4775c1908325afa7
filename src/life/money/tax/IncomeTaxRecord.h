/*
 * Defines the ids of the tax form's lines and the dated record that carries one of them with an
 * amount. IncomeTax inherits the ids, keeps a list of records and picks them out by type and by
 * the year of their date. Some lines are sums of records, others are worked out from the player's
 * situation.
 */
#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"

#include <string>

// The lines of the tax form. Saves hold these ids, spelled as they are.
struct IncomeTaxLine {
    // Ids are compared by their text, so a record loaded from a save matches the constant it was
    // made from.
    static constexpr const char* EMPLOYMENT_INCOME_SALARY = "employment_income_salary";
    static constexpr const char* EMPLOYMENT_INCOME_BONUS = "employment_income_bonus";
    static constexpr const char* EMPLOYMENT_INCOME_DIRECTOR_FEE = "employment_income_director_fee";
    static constexpr const char* EMPLOYMENT_INCOME_COMMISION = "employment_income_commision";
    static constexpr const char* EMPLOYMENT_INCOME_OTHERS = "employment_income_others";
    static constexpr const char* OTHER_INCOME_DIVIDENDS = "other_income_dividends";
    static constexpr const char* OTHER_INCOME_INTEREST = "other_income_interest";
    static constexpr const char* OTHER_INCOME_RENT = "other_income_rent";
    static constexpr const char* OTHER_INCOME_ROYALTY = "other_income_royalty";
    static constexpr const char* OTHER_INCOME_OTHER = "other_income_other";
    static constexpr const char* BIZ_PARTNERSHIP = "biz_partnership";
    static constexpr const char* BIZ_SELF_EMPLOYED = "biz_self_employed";
    static constexpr const char* RELIEF_EARNED_INCOME = "relief_earned_income";
    static constexpr const char* RELIEF_SPOUSE_RELIEF = "relief_spouse_relief";
    static constexpr const char* RELIEF_CHILD_RELIEF = "relief_child_relief";
    static constexpr const char* RELIEF_WORKING_MOTHER = "relief_working_monther";
    static constexpr const char* RELIEF_PARENT_RELIEF = "relief_parent_relief";
    // Unlike the other reliefs, this one is summed from records, as the salary is.
    static constexpr const char* RELIEF_CPF_RELIEF = "relief_cpf_relief";
    static constexpr const char* RELIEF_DONATION = "relief_donation";
    // The dollars actually given. RELIEF_DONATION is worked out from their sum and is not itself
    // looked up in the records.
    static constexpr const char* DONATION_CHARITY = "donation_charity";
    static constexpr const char* INCOME_NON_TAXABLE = "income_non_taxable"; // never recorded
};

// Something that the taxman will want to know at the end of the year: an
// income, a relief or a donation.
class IncomeTaxRecord : public ILoadable {
public:
    IncomeTaxRecord() = default; // to be loaded
    IncomeTaxRecord(const Date& date, std::string type, int amount);

    // Only the year decides which assessment counts the record; the full date serves to sort the
    // list.
    const Date& date() const { return _date; }
    const std::string& type() const { return _type; }
    int amount() const { return _amount; }

    // Nothing to clear: load() assigns all three fields.
    void reset() override {}
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    Date _date;
    std::string _type;
    int _amount = 0;
};
