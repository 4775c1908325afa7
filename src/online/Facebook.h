#pragma once
#include "life/ILoadable.h"

#include <functional>
#include <nlohmann/json.hpp>
#include <utility>
#include <vector>

struct Bitmap;

// The player's page on Facebook, on phones that offer it and once this game has
// an id there.
class Facebook {
public:
    Facebook() = delete;

    static bool isSupported();

    // There is one answer; the latest request gets it.
    struct Answer {
        bool isGood = false;
        bool isRefused = false; // by the player, or by Facebook
        std::string error = {}; // why, if Facebook wants it to be shown
        Tree profile = {};
    };
    using Handler = std::function<void(const Answer&)>;

    // Lets the player log in where needed, and asks for their profile: "id",
    // "name", "first_name", "email", "gender", "birthday", "location" with a
    // "name".
    static void login(Handler onAnswer);
    static bool isLoggedIn();
    static void logout();

    // For whoever is logged in: puts something on their page, if they allow it.
    static void post(const std::vector<std::pair<std::string, std::string>>& fields, Handler onAnswer);
    // Lets them write to a picture, or send it elsewhere. False: this phone has
    // no way to.
    static bool sharePicture(
        const std::string& message, const Bitmap& picture, std::function<void(bool isPosted)> whenClosed);

    static std::string getAccessToken();
    static double getAccessExpiry(); // milliseconds since 1970; 0 when there is none

    // Whose advertisement has led to this installation.
    static void sendAdvertisingId();
    static void logActivatedApp();
};
