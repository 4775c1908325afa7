#pragma once
#include "life/clock/GameEventSchedule.h"

#include <vector>

// What comes back all life long: month ends, monthly costs, the tax letter.
class RecurringEvents {
public:
    static std::vector<GameEventSchedule> getEventSchedules();
};
