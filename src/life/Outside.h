#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

struct Vacation;

// What a life asks of the world around it: the screen, the loudspeaker, the
// statistics. Until the app fills them in, all answer harmlessly, so that a
// whole life also runs without a window.
struct Outside {
    std::function<void(const std::string& music)> playMusic = [](const auto&) {};

    // Is anything open that stops the clock: a popup, a loading screen, a share?
    std::function<bool()> isAnythingOpen = [] { return false; };

    enum Toast { LOADED, SAVED, AUTO_SAVED, ERROR };
    std::function<void(Toast, const std::string& text)> showSaveToast = [](Toast, const auto&) {};

    // Web statistics, and those of the player's own account.
    std::function<void(const std::string& event, int value)> countEvent = [](const auto&, int) {};
    std::function<void(const std::string& key, const std::vector<int>& values)> countStatistic
        = [](const auto&, const auto&) {};
    std::function<void(int act)> actCompleted = [](int) {};
    std::function<int()> newGameId;

    // The text of a table of the game, nothing when there is none.
    std::function<std::string(const std::string& table)> readTable;
    void readTablesFrom(const std::string& folder);

    // A scene that a script starts. It calls `whenBlack` once the screen is
    // dark and `whenClosed` at its end; without a screen the events that the
    // scene would play are lived through and both are called.
    struct Scene {
        std::string name; // the class of the scene, empty for a single frame
        int background = -1;
        int npc = -1;
        std::string eventId; // the pages played within the scene
        int data = -1;
        bool isCentred = false;
        bool isNpcSad = false;
        bool isAvatarSad = false;
        bool mutesMusic = false;
        bool hasGuests = false; // of a wedding
        std::string sound; // that is heard once, at the first sight
        std::shared_ptr<Vacation> vacation; // of a trip abroad, which may end in a hospital
        std::function<void()> whenBlack;
        std::function<void()> whenClosed;

        std::vector<std::string> events() const; // all that are played in it, in order
    };
    std::function<void(const Scene&)> playScene;

    static Outside& instance();
};
