#pragma once

// What a page may ask of the game scene around it.
class MiscEvents {
public:
    MiscEvents() = delete;

    static constexpr const char* EDIT_EXPENSES = "editExpenses"; // open the wallet there
    static constexpr const char* SPLIT_SCREEN_INSRANCE = "split_screen_insurance"; // with the insurance beside it
    static constexpr const char* CLEAR_SPLIT_SCREEN = "clear_split_screen";
};
