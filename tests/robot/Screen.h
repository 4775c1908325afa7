#pragma once
#include "life/person/Player.h"
#include "tests/life/Life.h"
#include "tests/robot/Gallery.h"

// What every page is tested with: a fresh life, all tables and pictures, and the
// robot's finger. `gallery.show("car-costs")` saves what the player sees, and
// fails for words that don't fit their box.
struct Screen : Life {
    Screen() { life.player().setIsFinLitTutorialShown(true); } // no lesson comes in between

    Gallery gallery;
    Robot& robot = gallery.robot;
};
