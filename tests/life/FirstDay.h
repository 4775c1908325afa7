#pragma once
#include "tests/life/Life.h"

// 1 June 2014: nothing has been bought, and 100 dollars are in the pocket.
struct FirstDay : Life {
    FirstDay() { goTo(life.GAME_START_DATE_OBJECT()); }

    void letDaysPass(int days) { goTo(today().plusDays(days)); }
};
