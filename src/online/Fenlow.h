#pragma once
#include "base/Signal.h"

#include <functional>
#include <string>

// What the maker of the game learns of this installation: a number that names
// nobody, and what the player sends by hand. The numbers of new games are given
// here too, with or without a server.
class Fenlow {
public:
    Fenlow() = delete;

    static void startSession(); // once a run
    static int getUserId(); // -1 until the server has given one
    static Signal<>& userIdReceivedSignal(); // the server has just given one
    static int getNewGameId(); // 1 for the first life on this device

    // For the newsletter. The answer is why it can't be, or empty: all is well.
    static void sendEmail(
        const std::string& email, std::function<void(const std::string& error)> onAnswer = [](const auto&) {});
    // A life, to look for a fault in it. The answer is the server's own text.
    static void sendSavedGameData(const std::string& password, const std::string& save,
        std::function<void(bool isSent, const std::string& text)> onAnswer);
    // Once for each installation.
    static void sendFacebookCustomAudienceId(const std::string& advertisingId);

    static std::string getMoneyToolsUrl(); // signed, for this installation
    static void clearSo(); // forgets all of this: as if the game had just been installed
};
