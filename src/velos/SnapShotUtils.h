#pragma once
#include "stage/Texture.h"

class Drawing;

// Turns what was drawn by code into a picture, and what the player sees into a
// photo to share.
class SnapShotUtils {
public:
    SnapShotUtils() = delete;

    // One pixel for each point of the drawing, from its origin on. The scale
    // says how many of them make a point on the stage; 0 chooses 1 or 2 by the
    // window.
    static Texture snap(const Drawing& drawing, double scale = 0);
    static Bitmap snapStage(double scale = 1);
};
