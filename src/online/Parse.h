#pragma once
#include "life/save/Variables.h"

#include <functional>

// The player's account. It lives on a server when one is set, and on this
// device otherwise; whoever asks can't tell the difference.
//
//     Parse::login(email, password, whileAlive(this, [this](const Parse::Answer& answer) {
//         if (answer.isGood) ...
//     }));
class Parse {
public:
    Parse() = delete;

    // Each request has exactly one answer, given only to the one who asked. It
    // may come during the call.
    struct Answer {
        bool isGood = false;
        std::string error = {}; // why not, in words for the player
        Tree record = {}; // what the server sent along
    };
    using Handler = std::function<void(const Answer&)>;

    static bool isConnected(); // always, where the accounts are on this device
    static bool isLoggedIn();
    static std::string getName(); // empty when the account has none
    static void logout();

    // Fields of the player's record: "email", "name", "gender", "location",
    // "birthYear" (a text) and so on. One that is null is taken away.
    static void signUp(const std::string& email, const std::string& password, const Tree& fields, Handler onAnswer);
    static void login(const std::string& email, const std::string& password, Handler onAnswer);
    static void facebookLogin(const std::string& name, const std::string& facebookId, const std::string& accessToken,
        const std::string& expirationDate, Handler onAnswer);
    static void requestPasswordReset(const std::string& email, Handler onAnswer);
    static void getUser(Handler onAnswer);
    static void updateUser(const Tree& fields, Handler onAnswer = {});
    static void act1Complete(Handler onAnswer = {});
};
