#pragma once
#include <functional>
#include <string>

// Tells the player's friends of a step in life. Where there is no network of
// friends it says so, and the game goes on without.
class SocialHandler {
public:
    SocialHandler() = delete;

    static constexpr const char* EVENT_HOUSE = "house";
    static constexpr const char* EVENT_CAR = "car";
    static constexpr const char* EVENT_MARRIAGE = "marriage";
    static constexpr const char* EVENT_PREGNANT = "pregnant";
    static constexpr const char* EVENT_CHILD = "child";
    static constexpr const char* EVENT_FIND_NEW_JOB = "findNewJob";

    // Nothing is called when it failed: the player may try again, or not.
    static void shareEvent(const std::string& event, std::function<void()> whenShared);

    // The last step that they were told of, and will remember, until the player
    // would rather not tell the next one or another life begins.
    static bool isLastShared(const std::string& event);
    static void forgetShare();

    // Who tells them; nobody until there is a network.
    using Network = std::function<void(const std::string& event, std::function<void()> whenShared)>;
    static void use(Network network);
};
