#pragma once
#include <functional>
#include <string>
#include <vector>

// Tells the player's friends of a step in life. The game stands still meanwhile.
class SocialHandler {
public:
    SocialHandler() = delete;

    static constexpr const char* EVENT_HOUSE = "house";
    static constexpr const char* EVENT_CAR = "car";
    static constexpr const char* EVENT_MARRIAGE = "marriage";
    static constexpr const char* EVENT_PREGNANT = "pregnant";
    static constexpr const char* EVENT_CHILD = "child";
    static constexpr const char* EVENT_FIND_NEW_JOB = "findNewJob";

    static bool isSupported(); // there is a network of friends

    // The details fill the gaps in what friends read: "It's a <param0>!" Nothing
    // is called when it failed: the player may try again, or not.
    static void shareEvent(
        const std::string& event, const std::vector<std::string>& details, std::function<void()> whenShared);
    static void rejectShare(const std::string& event); // the player would rather not, or has nobody to tell

    // The last step that they were told of, and will remember, until the next one
    // or until another life begins.
    static bool isLastShared(const std::string& event);
    static void forgetShare();

    static void shareScreenshot(); // of all that the player sees
    static bool isProcessing(); // until the player has read how it went
};
