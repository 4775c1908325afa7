#pragma once
#include "life/Outside.h"
#include "life/tables/SystemData.h"
#include "tests/player/AutomaticPlayer.h"

inline void readTables()
{
    static const bool ARE_READ = [] {
        Outside::instance().readTablesFrom(FERNWICK_SOURCE "/data/sysdata");
        SystemData::init();
        return true;
    }();
    (void)ARE_READ;
}

// The same one each time, with all that was bought, saved and booked.
inline void liveALongLife()
{
    readTables();
    AutomaticPlayer player{"saver", 5};
    player.beginLife(0, 0);
    player.live();
}
