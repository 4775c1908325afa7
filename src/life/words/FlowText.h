#pragma once
#include "life/tables/TextTable.h"

// Every title, label, hint and message of the decisions that fill several
// pages: a home, a car, a policy.
class FlowText {
public:
    FlowText() = delete;

    static void parseLoadedData(const std::string& table, const std::string& text);
    static bool has(const std::string& id);

    // "<param0>" becomes the first value, "<yearsSuffix>" the word for as many
    // years as the first value says.
    template <class... Values>
    static std::string getText(const std::string& id, const Values&... values)
    {
        return get(id, {parameterText(values)...});
    }

    // Accident insurance.
    static constexpr const char* ACCIDENT_MAJOR_TITLE = "accidentMajorTitle";
    static constexpr const char* ACCIDENT_MINOR_TITLE = "accidentMinorTitle";
    static constexpr const char* ACCIDENT_INSURANCE_TITLE = "accidentInsuranceTitle";
    static constexpr const char* ACCIDENT_INSURANCE_CONTENT = "accidentInsuranceContent";
    static constexpr const char* ACCIDENT_MINOR_CONTENT = "accidentMinorContent";
    static constexpr const char* ACCIDENT_MAJOR_CONTENT = "accidentMajorContent";
    static constexpr const char* ACCIDENT_INSURANCE_BUY = "accidentInsuranceBuy";
    static constexpr const char* ACCIDENT_INSURANCE_CONCLUDE_TITLE = "accidentInsuranceConcludeTitle";
    static constexpr const char* ACCIDENT_INSURANCE_CONCLUDE_CONTENT = "accidentInsuranceConcludeContent";

    // The review of an episode.
    static constexpr const char* REVIEW_NO_LIFE_CARDS_PLAYED = "reviewNoLifeCardsPlayed";

    // Buying and selling shares.
    static constexpr const char* STOCKS_BUY_SELL_TITLE = "stocksBuySellTitle";
    static constexpr const char* STOCKS_PRICE_CHART_TITLE = "stocksPriceChartTitle";
    static constexpr const char* STOCKS_CONFIRMATION_TITLE = "stocksConfirmationTitle";
    static constexpr const char* STOCKS_TRANSACTION_SUCCESS = "stocksTransactionSuccess";
    static constexpr const char* STOCKS_BUY_CONTENT = "stocksBuyContent";
    static constexpr const char* STOCKS_SELL_CONTENT = "stocksSellContent";
    static constexpr const char* STOCKS_ORDER_TYPE = "stocksOrderType";
    static constexpr const char* STOCKS_ORDER_DURATION = "stocksOrderDuration";
    static constexpr const char* STOCKS_CONTRA = "stocksContra";
    static constexpr const char* STOCKS_SHORT_SELL = "stocksShortSell";
    static constexpr const char* STOCKS_COMMISSION = "stocksCommission";
    static constexpr const char* STOCKS_CLEARING_FEE = "stocksClearingFee";
    static constexpr const char* STOCKS_SGX_ACCESS_FEE = "stocksSgxAccessFee";
    static constexpr const char* STOCKS_GST = "stocksGst";
    static constexpr const char* STOCKS_TOTAL = "stocksTotal";
    static constexpr const char* STOCKS_SHARES_COUNT = "stocksSharesCount";
    static constexpr const char* STOCKS_PRICE_PER_SHARE = "stocksPricePerShare";
    static constexpr const char* STOCKS_QUANTITY = "stocksQuantity";
    static constexpr const char* STOCKS_PRICE_CHART = "stocksPriceChart";
    static constexpr const char* STOCKS_ORDER_TYPE_TIP = "stocksOrderTypeTip";
    static constexpr const char* STOCKS_ORDER_DURATION_TIP = "stocksOrderDurationTip";
    static constexpr const char* STOCKS_CONTRA_TIP = "stocksContraTip";
    static constexpr const char* STOCKS_SHORT_SELL_TIP = "stocksShortSellTip";
    static constexpr const char* STOCKS_COMMISSION_TIP = "stocksCommissionTip";
    static constexpr const char* STOCKS_CLEARING_FEE_TIP = "stocksClearingFeeTip";
    static constexpr const char* STOCKS_SGX_ACCESS_FEE_TIP = "stocksSgxAccessFeeTip";
    static constexpr const char* STOCKS_GST_TIP = "stocksGstTip";

    // Buying a car.
    static constexpr const char* CAR_PICK_CAR_TITLE = "carPickCarTitle";
    static constexpr const char* CAR_ALL_THE_COSTS_TITLE = "carAllTheCostsTitle";
    static constexpr const char* CAR_INTEREST_INTRO_CONTENT = "carInterestIntroContent";
    static constexpr const char* CAR_INTEREST_SUMMARY = "carInterestSummary";
    static constexpr const char* CAR_SAVE_TIME_INFO = "carSaveTimeInfo";
    static constexpr const char* CAR_INTEREST_CONCLUDE_CONTENT = "carInterestConcludeContent";
    static constexpr const char* CAR_DRIVE_AWAY = "carDriveAway";
    static constexpr const char* CAR_SHARE_FACEBOOK = "carShareFacebook";
    static constexpr const char* CAR_EXPENSE_TITLE = "carExpenseTitle";
    static constexpr const char* CAR_UPFRONT_PAYMENT = "carUpfrontPayment";
    static constexpr const char* CAR_MONTHLY = "carMonthly";

    // Cash and savings.
    static constexpr const char* CASH_TRANSFER_TITLE = "cashTransferTitle";
    static constexpr const char* CASH_TRANSFER_FROM = "cashTransferFrom";
    static constexpr const char* CASH_TRANSFER_TO = "cashTransferTo";
    static constexpr const char* CASH_TRANSFER_AMOUNT = "cashTransferAmount";

    // Accounts that a share buyer needs.
    static constexpr const char* BROKERAGE_ACCOUNTS_CONTENT = "brokerageAccountsContent";
    static constexpr const char* BROKERAGE_CDP_TITLE = "brokerageCdpTitle";
    static constexpr const char* BROKERAGE_EQUITY_TITLE = "brokerageEquityTitle";
    static constexpr const char* BROKERAGE_CDP_HEADER = "brokerageCdpHeader";
    static constexpr const char* BROKERAGE_CDP_CONTENT = "brokerageCdpContent";
    static constexpr const char* BROKERAGE_EQUITY_HEADER = "brokerageEquityHeader";
    static constexpr const char* BROKERAGE_EQUITY_CONTENT = "brokerageEquityContent";
    static constexpr const char* BROKERAGE_DID_YOU_KNOW_TITLE = "brokerageDidYouKnowTitle";
    static constexpr const char* BROKERAGE_DID_YOU_KNOW_CONTENT = "brokerageDidYouKnowContent";
    static constexpr const char* BROKERAGE_SRS_ACCOUNT_TITLE = "brokerageSrsAccountTitle";
    static constexpr const char* BROKERAGE_SRS_ACCOUNT_CONTENT = "brokerageSrsAccountContent";
    static constexpr const char* BROKERAGE_IN_SIMULATION = "brokerageInSimulation";

    // A certificate of entitlement that runs out.
    static constexpr const char* COE_EXPIRY_RENEW_TITLE = "coeExpiryRenewTitle";
    static constexpr const char* COE_EXPIRY_SCRAP_TITLE = "coeExpiryScrapTitle";
    static constexpr const char* COE_EXPIRY_CONTENT = "coeExpiryContent";
    static constexpr const char* COE_EXPIRY_RENEW_CONTENT = "coeExpiryRenewContent";
    static constexpr const char* COE_EXPIRY_RENEW_CONCLUDE = "coeExpiryRenewConclude";
    static constexpr const char* COE_EXPIRY_SCRAP_CONTENT = "coeExpiryScrapContent";
    static constexpr const char* COE_EXPIRY_SCRAP_CONCLUDE = "coeExpiryScrapConclude";
    static constexpr const char* COE_EXPIRY_EXPENSE_TITLE = "coeExpiryExpenseTitle";

    // Applying for a credit card.
    static constexpr const char* CREDIT_CARD_CASH_ADVANCE_TITLE = "creditCardCashAdvanceTitle";
    static constexpr const char* CREDIT_CARD_LATE_PAYMENT_TITLE = "creditCardLatePaymentTitle";
    static constexpr const char* CREDIT_CARD_INTEREST_TITLE = "creditCardInterestTitle";
    static constexpr const char* CREDIT_CARD_APPLICATION_TITLE = "creditCardApplicationTitle";
    static constexpr const char* CREDIT_CARD_CATEGORIES = "creditCardCategories";
    static constexpr const char* CREDIT_CARD_BEWARE_TITLE = "creditCardBewareTitle";
    static constexpr const char* CREDIT_CARD_BEWARE_CONTENT = "creditCardBewareContent";
    static constexpr const char* CREDIT_CARD_CASH_ADVANCE_CONTENT = "creditCardCashAdvanceContent";
    static constexpr const char* CREDIT_CARD_LATE_PAYMENT_CONTENT = "creditCardLatePaymentContent";
    static constexpr const char* CREDIT_CARD_INTEREST_CONTENT = "creditCardInterestContent";

    // Paying the card.
    static constexpr const char* CREDIT_CARD_PAY_MESSAGE = "creditCardPayMessage";
    static constexpr const char* CREDIT_CARD_PAYMENT_TITLE = "creditCardPaymentTitle";
    static constexpr const char* CREDIT_CARD_YOU_SPENT = "creditCardYouSpent";
    static constexpr const char* CREDIT_CARD_MIN_PAYMENT = "creditCardMinPayment";
    static constexpr const char* CREDIT_CARD_LAST_BALANCE = "creditCardLastBalance";
    static constexpr const char* CREDIT_CARD_AVAILABLE_CREDIT = "creditCardAvailableCredit";
    static constexpr const char* CREDIT_CARD_CREDIT_LIMIT = "creditCardCreditLimit";
    static constexpr const char* CREDIT_CARD_PAYMENT_AMOUNT = "creditCardPaymentAmount";
    static constexpr const char* CREDIT_CARD_YOU_OWE = "creditCardYouOwe";
    static constexpr const char* CREDIT_CARD_YOU_SPENT_TIP = "creditCardYouSpentTip";
    static constexpr const char* CREDIT_CARD_LAST_BALANCE_TIP = "creditCardLastBalanceTip";
    static constexpr const char* CREDIT_CARD_MIN_PAYMENT_TIP = "creditCardMinPaymentTip";
    static constexpr const char* CREDIT_CARD_AVAILABLE_CREDIT_TIP = "creditCardAvailableCreditTip";
    static constexpr const char* CREDIT_CARD_CREDIT_LIMIT_TIP = "creditCardCreditLimitTip";
    static constexpr const char* CREDIT_CARD_NEXT_BILL = "creditCardNextBill";
    static constexpr const char* CREDIT_CARD_NOT_PAID = "creditCardNotPaid";
    static constexpr const char* CREDIT_CARD_ONLY_MINIMUM = "creditCardOnlyMinimum";

    // The card's statement.
    static constexpr const char* CREDIT_CARD_STATEMENT_TITLE = "creditCardStatementTitle";
    static constexpr const char* CREDIT_CARD_WAIVE_TITLE = "creditCardWaiveTitle";
    static constexpr const char* CREDIT_CARD_LEFT_UNPAID = "creditCardLeftUnpaid";

    // Critical illness insurance.
    static constexpr const char* CRITICAL_ILLNESS_EARLY_STAGE_TITLE = "criticalIllnessEarlyStageTitle";
    static constexpr const char* CRITICAL_ILLNESS_LATE_STAGE_TITLE = "criticalIllnessLateStageTitle";
    static constexpr const char* CRITICAL_ILLNESS_RENEWABLE_TERM_TITLE = "criticalIllnessRenewableTermTitle";
    static constexpr const char* CRITICAL_ILLNESS_LEVEL_TERM_TITLE = "criticalIllnessLevelTermTitle";
    static constexpr const char* CRITICAL_ILLNESS_10_YEAR_TERM = "criticalIllness10YearTerm";
    static constexpr const char* CRITICAL_ILLNESS_15_YEAR_TERM = "criticalIllness15YearTerm";
    static constexpr const char* CRITICAL_ILLNESS_20_YEAR_TERM = "criticalIllness20YearTerm";
    static constexpr const char* CRITICAL_ILLNESS_UNTIL_75 = "criticalIllnessUntil75";
    static constexpr const char* CRITICAL_ILLNESS_UNTIL_99 = "criticalIllnessUntil99";
    static constexpr const char* CRITICAL_ILLNESS_TITLE = "criticalIllnessTitle";
    static constexpr const char* CRITICAL_ILLNESS_STAGE_TITLE = "criticalIllnessStageTitle";
    static constexpr const char* CRITICAL_ILLNESS_RENEWABLE_TERM_INFO = "criticalIllnessRenewableTermInfo";
    static constexpr const char* CRITICAL_ILLNESS_LEVEL_TERM_INFO = "criticalIllnessLevelTermInfo";
    static constexpr const char* CRITICAL_ILLNESS_OPTIONS = "criticalIllnessOptions";
    static constexpr const char* CRITICAL_ILLNESS_TERM_OPTIONS = "criticalIllnessTermOptions";
    static constexpr const char* CRITICAL_ILLNESS_INFO = "criticalIllnessInfo";
    static constexpr const char* CRITICAL_ILLNESS_INFO_2 = "criticalIllnessInfo2";
    static constexpr const char* CRITICAL_ILLNESS_INFO_3 = "criticalIllnessInfo3";
    static constexpr const char* CRITICAL_ILLNESS_INFO_4 = "criticalIllnessInfo4";
    static constexpr const char* CRITICAL_ILLNESS_INFO_5 = "criticalIllnessInfo5";
    static constexpr const char* CRITICAL_ILLNESS_INFO_6 = "criticalIllnessInfo6";
    static constexpr const char* CRITICAL_ILLNESS_INFO_7 = "criticalIllnessInfo7";
    static constexpr const char* CRITICAL_ILLNESS_INFO_8 = "criticalIllnessInfo8";

    // Buying a home.
    static constexpr const char* HOUSING_FIXED_RATE = "housingFixedRate";
    static constexpr const char* HOUSING_FLOATING_RATE = "housingFloatingRate";
    static constexpr const char* HOUSING_DREAM_HOME = "housingDreamHome";
    static constexpr const char* HOUSING_INTRO_1 = "housingIntro1";
    static constexpr const char* HOUSING_INTRO_2 = "housingIntro2";
    static constexpr const char* HOUSING_PELLIN_HDB_LOAN_TITLE = "housingPellinHdbLoanTitle";
    static constexpr const char* HOUSING_PELLIN_HDB_LOAN_CONTENT = "housingPellinHdbLoanContent";
    static constexpr const char* HOUSING_PICK_PLACE_TITLE = "housingPickPlaceTitle";
    static constexpr const char* HOUSING_NO_LOAN = "housingNoLoan";
    static constexpr const char* HOUSING_ELIGIBLE_CONTENT_1 = "housingEligibleContent1";
    static constexpr const char* HOUSING_ELIGIBLE_CONTENT_2 = "housingEligibleContent2";
    static constexpr const char* HOUSING_INTEREST_CONCLUDE_1 = "housingInterestConclude1";
    static constexpr const char* HOUSING_INTEREST_CONCLUDE_2 = "housingInterestConclude2";
    static constexpr const char* HOUSING_RENOVATION_INTRO = "housingRenovationIntro";
    static constexpr const char* HOUSING_RENOVATION_SIMPLE = "housingRenovationSimple";
    static constexpr const char* HOUSING_RENOVATION_MODERN = "housingRenovationModern";
    static constexpr const char* HOUSING_RENOVATION_DESIGNER = "housingRenovationDesigner";
    static constexpr const char* HOUSING_HOUSEHOLD_INTRO = "housingHouseholdIntro";
    static constexpr const char* HOUSING_HOUSEHOLD_TITLE = "housingHouseholdTitle";
    static constexpr const char* HOUSING_COSTS_INTRO = "housingCostsIntro";
    static constexpr const char* HOUSING_INTEREST_INTRO = "housingInterestIntro";
    static constexpr const char* HOUSING_BTO_INFO_1 = "housingBtoInfo1";
    static constexpr const char* HOUSING_BTO_INFO_2 = "housingBtoInfo2";
    static constexpr const char* HOUSING_ALL_COSTS_TITLE = "housingAllCostsTitle";
    static constexpr const char* HOUSING_UPFRONT = "housingUpfront";
    static constexpr const char* HOUSING_MONTHLY = "housingMonthly";
    static constexpr const char* HOUSING_CHOOSE_INTEREST = "housingChooseInterest";
    static constexpr const char* HOUSING_FIXED_RATE_TITLE = "housingFixedRateTitle";
    static constexpr const char* HOUSING_FLOATING_RATE_TITLE = "housingFloatingRateTitle";
    static constexpr const char* HOUSING_PELLIN_HDB_LOAN_TITLE_2 = "housingPellinHdbLoanTitle2";
    static constexpr const char* HOUSING_PELLIN_HDB_LOAN_CONTENT_2 = "housingPellinHdbLoanContent2";
    static constexpr const char* HOUSING_PELLIN_HDB_LOAN_TITLE_3 = "housingPellinHdbLoanTitle3";
    static constexpr const char* HOUSING_PELLIN_HDB_LOAN_CONTENT_3 = "housingPellinHdbLoanContent3";
    static constexpr const char* HOUSING_REPAYMENT_PLAN_TITLE = "housingRepaymentPlanTitle";
    static constexpr const char* HOUSING_DOWN_PAYMENT = "housingDownPayment";
    static constexpr const char* HOUSING_MONTHLY_INSTALLMENT = "housingMonthlyInstallment";
    static constexpr const char* HOUSING_CASH_TO_PAY = "housingCashToPay";
    static constexpr const char* HOUSING_SUMMARY_TITLE = "housingSummaryTitle";
    static constexpr const char* HOUSING_SUMMARY_DOWN_PAYMENT = "housingSummaryDownPayment";
    static constexpr const char* HOUSING_SUMMARY_CASH = "housingSummaryCash";
    static constexpr const char* HOUSING_SUMMARY_CPF = "housingSummaryCpf";
    static constexpr const char* HOUSING_SUMMARY_OTHER_FEES = "housingSummaryOtherFees";
    static constexpr const char* HOUSING_SUMMARY_TOTAL = "housingSummaryTotal";
    static constexpr const char* HOUSING_SUMMARY_CPF_GRANT = "housingSummaryCpfGrant";
    static constexpr const char* HOUSING_PROUD_OWNER = "housingProudOwner";
    static constexpr const char* HOUSING_SHARE_FACEBOOK = "housingShareFacebook";
    static constexpr const char* HOUSING_GIFTS_TITLE = "housingGiftsTitle";
    static constexpr const char* HOUSING_EXPENSE_TITLE_DOWNPAYMENT = "housingExpenseTitleDownpayment";
    static constexpr const char* HOUSING_EXPENSE_TITLE_OTHERS = "housingExpenseTitleOthers";

    // Furnishing it.
    static constexpr const char* HOUSEHOLD_TAB_COMPULSORY_TITLE = "householdTabCompulsoryTitle";
    static constexpr const char* HOUSEHOLD_TAB_OPTIONAL_TITLE = "householdTabOptionalTitle";
    static constexpr const char* HOUSEHOLD_TOTAL_TITLE = "householdTotalTitle";
    static constexpr const char* HOUSEHOLD_HEADER_ITEM_TITLE = "householdHeaderItemTitle";
    static constexpr const char* HOUSEHOLD_HEADER_LOW_COST_TITLE = "householdHeaderLowCostTitle";
    static constexpr const char* HOUSEHOLD_HEADER_MEDIUM_COST_TITLE = "householdHeaderMediumCostTitle";
    static constexpr const char* HOUSEHOLD_HEADER_HIGH_COST_TITLE = "householdHeaderHighCostTitle";

    // Income tax.
    static constexpr const char* INCOME_TAX_SUMMARY_TITLE = "incomeTaxSummaryTitle";
    static constexpr const char* INCOME_TAX_TOTAL_INCOME = "incomeTaxTotalIncome";
    static constexpr const char* INCOME_TAX_INCOME_MEANING = "incomeTaxIncomeMeaning";
    static constexpr const char* INCOME_TAX_TOTAL_RELIEFS = "incomeTaxTotalReliefs";
    static constexpr const char* INCOME_TAX_RELIEFS_MEANING = "incomeTaxReliefsMeaning";
    static constexpr const char* INCOME_TAX_TOTAL_CHARGEABLE = "incomeTaxTotalChargeable";
    static constexpr const char* INCOME_TAX_CHARGEABLE_MEANING = "incomeTaxChargeableMeaning";
    static constexpr const char* INCOME_TAX_INCOME_TITLE = "incomeTaxIncomeTitle";
    static constexpr const char* INCOME_TAX_RELIEFS_TITLE = "incomeTaxReliefsTitle";
    static constexpr const char* INCOME_TAX_DONATIONS_MEANING = "incomeTaxDonationsMeaning";
    static constexpr const char* INCOME_TAX_PAYMENT_TITLE = "incomeTaxPaymentTitle";
    static constexpr const char* INCOME_TAX_CHARGEABLE_AMOUNT = "incomeTaxChargeableAmount";
    static constexpr const char* INCOME_TAX_PAYABLE = "incomeTaxPayable";
    static constexpr const char* INCOME_TAX_PAYABLE_MEANING = "incomeTaxPayableMeaning";
    static constexpr const char* INCOME_TAX_REBATES = "incomeTaxRebates";
    static constexpr const char* INCOME_TAX_REBATES_MEANING = "incomeTaxRebatesMeaning";
    static constexpr const char* INCOME_TAX_NET_PAYABLE = "incomeTaxNetPayable";
    static constexpr const char* INCOME_TAX_NET_PAYABLE_MEANING = "incomeTaxNetPayableMeaning";
    static constexpr const char* INCOME_TAX_NOTHING_PAYABLE_MEANING = "incomeTaxNothingPayableMeaning";
    static constexpr const char* INCOME_TAX_PAY_CASH = "incomeTaxPayCash";
    static constexpr const char* INCOME_TAX_PAY_INSTALLMENT = "incomeTaxPayInstallment";
    static constexpr const char* INCOME_TAX_EXPENSE_TITLE = "incomeTaxExpenseTitle";

    // Adopting a pet.
    static constexpr const char* PET_KIND = "petKind";
    static constexpr const char* PET_DUTIES_TITLE = "petDutiesTitle";
    static constexpr const char* PET_DUTIES_INTRO = "petDutiesIntro";
    static constexpr const char* PET_DUTIES = "petDuties";
    static constexpr const char* PET_FEELINGS = "petFeelings";
    static constexpr const char* PET_FACT_NAME = "petFactName";
    static constexpr const char* PET_FACT_GENDER = "petFactGender";
    static constexpr const char* PET_FACT_AGE = "petFactAge";
    static constexpr const char* PET_FACT_FOOD = "petFactFood";
    static constexpr const char* PET_NAME_NOTE = "petNameNote";
    static constexpr const char* PET_FOOD = "petFood";
    static constexpr const char* PET_DRY_FOOD = "petDryFood";
    static constexpr const char* PET_WET_FOOD = "petWetFood";
    static constexpr const char* PET_NAME = "petName";
    static constexpr const char* PET_NAME_MALE = "petNameMale";
    static constexpr const char* PET_NAME_FEMALE = "petNameFemale";
    static constexpr const char* PET_ADOPTED = "petAdopted";

    // The integrated shield plan.
    static constexpr const char* INTEGRATED_SHIELD_PRIVATE_TITLE = "integratedShieldPrivateTitle";
    static constexpr const char* INTEGRATED_SHIELD_CLASS_A_TITLE = "integratedShieldClassATitle";
    static constexpr const char* INTEGRATED_SHIELD_CLASS_B1_TITLE = "integratedShieldClassB1Title";
    static constexpr const char* INTEGRATED_SHIELD_TITLE = "integratedShieldTitle";
    static constexpr const char* INTEGRATED_SHIELD_INFO = "integratedShieldInfo";
    static constexpr const char* INTEGRATED_SHIELD_INFO_2 = "integratedShieldInfo2";
    static constexpr const char* INTEGRATED_SHIELD_INFO_3 = "integratedShieldInfo3";
    static constexpr const char* INTEGRATED_SHIELD_UPGRADE_COVERAGE = "integratedShieldUpgradeCoverage";
    static constexpr const char* INTEGRATED_SHIELD_SELECT_DESIRED = "integratedShieldSelectDesired";
    static constexpr const char* INTEGRATED_SHIELD_COST_PER_YEAR = "integratedShieldCostPerYear";
    static constexpr const char* INTEGRATED_SHIELD_DEDUCT_INFO = "integratedShieldDeductInfo";
    static constexpr const char* INTEGRATED_SHIELD_TAP_PROMPT = "integratedShieldTapPrompt";
    static constexpr const char* INTEGRATED_SHIELD_PANEL_ANNUAL_LIMIT = "integratedShieldPanelAnnualLimit";
    static constexpr const char* INTEGRATED_SHIELD_PANEL_CO_INSURANCE = "integratedShieldPanelCoInsurance";
    static constexpr const char* INTEGRATED_SHIELD_PANEL_COVERED = "integratedShieldPanelCovered";
    static constexpr const char* INTEGRATED_SHIELD_PANEL_DEDUCTIBLE = "integratedShieldPanelDeductible";
    static constexpr const char* INTEGRATED_SHIELD_ANNUAL_LIMIT_TITLE = "integratedShieldAnnualLimitTitle";
    static constexpr const char* INTEGRATED_SHIELD_ANNUAL_LIMIT_INFO = "integratedShieldAnnualLimitInfo";
    static constexpr const char* INTEGRATED_SHIELD_CO_INSURANCE_TITLE = "integratedShieldCoInsuranceTitle";
    static constexpr const char* INTEGRATED_SHIELD_CO_INSURANCE_INFO = "integratedShieldCoInsuranceInfo";
    static constexpr const char* INTEGRATED_SHIELD_DEDUCTIBLE_TITLE = "integratedShieldDeductibleTitle";
    static constexpr const char* INTEGRATED_SHIELD_DEDUCTIBLE_INFO = "integratedShieldDeductibleInfo";
    static constexpr const char* INTEGRATED_SHIELD_PYRAMID_COMPANY = "integratedShieldPyramidCompany";
    static constexpr const char* INTEGRATED_SHIELD_PYRAMID_INDIVIDUAL = "integratedShieldPyramidIndividual";
    static constexpr const char* INTEGRATED_SHIELD_PYRAMID_MEDISHIELD = "integratedShieldPyramidMedishield";
    static constexpr const char* INTEGRATED_SHIELD_COMPANY_TITLE = "integratedShieldCompanyTitle";
    static constexpr const char* INTEGRATED_SHIELD_COMPANY_INFO = "integratedShieldCompanyInfo";
    static constexpr const char* INTEGRATED_SHIELD_COMPANY_CONDITION = "integratedShieldCompanyCondition";
    static constexpr const char* INTEGRATED_SHIELD_COMPANY_CONDITION_2 = "integratedShieldCompanyCondition2";
    static constexpr const char* INTEGRATED_SHIELD_INDIVIDUAL_TITLE = "integratedShieldIndividualTitle";
    static constexpr const char* INTEGRATED_SHIELD_INDIVIDUAL_INFO = "integratedShieldIndividualInfo";
    static constexpr const char* INTEGRATED_SHIELD_INDIVIDUAL_CONDITION = "integratedShieldIndividualCondition";
    static constexpr const char* INTEGRATED_SHIELD_INDIVIDUAL_CONDITION_2 = "integratedShieldIndividualCondition2";
    static constexpr const char* INTEGRATED_SHIELD_INDIVIDUAL_CONDITION_3 = "integratedShieldIndividualCondition3";
    static constexpr const char* INTEGRATED_SHIELD_MEDISHIELD_TITLE = "integratedShieldMedishieldTitle";
    static constexpr const char* INTEGRATED_SHIELD_MEDISHIELD_INFO = "integratedShieldMedishieldInfo";
    static constexpr const char* INTEGRATED_SHIELD_MEDISHIELD_CONDITION = "integratedShieldMedishieldCondition";
    static constexpr const char* INTEGRATED_SHIELD_MEDISHIELD_CONDITION_2 = "integratedShieldMedishieldCondition2";
    static constexpr const char* INTEGRATED_SHIELD_MEDISHIELD_CONDITION_3 = "integratedShieldMedishieldCondition3";

    // Investment products.
    static constexpr const char* INVEST_PRODUCTS_TITLE = "investProductsTitle";
    static constexpr const char* INVEST_PRODUCTS_SOURCE = "investProductsSource";

    // What savings could become.
    static constexpr const char* INVEST_PROJECTIONS_TITLE = "investProjectionsTitle";
    static constexpr const char* INVEST_PROJECTIONS_RETURN_RATE = "investProjectionsReturnRate";
    static constexpr const char* INVEST_PROJECTIONS_SOURCE = "investProjectionsSource";
    static constexpr const char* INVEST_PROJECTIONS_PARENTS_LABEL = "investProjectionsParentsLabel";
    static constexpr const char* INVEST_PROJECTIONS_ME_LABEL = "investProjectionsMeLabel";
    static constexpr const char* INVEST_PROJECTIONS_HOUSING_LABEL = "investProjectionsHousingLabel";
    static constexpr const char* INVEST_PROJECTIONS_EDUCATION_LABEL = "investProjectionsEducationLabel";
    static constexpr const char* INVEST_PROJECTIONS_SAVINGS_LABEL = "investProjectionsSavingsLabel";

    // The risk profile.
    static constexpr const char* INVESTMENT_PROFILE_TITLE = "investmentProfileTitle";
    static constexpr const char* INVESTMENT_PROFILE_RESULT = "investmentProfileResult";

    // A child.
    static constexpr const char* KID_GOOD_LUCK = "kidGoodLuck";
    static constexpr const char* KID_PREGNANT_SUCCESS_MALE = "kidPregnantSuccessMale";
    static constexpr const char* KID_PREGNANT_SUCCESS_FEMALE = "kidPregnantSuccessFemale";
    static constexpr const char* KID_PREGNANT_FAIL_MALE = "kidPregnantFailMale";
    static constexpr const char* KID_PREGNANT_FAIL_FEMALE = "kidPregnantFailFemale";
    static constexpr const char* KID_LABOUR_MALE = "kidLabourMale";
    static constexpr const char* KID_LABOUR_FEMALE = "kidLabourFemale";
    static constexpr const char* KID_DELIVER_MALE = "kidDeliverMale";
    static constexpr const char* KID_DELIVER_FEMALE = "kidDeliverFemale";
    static constexpr const char* KID_DELIVER_BOY = "kidDeliverBoy";
    static constexpr const char* KID_DELIVER_GIRL = "kidDeliverGirl";
    static constexpr const char* KID_PREGNANT_SHARE_FACEBOOK = "kidPregnantShareFacebook";
    static constexpr const char* KID_BIRTH_SHARE_FACEBOOK = "kidBirthShareFacebook";
    static constexpr const char* KID_SUPPLIES_TITLE = "kidSuppliesTitle";

    // Life insurance.
    static constexpr const char* LIFE_INSURANCE_TITLE = "lifeInsuranceTitle";
    static constexpr const char* LIFE_INSURANCE_WHOLE_TITLE = "lifeInsuranceWholeTitle";
    static constexpr const char* LIFE_INSURANCE_TERM_TITLE = "lifeInsuranceTermTitle";
    static constexpr const char* LIFE_INSURANCE_PAY_WHOLE_LIFE_TITLE = "lifeInsurancePayWholeLifeTitle";
    static constexpr const char* LIFE_INSURANCE_LIMITED_PAY_TITLE = "lifeInsuranceLimitedPayTitle";
    static constexpr const char* LIFE_INSURANCE_10_YEAR_TERM = "lifeInsurance10YearTerm";
    static constexpr const char* LIFE_INSURANCE_20_YEAR_TERM = "lifeInsurance20YearTerm";
    static constexpr const char* LIFE_INSURANCE_UNTIL_65 = "lifeInsuranceUntil65";
    static constexpr const char* LIFE_INSURANCE_INFO = "lifeInsuranceInfo";
    static constexpr const char* LIFE_INSURANCE_WHOLE_INFO = "lifeInsuranceWholeInfo";
    static constexpr const char* LIFE_INSURANCE_WHOLE_INFO_2 = "lifeInsuranceWholeInfo2";
    static constexpr const char* LIFE_INSURANCE_PAY_WHOLE_LIFE_INFO = "lifeInsurancePayWholeLifeInfo";
    static constexpr const char* LIFE_INSURANCE_LIMITED_PAY_INFO = "lifeInsuranceLimitedPayInfo";
    static constexpr const char* LIFE_INSURANCE_SCHEME_NOT_OFFERED = "lifeInsuranceSchemeNotOffered";
    static constexpr const char* LIFE_INSURANCE_TERM_INFO = "lifeInsuranceTermInfo";
    static constexpr const char* LIFE_INSURANCE_TERM_INFO_2 = "lifeInsuranceTermInfo2";
    static constexpr const char* LIFE_INSURANCE_OPTIONS = "lifeInsuranceOptions";
    static constexpr const char* LIFE_INSURANCE_PAYMENT_OPTIONS = "lifeInsurancePaymentOptions";

    // The review of a life.
    static constexpr const char* LIFE_REVIEW_NET_WORTH = "lifeReviewNetWorth";

    // Marriage.
    static constexpr const char* MARRIAGE_PROPOSAL_CATEGORY_1 = "marriageProposalCategory1";
    static constexpr const char* MARRIAGE_PROPOSAL_CATEGORY_2 = "marriageProposalCategory2";
    static constexpr const char* MARRIAGE_PROPOSAL_CATEGORY_3 = "marriageProposalCategory3";
    static constexpr const char* MARRIAGE_WEDDING_CATEGORY_1 = "marriageWeddingCategory1";
    static constexpr const char* MARRIAGE_WEDDING_CATEGORY_2 = "marriageWeddingCategory2";
    static constexpr const char* MARRIAGE_WEDDING_CATEGORY_3 = "marriageWeddingCategory3";
    static constexpr const char* MARRIAGE_HONEYMOON_CATEGORY_1 = "marriageHoneymoonCategory1";
    static constexpr const char* MARRIAGE_HONEYMOON_CATEGORY_2 = "marriageHoneymoonCategory2";
    static constexpr const char* MARRIAGE_HONEYMOON_CATEGORY_3 = "marriageHoneymoonCategory3";
    static constexpr const char* MARRIAGE_INTRO = "marriageIntro";
    static constexpr const char* MARRIAGE_DID_YOU_KNOW = "marriageDidYouKnow";
    static constexpr const char* MARRIAGE_PROPOSAL_TITLE = "marriageProposalTitle";
    static constexpr const char* MARRIAGE_WEDDING_TITLE = "marriageWeddingTitle";
    static constexpr const char* MARRIAGE_HONEYMOON_TITLE = "marriageHoneymoonTitle";
    static constexpr const char* MARRIAGE_SUMMARY_TITLE = "marriageSummaryTitle";
    static constexpr const char* MARRIAGE_TOTAL_PAYABLE = "marriageTotalPayable";
    static constexpr const char* MARRIAGE_SHARE_FACEBOOK = "marriageShareFacebook";
    static constexpr const char* MARRIAGE_NOW_MARRIED = "marriageNowMarried";
    static constexpr const char* MARRIAGE_ANGBOW = "marriageAngbow";
    static constexpr const char* MARRIAGE_LIFECARD_UNLOCKED = "marriageLifecardUnlocked";
    static constexpr const char* MARRIAGE_SUMMARY_PROPOSAL = "marriageSummaryProposal";
    static constexpr const char* MARRIAGE_SUMMARY_WEDDING = "marriageSummaryWedding";
    static constexpr const char* MARRIAGE_SUMMARY_HONEYMOON = "marriageSummaryHoneymoon";
    static constexpr const char* MARRIAGE_REIMBURSEMENT_TITLE = "marriageReimbursementTitle";
    static constexpr const char* MARRIAGE_PROPOSAL_COST_TITLE = "marriageProposalCostTitle";
    static constexpr const char* MARRIAGE_WEDDING_COST_TITLE = "marriageWeddingCostTitle";
    static constexpr const char* MARRIAGE_HONEYMOON_COST_TITLE = "marriageHoneymoonCostTitle";
    static constexpr const char* MARRIAGE_CATEGORY_PROPOSAL = "marriageCategoryProposal";
    static constexpr const char* MARRIAGE_CATEGORY_WEDDING = "marriageCategoryWedding";
    static constexpr const char* MARRIAGE_CATEGORY_HONEYMOON = "marriageCategoryHoneymoon";
    static constexpr const char* MARRIAGE_PROPOSAL_DESCRIPTION_1 = "marriageProposalDescription1";
    static constexpr const char* MARRIAGE_PROPOSAL_DESCRIPTION_2 = "marriageProposalDescription2";
    static constexpr const char* MARRIAGE_PROPOSAL_DESCRIPTION_3 = "marriageProposalDescription3";
    static constexpr const char* MARRIAGE_WEDDING_DESCRIPTION_1 = "marriageWeddingDescription1";
    static constexpr const char* MARRIAGE_WEDDING_DESCRIPTION_2 = "marriageWeddingDescription2";
    static constexpr const char* MARRIAGE_WEDDING_DESCRIPTION_3 = "marriageWeddingDescription3";
    static constexpr const char* MARRIAGE_HONEYMOON_DESCRIPTION_1 = "marriageHoneymoonDescription1";
    static constexpr const char* MARRIAGE_HONEYMOON_DESCRIPTION_2 = "marriageHoneymoonDescription2";
    static constexpr const char* MARRIAGE_HONEYMOON_DESCRIPTION_3 = "marriageHoneymoonDescription3";

    // The figures of a review.
    static constexpr const char* REVIEW_FLOW_REVIEW_AT_TITLE = "reviewFlowReviewAtTitle";
    static constexpr const char* REVIEW_FLOW_INCOME = "reviewFlowIncome";
    static constexpr const char* REVIEW_FLOW_EXPENSES = "reviewFlowExpenses";
    static constexpr const char* REVIEW_FLOW_STRESS_ACCUMULATED = "reviewFlowStressAccumulated";
    static constexpr const char* REVIEW_FLOW_LIFE_CARDS = "reviewFlowLifeCards";

    // Selling the car.
    static constexpr const char* SELL_CAR_CURRENT_VALUE = "sellCarCurrentValue";
    static constexpr const char* SELL_CAR_OUTSTANDING_LOAN = "sellCarOutstandingLoan";
    static constexpr const char* SELL_CAR_INTEREST_PENALTY = "sellCarInterestPenalty";
    static constexpr const char* SELL_CAR_SUMMARY_1 = "sellCarSummary1";
    static constexpr const char* SELL_CAR_SUMMARY_2 = "sellCarSummary2";

    // Selling the home.
    static constexpr const char* SELL_HOUSE_CURRENT_VALUE = "sellHouseCurrentValue";
    static constexpr const char* SELL_HOUSE_SELL_NOW = "sellHouseSellNow";
    static constexpr const char* SELL_HOUSE_SELLER_STAMP_DUTY = "sellhouseSellerStampDuty";

    // The tuition fee loan.
    static constexpr const char* TUITION_FEE_CHAT_1 = "tuitionFeeChat1";
    static constexpr const char* TUITION_FEE_CHAT_2 = "tuitionFeeChat2";
    static constexpr const char* TUITION_FEE_CHAT_3 = "tuitionFeeChat3";
    static constexpr const char* TUITION_FEE_CHAT_4 = "tuitionFeeChat4";
    static constexpr const char* TUITION_FEE_CHAT_5 = "tuitionFeeChat5";
    static constexpr const char* TUITION_FEE_DID_YOU_KNOW = "tuitionFeeDidYouKnow";
    static constexpr const char* TUITION_FEE_INTEREST_INFO = "tuitionFeeInterestInfo";
    static constexpr const char* TUITION_FEE_INTEREST_COMPUTE_1 = "tuitionFeeInterestCompute1";
    static constexpr const char* TUITION_FEE_INTEREST_COMPUTE_2 = "tuitionFeeInterestCompute2";
    static constexpr const char* TUITION_FEE_REPAYMENT_TITLE = "tuitionFeeRepaymentTitle";
    static constexpr const char* TUITION_FEE_INITIAL_REPAYMENT = "tuitionFeeInitialRepayment";
    static constexpr const char* TUITION_FEE_ONE_TIME_REPAYMENT = "tuitionFeeOneTimeRepayment";
    static constexpr const char* TUITION_FEE_LOAN_BALANCE = "tuitionFeeLoanBalance";
    static constexpr const char* TUITION_FEE_PAY_OFF = "tuitionFeePayOff";
    static constexpr const char* TUITION_FEE_INTEREST_PAYMENTS = "tuitionFeeInterestPayments";
    static constexpr const char* TUITION_FEE_TO_REPAY = "tuitionFeeToRepay";
    static constexpr const char* TUITION_FEE_INITIAL_REPAYMENT_TITLE = "tuitionFeeInitialRepaymentTitle";
    static constexpr const char* TUITION_FEE_ONE_TIME_REPAYMENT_TITLE = "tuitionFeeOneTimeRepaymentTitle";

    // The tutorials.
    static constexpr const char* TUTORIAL_LIFE_CARD_INFO = "tutorialLifeCardInfo";
    static constexpr const char* TUTORIAL_CREDIT_CARD_INFO = "tutorialCreditCardInfo";
    static constexpr const char* TUTORIAL_CREDIT_CARD_CONCLUDE_1 = "tutorialCreditCardConclude1";
    static constexpr const char* TUTORIAL_CREDIT_CARD_CONCLUDE_2 = "tutorialCreditCardConclude2";
    static constexpr const char* TUTORIAL_ATTRIBUTES_INFO = "tutorialAttributesInfo";
    static constexpr const char* TUTORIAL_STRESS_INFO = "tutorialStressInfo";
    static constexpr const char* TUTORIAL_THOUGHTS_INTRO = "tutorialThoughtsIntro";

    // Texts of several flows.
    static constexpr const char* AMOUNT_MONTHLY = "amountMonthly";
    static constexpr const char* AMOUNT_MONTHLY_SHORT = "amountMonthlyShort";
    static constexpr const char* AMOUNT_YEARLY = "amountYearly";
    static constexpr const char* YEARS = "yearsSuffix";
    static constexpr const char* YEARS_SINGULAR = "yearsSingular";
    static constexpr const char* YEARS_PLURAL = "yearsPlural";
    static constexpr const char* SPLIT_COSTS = "splitCosts";
    static constexpr const char* CONGRATULATIONS = "congratulations";
    static constexpr const char* CASH = "commonCash";
    static constexpr const char* SAVINGS = "commonSavings";
    static constexpr const char* CPF = "commonCpf";
    static constexpr const char* INCOME = "commonIncome";
    static constexpr const char* FLOW_INITIAL_DOWN_PAYMENT = "flowInitialDownPayment";
    static constexpr const char* FLOW_TOTAL_LOAN_AMOUNT = "flowTotalLoanAmount";
    static constexpr const char* FLOW_MONTHLY_INSTALLMENT = "flowMonthlyInstallment";
    static constexpr const char* FLOW_HOW_MUCH_LOAN = "flowHowMuchLoan";
    static constexpr const char* FLOW_HOW_MANY_YEARS = "flowHowManyYears";
    static constexpr const char* COMMON_COVERAGE_AMOUNT = "commonCoverageAmount";
    static constexpr const char* COMMON_TERM_PERIOD = "commonTermPeriod";
    static constexpr const char* COMMON_COMPLETED = "commonCompleted";
    static constexpr const char* COMMON_ANNUAL_PREMIUM_WILL_BE = "commonAnnualPremiumWillBe";

private:
    static std::string get(const std::string& id, const std::vector<std::string>& values);
};
