#pragma once
#include "life/story/EventViewData.h"

#include <string>
#include <vector>

// Where one act of a life ends and the next begins: a talk with the mother at
// the hospital, and the father's treatment, which somebody has to pay for.
class Acts {
public:
    Acts() = delete;

    // What is said, in order. Where the father is insured, his wife then leaves
    // the room, and the player is alone with the last line.
    static std::vector<ChatData> getTalkWithMum();
    static bool isDadInsured();

    static std::string getDialysisPaymentEvent();
    static int getHouseholdIncomePerHead(); // a month
    static void beginSecondAct(); // queues what comes before anything else
};
