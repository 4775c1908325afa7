#pragma once

// What a page may ask of the game scene around it.
class MiscEvents {
public:
    MiscEvents() = delete;

    static constexpr const char* TUTORIAL_LIFE_CARDS = "tutorialLifeCards"; // open the life cards below the page
    static constexpr const char* TUTORIAL_LIFE_CARDS_2 = "tutorialLifeCards2"; // hide the page
    static constexpr const char* TUTORIAL_WALLET = "tutorialWallet"; // open the wallet below the page
    static constexpr const char* TUTORIAL_WALLET_2 = "tutorialWallet2"; // close it
    static constexpr const char* TUTORIAL_WALLET_EXPENSES = "tutorialWalletExpenses"; // turn it to the monthly expenses
    static constexpr const char* EDIT_EXPENSES = "editExpenses"; // open the wallet there
    static constexpr const char* VACATION_SICK_INSURANCE_TRUE = "vacation_sick_insurance_true";
    static constexpr const char* VACATION_SICK_INSURANCE_FALSE = "vacation_sick_insurance_false";
    static constexpr const char* SPLIT_SCREEN_INSRANCE = "split_screen_insurance"; // with the insurance beside it
    static constexpr const char* CLEAR_SPLIT_SCREEN = "clear_split_screen";
};
