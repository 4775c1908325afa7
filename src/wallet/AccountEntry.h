#pragma once
#include <functional>
#include <string>
#include <vector>

class Wallet;

// What one line of the accounts says about the life at this moment, and what can
// be done about it.
struct AccountEntry {
    enum Type { CASH, SAVINGS, CPF, INSURANCE, INVESTMENT, CREDIT_CARD, LOAN, TYPE_TOTAL };

    struct Action {
        std::string label;
        const char* button; // its picture
        std::function<void(Wallet&)> run;
    };
    struct Part {
        std::string title;
        std::string amount{}; // empty: it only has a name
        std::vector<Action> actions{};
    };

    std::string title;
    int amount = 0;
    std::vector<Part> parts{}; // shown when it is opened
    bool isToShow = true; // not before the player has heard of such a thing

    static AccountEntry read(Type type);
    static bool isDebt(Type type) { return type == CREDIT_CARD || type == LOAN; }
    static const char* icon(Type type);
};
