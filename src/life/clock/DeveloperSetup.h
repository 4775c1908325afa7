#pragma once
#include "base/Date.h"

// A job, debts and habits for a life that a developer begins in a later chapter.
class DeveloperSetup {
public:
    DeveloperSetup() = delete;

    static void init(const Date& startDate);
    static void updateInitialSetup(); // before the game is shown
};
