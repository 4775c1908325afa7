#pragma once
#include "base/Signal.h"
#include "life/tables/TextTable.h"

// Labels, messages, addresses and legal texts: all words that nobody speaks and
// that belong to no decision.
class MiscText {
public:
    MiscText() = delete;

    static void parseLoadedData(const std::string& table, const std::string& text);
    static bool isLoaded();
    // The legal notice waits for its words.
    static Signal<>& loadedSignal();

    template <class... Values>
    static std::string getText(const std::string& key, const Values&... values)
    {
        return get(key, 0, {parameterText(values)...});
    }
    template <class... Values>
    static std::string getIndexedText(const std::string& key, int index, const Values&... values)
    {
        return get(key, index, {parameterText(values)...});
    }
    static const std::vector<std::string>& getTexts(const std::string& key);

    // The legal notice.
    static constexpr const char* DISCLAIMER = "disclaimer";

    // Sharing.
    static constexpr const char* SHARE_SCREENSHOT_MESSAGE = "shareScreenshotMessage";
    static constexpr const char* SHARE_EVENT_CAPTION = "shareEventCaption";
    static constexpr const char* SHARE_EVENT_LINK = "shareEventLink";
    static constexpr const char* SHARE_EVENT_ACTIONS_NAME = "shareEventActionsName";
    static constexpr const char* SHARE_EVENT_ACTIONS_LINK = "shareEventActionsLink";
    static constexpr const char* SHARE_UNAVAILABLE_MESSAGE = "shareUnavailableMessage";
    static constexpr const char* SHARE_CHECK_CONNECTION_MESSAGE = "shareCheckConnectionMessage";
    static constexpr const char* SHARE_AUTHENTICATION_FAILED = "shareAuthenticationFailed";
    static constexpr const char* SHARE_EVENT_SUCCESS = "shareEventSuccess";
    static constexpr const char* SHARE_EVENT_FAILED = "shareEventFailed";
    static constexpr const char* SHARE_EVENT_MARRIAGE = "shareEventMarriage";
    static constexpr const char* SHARE_EVENT_PREGNANCY = "shareEventPregnancy";
    static constexpr const char* SHARE_EVENT_CHILD = "shareEventChild";
    static constexpr const char* SHARE_EVENT_CAR = "shareEventCar";
    static constexpr const char* SHARE_EVENT_HOUSE = "shareEventHouse";
    static constexpr const char* SHARE_EVENT_FIND_NEW_JOB = "shareEventFindNewJob";

    // Leaving the game, and the main menu.
    static constexpr const char* POPUP_EXIT_GAME = "popupExitGame";
    static constexpr const char* POPUP_EXIT_MENU = "popupExitMenu";
    static constexpr const char* URL_CONTACT = "urlContact";
    static constexpr const char* URL_FACEBOOK = "urlFacebook";
    static constexpr const char* POPUP_OPEN_NATIVE_BROWSER = "popupOpenNativeBrowser";
    static constexpr const char* POPUP_OPEN_NATIVE_EMAIL = "popupOpenNativeEmail";
    static constexpr const char* POPUP_OPEN_NATIVE_FACEBOOK = "popupOpenNativeFacebook";
    static constexpr const char* TITLE_PLAY = "titlePlay";

    // Menus.
    static constexpr const char* TITLE_BACK = "titleBack";
    static constexpr const char* TITLE_NEW_GAME = "titleNewGame";
    static constexpr const char* TITLE_LOAD_GAME = "titleLoadGame";
    static constexpr const char* HEADER_AVATAR_SELECT = "headerAvatarSelect";
    static constexpr const char* TITLE_AUTO_SAVE = "titleAutoSave";
    static constexpr const char* TITLE_MANUAL_SAVE = "titleManualSave";
    static constexpr const char* TITLE_NO_SAVE_DATA = "titleNoSaveData";
    static constexpr const char* LABEL_NAME = "labelName";
    static constexpr const char* LABEL_AGE = "labelAge";
    static constexpr const char* LABEL_DATE = "labelDate";
    static constexpr const char* TITLE_CREDITS = "titleCredits";
    static constexpr const char* TITLE_MAIN_MENU = "titleMainMenu";
    static constexpr const char* TITLE_SAVE_GAME = "titleSaveGame";
    static constexpr const char* TITLE_RESUME = "titleResume";
    static constexpr const char* POPUP_LEAVE_GAME = "popupLeaveGame";

    // Money Tools.
    static constexpr const char* TITLE_MONEY_TOOLS_COLLEGE_LOAN = "titleMoneyToolsCollegeLoan";
    static constexpr const char* TITLE_MONEY_TOOLS_MARRIAGE = "titleMoneyToolsMarriage";
    static constexpr const char* TITLE_MONEY_TOOLS_HOUSING = "titleMoneyToolsHousing";
    static constexpr const char* TITLE_MONEY_TOOLS_CAR = "titleMoneyToolsCar";
    static constexpr const char* TITLE_MONEY_TOOLS_BUY_SELL_STOCKS = "titleMoneyToolsBuySellStocks";
    static constexpr const char* TITLE_MONEY_TOOLS_INVEST_PRODUCTS = "titleMoneyToolsInvestProducts";

    // The prize programme.
    static constexpr const char* URL_PRIZEWELL = "urlPrizewell";

    // Feedback and surveys.
    static constexpr const char* HEADER_FEEDBACK = "headerFeedback";
    static constexpr const char* BODY_FEEDBACK = "bodyFeedback";
    static constexpr const char* URL_FEEDBACK = "urlFeedback";
    static constexpr const char* HEADER_FEEDBACK_LOCAL_NOTIFICATION = "headerFeedbackLocalNotification";
    static constexpr const char* BODY_FEEDBACK_LOCAL_NOTIFICATION = "bodyFeedbackLocalNotification";
    static constexpr const char* URL_FEEDBACK_LOCAL_NOTIFICATION = "urlFeedbackLocalNotification";
    static constexpr const char* HEADER_FEEDBACK_INSURANCE = "headerFeedbackInsurance";
    static constexpr const char* BODY_FEEDBACK_INSURANCE = "bodyFeedbackInsurance";
    static constexpr const char* URL_FEEDBACK_INSURANCE = "urlFeedbackInsurance";

    // The wallet.
    static constexpr const char* WALLET_CASH = "walletCash";
    static constexpr const char* WALLET_SAVINGS = "walletSavings";
    static constexpr const char* WALLET_CPF = "walletCpf";
    static constexpr const char* WALLET_INSURANCE = "walletInsurance";
    static constexpr const char* WALLET_INVESTMENTS = "walletInvestments";
    static constexpr const char* WALLET_CREDIT_CARDS = "walletCreditCards";
    static constexpr const char* WALLET_LOANS = "walletLoans";
    static constexpr const char* WALLET_WITHDRAW = "walletWithdraw";
    static constexpr const char* WALLET_DEPOSIT = "walletDeposit";
    static constexpr const char* WALLET_EDIT = "walletEdit";
    static constexpr const char* WALLET_FROM_SAVINGS = "walletFromSavings";
    static constexpr const char* WALLET_REGULAR_SAVINGS = "walletRegularSavings";
    static constexpr const char* WALLET_NEW_PLAN = "walletNewPlan";
    static constexpr const char* WALLET_BUY = "walletBuy";
    static constexpr const char* WALLET_BUY_SELL = "walletBuySell";
    static constexpr const char* WALLET_ALREADY_HAVE = "walletAlreadyHave";
    static constexpr const char* WALLET_ACCIDENT_INSURANCE = "walletAccidentInsurance";
    static constexpr const char* WALLET_INTEGRATED_SHIELD = "walletIntegratedShield";
    static constexpr const char* WALLET_CRITICAL_ILLNESS = "walletCriticalIllness";
    static constexpr const char* WALLET_LIFE_INSURANCE = "walletLifeInsurance";
    static constexpr const char* WALLET_CANCEL = "walletCancel";
    static constexpr const char* WALLET_VIEW_STATEMENT = "walletViewStatement";
    static constexpr const char* WALLET_CANCEL_CARD = "walletCancelCard";
    static constexpr const char* POPUP_CANCEL_YOUR = "popupCancelYour";
    static constexpr const char* WALLET_DATE = "walletDate";
    static constexpr const char* WALLET_ITEM = "walletItem";
    static constexpr const char* WALLET_TRANSACTION = "walletTransaction";
    static constexpr const char* WALLET_BALANCE = "walletBalance";
    static constexpr const char* WALLET_LIFESTYLE_HEADER = "walletLifestyleHeader";
    static constexpr const char* WALLET_INCOME_AFTER_CPF = "walletIncomeAfterCpf";
    static constexpr const char* WALLET_EXPENSES = "walletExpenses";
    static constexpr const char* WALLET_CASHFLOW = "walletCashflow";
    static constexpr const char* WALLET_PAY_BY_CASH = "walletPayByCash";
    static constexpr const char* WALLET_PAY_BY_CREDIT = "walletPayByCredit";
    static constexpr const char* WALLET_ASSETS = "walletAssets";
    static constexpr const char* WALLET_LIABILITIES = "walletLiabilities";
    static constexpr const char* WALLET_NETWORTH = "walletNetworth";
    static constexpr const char* WALLET_NETWORTH_HOUSE = "walletNetworthHouse";
    static constexpr const char* WALLET_NETWORTH_CASH = "walletNetworthCash";
    static constexpr const char* WALLET_NETWORTH_CAR = "walletNetworthCar";
    static constexpr const char* WALLET_NETWORTH_INVESTMENTS = "walletNetworthInvestments";
    static constexpr const char* WALLET_NETWORTH_HOUSING_LOAN = "walletNetworthHousingLoan";
    static constexpr const char* WALLET_NETWORTH_COLLEGE_LOAN = "walletNetworthCollegeLoan";
    static constexpr const char* WALLET_NETWORTH_CAR_LOAN = "walletNetworthCarLoan";

    // Payments and events.
    static constexpr const char* PAYMENT_PAY_BY_CASH = "paymentPayByCash";
    static constexpr const char* PAYMENT_PAY_BY_CREDIT = "paymentPayByCredit";
    static constexpr const char* PAYMENT_BACK = "paymentBack";
    static constexpr const char* CLAIM_INSURANCE = "claimInsurance";
    static constexpr const char* PAY_NOW = "payNow";
    static constexpr const char* POPUP_TRAVEL_FALL_SICK = "popupTravelFallSick";

    // Insurance.
    static constexpr const char* INSURANCE_DISCLAIMER = "insuranceDisclaimer";

private:
    static std::string get(const std::string& key, int index, const std::vector<std::string>& values);
};
