#pragma once
#include <string>

// Counts which screens are seen and what lives are lived, where the device has
// such a service.
class GoogleAnalytics {
public:
    GoogleAnalytics() = delete;

    static constexpr const char* EVENT_START_GAME = "start_game";
    static constexpr const char* EVENT_COMPLETE_GAME = "complete_game";
    static constexpr const char* EVENT_FAIL_GAME = "fail_game";
    static constexpr const char* EVENT_COMPLETE_CHAPTER = "complete_chapter";
    static constexpr const char* EVENT_COMPLETE_ACT_1 = "complete_act_1";
    static constexpr const char* EVENT_COMPLETE_ACT_2 = "complete_act_2";
    static constexpr const char* EVENT_LOAD_GAME = "load_game";
    static constexpr const char* EVENT_SAVE_GAME = "save_game";
    static constexpr const char* EVENT_SHARE_SCREENSHOT = "share_screenshot";
    static constexpr const char* EVENT_SHARE_MARRIAGE = "share_marriage";
    static constexpr const char* EVENT_SHARE_PREGNANCY = "share_pregnancy";
    static constexpr const char* EVENT_SHARE_BIRTH = "share_birth";
    static constexpr const char* EVENT_SHARE_CAR = "share_car";
    static constexpr const char* EVENT_SHARE_HOUSE = "share_house";
    static constexpr const char* EVENT_SHARE_FIND_JOB = "share_find_job";

    static void init();
    static void trackView(const std::string& screen);
    static void trackEventId(const std::string& id, bool hasValue = false, int value = 0);
};
