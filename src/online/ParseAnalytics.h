#pragma once
#include "base/Signal.h"

#include <string>
#include <vector>

// Counts in the player's own record how the game is played. While nobody is
// logged in it counts nothing.
class ParseAnalytics {
public:
    ParseAnalytics() = delete;

    // Compares what was counted here with the player's record: at the start of
    // the program, and after every login.
    static void startup();

    // One more calculator left or finished, by FLOW; one more share, by FB.
    static constexpr const char* MT_FLOW_INCOMPLETE = "mtFlowIncomplete";
    static constexpr const char* MT_FLOW_COMPLETE = "mtFlowComplete";
    static constexpr const char* FACEBOOK_SHARE = "facebookShare";
    static void count(const std::string& counters, const std::string& type);

    // What a life tells: "playStats" with slot, kind of save, chapter, episode
    // and three times in seconds, or a number of lives or acts that has changed.
    static void update(const std::string& key, const std::vector<int>& values = {});

    static void recordExit(); // the player leaves the game
    static void logout(); // before that of Parse

    static std::string getLocation(); // where the player lives
    static Signal<>& locationSignal();

    static constexpr const char* FLOW_TUITION_FEE = "tuitionFee";
    static constexpr const char* FLOW_CREDIT_CARD = "creditCard";
    static constexpr const char* FLOW_MARRIAGE = "marriage";
    static constexpr const char* FLOW_HOUSE = "house";
    static constexpr const char* FLOW_CAR = "car";
    static constexpr const char* FLOW_INTEGRATED_SHIELD = "integratedShield";
    static constexpr const char* FLOW_CRITICAL_ILLNESS = "criticalIllness";
    static constexpr const char* FLOW_LIFE_INSURANCE = "lifeInsurance";
    static constexpr const char* FLOW_OTHER_INSURANCE = "otherInsurance";
    static constexpr const char* FLOW_BUY_SELL_STOCKS = "buySellStocks";
    static constexpr const char* FLOW_INVESTMENT_PRODUCTS = "investmentProducts";

    static constexpr const char* FB_MARRIAGE = "marriage";
    static constexpr const char* FB_PREGNANT = "pregnant";
    static constexpr const char* FB_CHILD_BIRTH = "childBirth";
    static constexpr const char* FB_CAR = "car";
    static constexpr const char* FB_HOUSE = "house";
    static constexpr const char* FB_FIND_NEW_JOB = "findNewJob";
    static constexpr const char* FB_SCREENSHOT = "screenshot";
};
