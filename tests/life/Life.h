#pragma once
#include "base/Random.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/clock/GameTimeline.h"
#include "life/tables/SystemData.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

// A life as it stands before its first day: the tables are read, nothing has
// happened yet, and chance is the same at every run.
struct Life : testing::Test {
    Life()
    {
        static const bool TABLES_READ = [] {
            Outside::instance().readTablesFrom(FERNWICK_SOURCE "/data/sysdata");
            SystemData::init();
            return true;
        }();
        (void)TABLES_READ;
        Random::seedAll(1);
        life.setMode(GameManager::MODE_SIMULATOR);
        life.reset();
        life.gameTimeline().clearEventSchedule(); // the share market has plans of its own
    }

    void goTo(const Date& date) { life.gameTimeline().setCurrentDate(date); }

    // When events of a kind are due, the next one first.
    std::vector<Date> datesOf(const std::string& event) const
    {
        std::vector<Date> dates;
        for (const GameEventSchedule& entry : life.gameTimeline().schedule()) {
            if (entry.gameEventId() == event)
                dates.push_back(entry.date());
        }
        return dates;
    }

    // "2014-09-15", or "never".
    std::string dateOf(const std::string& event) const
    {
        const std::vector<Date> dates = datesOf(event);
        return dates.empty() ? "never" : dates.front().text();
    }

    GameManager& life = GameManager::instance();
};
