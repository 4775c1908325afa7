#pragma once
#include "life/tables/TextTable.h"

// The titles under which money is spent, as the wallet lists them.
class ExpenseTitle {
public:
    ExpenseTitle() = delete;

    static void parseLoadedData(const std::string& table, const std::string& text);
    static bool has(const std::string& key);

    template <class... Values>
    static std::string getTitle(const std::string& key, const Values&... values)
    {
        return get(key, {parameterText(values)...});
    }

    static constexpr const char* FOOD = "food";
    static constexpr const char* TRANSPORT = "transport";
    static constexpr const char* SHOPPING = "shopping";
    static constexpr const char* BILLS = "bills";
    static constexpr const char* SPORTS = "sports";
    static constexpr const char* PARENTS_ALLOWANCE = "parentsAllowance";
    static constexpr const char* CREDIT_CARD_BILL = "creditCardBill";
    static constexpr const char* CREDIT_CARD_ANNUAL_FEE = "creditCardAnnualFee";
    static constexpr const char* LATE_PAYMENT_CHARGE = "latePaymentCharge";
    static constexpr const char* CREDIT_CARD_INTEREST = "creditCardInterest";
    static constexpr const char* PERSONAL_ACCIDENT_INSURANCE = "personalAccidentInsurance";
    static constexpr const char* INTEGRATED_SHIELD_INSURANCE = "integratedShieldInsurance";
    static constexpr const char* EARLY_CRITICAL_ILLNESS_INSURANCE = "earlyCriticalIllnessInsurance";
    static constexpr const char* LATE_CRITICAL_ILLNESS_INSURANCE = "lateCriticalIllnessInsurance";
    static constexpr const char* LIFE_INSURANCE_WHOLE = "lifeInsuranceWhole";
    static constexpr const char* LIFE_INSURANCE_TERM = "lifeInsuranceTerm";
    static constexpr const char* DAD_HEALTH_INSURANCE = "dadHealthInsurance";
    static constexpr const char* INCOME_TAX_INSTALLMENT = "incomeTaxInstallment";
    static constexpr const char* KID_EXPENSES = "kidExpenses";
    static constexpr const char* KID_NECESSITIES = "kidNecessities";
    static constexpr const char* KIDS_ALLOWANCE = "kidsAllowance";
    static constexpr const char* KID_PRESCHOOL_EDUCATION = "kidPreschoolEducation";
    static constexpr const char* KID_ENRICHMENT = "kidEnrichment";
    static constexpr const char* KID_PRIMARY_SCHOOL_EDUCATION = "kidPrimarySchoolEducation";
    static constexpr const char* KID_SECONDARY_SCHOOL_EDUCATION = "kidSecondarySchoolEducation";
    static constexpr const char* KID_JC_EDUCATION = "kidJcEducation";
    static constexpr const char* KID_POLY_EDUCATION = "kidPolyEducation";
    static constexpr const char* KID_UNI_EDUCATION = "kidUniEducation";
    static constexpr const char* TUITION_FEE_LOAN_INSTALLMENT = "tuitionFeeLoanInstallment";
    static constexpr const char* HOUSING_LOAN_INSTALLMENT = "housingLoanInstallment";
    static constexpr const char* CAR_LOAN_INSTALLMENT = "carLoanInstallment";
    static constexpr const char* DAD_DIALYSIS_PAYMENT = "dadDialysisPayment";
    static constexpr const char* KIDNEY_TRANSPLANT = "kidneyTransplant";
    static constexpr const char* PET_FOOD = "petFood";
    static constexpr const char* GRAD_TRIP = "gradTrip";
    static constexpr const char* DONATION = "donation";
    static constexpr const char* INCOME_TAX = "incomeTax";
    static constexpr const char* HOLIDAY = "holiday";
    static constexpr const char* FAMILY_HOLIDAY = "familyHoliday";
    static constexpr const char* SPOUSE_HOLIDAY = "spouseHoliday";
    static constexpr const char* TRAVEL_INSURANCE = "travelInsurance";
    static constexpr const char* OVERSEAS_MEDICAL_TREATMENT = "overseasMedicalTreatment";
    static constexpr const char* NETWORKING_EVENT = "networkingEvent";
    static constexpr const char* FRIEND_MARRIAGE = "friendMarriage";
    static constexpr const char* DELIVERY_CHARGES = "deliveryCharges";
    static constexpr const char* MATERNITY_CLOTHES = "maternityClothes";
    static constexpr const char* NURSERY_DECORATION = "nurseryDecoration";
    static constexpr const char* PREGNANCY_PACKAGE = "pregnancyPackage";
    static constexpr const char* CONFINEMENT_LADY = "confinementLady";
    static constexpr const char* KID_BIRTHDAY = "kidBirthday";
    static constexpr const char* STAMP_DUTY = "stampDuty";
    static constexpr const char* BUY_SHARES = "buyShares";

private:
    static std::string get(const std::string& key, const std::vector<std::string>& values);
};
