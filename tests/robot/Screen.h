#pragma once
#include "tests/life/Life.h"
#include "tests/robot/Gallery.h"

// What every page is tested with: a fresh life, all tables and pictures, and the
// robot's finger. `gallery.show("car-costs")` saves what the player sees, and
// fails for words that don't fit their box.
struct Screen : Life {
    Gallery gallery;
    Robot& robot = gallery.robot;
};
