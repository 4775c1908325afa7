#pragma once
#include "life/ILoadable.h"

#include <functional>
#include <nlohmann/json.hpp>

// The player's page on Facebook, on phones that offer it and once this game has
// an id there.
class Facebook {
public:
    Facebook() = delete;

    static bool isSupported();

    // Lets the player log in where needed, and asks for their profile: "id",
    // "name", "first_name", "email", "gender", "birthday", "location" with a
    // "name". There is one answer; the latest request gets it.
    struct Answer {
        Tree profile = {}; // none: it has failed
        std::string error = {}; // why, if Facebook wants it to be shown
    };
    static void login(std::function<void(const Answer&)> onAnswer);
    static void logout();

    static std::string getAccessToken();
    static double getAccessExpiry(); // milliseconds since 1970; 0 when there is none
};
