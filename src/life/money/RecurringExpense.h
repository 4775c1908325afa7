#pragma once
#include "life/ILoadable.h"

#include <optional>
#include <string>
#include <vector>

// Something that the player pays for every month: food, a hobby, a child's
// school, an installment. Its id may end in the number of the child, pet, car,
// home or policy that it belongs to: "id_kid_primary0".
class RecurringExpense : public ILoadable {
public:
    static constexpr const char* ID_FOOD = "id_food";
    static constexpr const char* ID_TRANSPORT = "id_transport";
    static constexpr const char* ID_SHOPPING = "id_shopping";
    static constexpr const char* ID_ENTERTAINMENT = "id_entertainment";
    static constexpr const char* ID_SPORTS = "id_sports";
    static constexpr const char* ID_HOBBY = "id_hobby";
    static constexpr const char* ID_PARENTS_ALLOWANCE = "id_parents_allowance";
    static constexpr const char* ID_KIDS_ALLOWANCE = "id_kids_allowance";
    static constexpr const char* ID_ACCIDENT_INSURANCE = "id_accident_insurance";
    static constexpr const char* ID_INTEGRATED_SHIELD = "id_integrated_shield";
    static constexpr const char* ID_EARLY_CRITICAL_ILLNESS = "id_early_critical_illness";
    static constexpr const char* ID_LATE_CRITICAL_ILLNESS = "id_late_critical_illness";
    static constexpr const char* ID_LIFE_INSURANCE_WHOLE = "id_life_insurance_whole";
    static constexpr const char* ID_LIFE_INSURANCE_TERM = "id_life_insurance_term";
    static constexpr const char* ID_DAD_INSURANCE = "id_dad_insurance";
    static constexpr const char* ID_INCOME_TAX_INSTALLMENT = "id_income_tax_installment";
    static constexpr const char* ID_COLLEGE_LOAN_INSTALLMENT = "id_college_loan_installment";
    static constexpr const char* ID_HOUSING_LOAN_INSTALLMENT = "id_housing_loan_installment";
    static constexpr const char* ID_CAR_LOAN_INSTALLMENT = "id_car_loan_installment";
    static constexpr const char* ID_DAD_DIALYSIS_PAYMENT = "id_dad_dialysis";
    static constexpr const char* ID_PET_FOOD = "id_pet_food";
    static constexpr const char* ID_KID_CARE = "id_kid_care";
    static constexpr const char* ID_KID_EXPENSE = "id_kids_expense";
    static constexpr const char* ID_KID_NECESSITIES = "id_kid_necessities";
    static constexpr const char* ID_KID_PRESCHOOL = "id_kid_preschool";
    static constexpr const char* ID_KID_ENRICHMENT = "id_kid_enrichment";
    static constexpr const char* ID_KID_PRIMARY = "id_kid_primary";
    static constexpr const char* ID_KID_SECONDARY = "id_kid_secondary";
    static constexpr const char* ID_KID_JC = "id_kid_jc";
    static constexpr const char* ID_KID_POLY = "id_kid_poly";
    static constexpr const char* ID_KID_UNI = "id_kid_uni";
    static constexpr const char* ID_KID_TRANSPORT = "id_kid_transport";
    static constexpr const char* ID_KID_LAPTOP = "id_kid_laptop";

    RecurringExpense() = default; // to be loaded
    RecurringExpense(const std::string& id, int amount, int baseYear, const std::optional<std::string>& title = {});

    void changeAmount(int amount, int year);
    void pay();
    void inflate();
    // What the player feels of it: half of it where a working spouse pays the rest.
    int getSpecialAmount() const;

    const std::string& id() const { return _id; }
    std::string title() const { return _title.value_or(""); }
    void setTitle(const std::string& title) { _title = title; }
    int amount() const { return _amount; }
    int baseAmount() const { return _baseAmount; }
    std::string category() const { return _category.value_or(""); }
    bool isUsingCreditCard() const { return _isUsingCreditCard; }
    void setIsUsingCreditCard(bool isUsing) { _isUsingCreditCard = isUsing; }
    bool allowDelete() const { return false; }
    bool allowCreditCard() const;

    void reset() override { *this = {}; }
    Tree save() const override;
    void load(const Tree& tree) override;

    // What the table offers and allows for an expense, in today's prices.
    static void parseLoadedData(const std::string& table, const std::string& text);
    static int getMin(const std::string& id);
    static int getPoint1(const std::string& id);
    static int getPoint2(const std::string& id);
    static int getMax(const std::string& id);
    static int getStep(const std::string& id);
    static int getDefault(const std::string& id);
    static int getDangerAmount(const std::string& id); // more than this is worth a word
    static bool isDoubleExpense(const std::string& id); // feeds a spouse who doesn't work, too
    static std::vector<std::string> getDoubleExpenseIds();
    static std::vector<std::string> getSharedExpenseIds(); // for a child, halved with a working spouse

    static std::string getBaseId(const std::string& id); // without the number at its end
    static std::optional<std::string> getTitle(
        const std::string& baseId, const std::string& param0 = "", const std::string& param1 = "");
    static std::string getBlurb(const std::string& id); // the small print in the wallet

private:
    std::string _id;
    std::optional<std::string> _title;
    int _baseAmount = 0;
    int _baseYear = 0;
    int _amount = 0;
    std::optional<std::string> _category;
    bool _isUsingCreditCard = false;
};
