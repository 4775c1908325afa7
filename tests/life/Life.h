#pragma once
#include "base/Random.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/clock/GameTimeline.h"
#include "life/story/SystemData.h"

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

    GameManager& life = GameManager::instance();
};
