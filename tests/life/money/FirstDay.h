#pragma once
#include "life/clock/GameTimeline.h"
#include "tests/life/Life.h"

// 1 June 2014: nothing has been bought, and 100 dollars are in the pocket.
struct FirstDay : Life {
    FirstDay() { goTo(life.GAME_START_DATE_OBJECT()); }

    void goTo(const Date& date) { life.gameTimeline().setCurrentDate(date); }
    void letDaysPass(int days) { goTo(life.gameTimeline().currentDate().plusDays(days)); }

    std::vector<Date> datesOf(const std::string& event) const
    {
        std::vector<Date> dates;
        for (const auto& entry : life.gameTimeline().schedule()) {
            if (entry.gameEventId() == event)
                dates.push_back(entry.date());
        }
        return dates;
    }
};
