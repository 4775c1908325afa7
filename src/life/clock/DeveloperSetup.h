#pragma once
#include "base/Date.h"

// A job, debts and habits for a life that a developer begins in a later chapter.
class DeveloperSetup {
public:
    DeveloperSetup() = delete;

    static Date getStartDate(int chapter);
    static void init(Date startDate);
    static void liveThroughMonthsSinceStart(); // as far as money and age go
    static void updateInitialSetup(); // before the game is shown
};
