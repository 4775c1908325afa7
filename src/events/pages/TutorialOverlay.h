#pragma once
#include "events/pages/TutorialCover.h"
#include "velos/BlinkEffect.h"

// Darkens all but the button in one corner, with an arrow that blinks over it.
class TutorialOverlay : public TutorialCover {
public:
    enum Corner { BOTTOM_RIGHT, BOTTOM_LEFT, TOP_RIGHT };

    explicit TutorialOverlay(Corner corner);

private:
    BlinkEffect _blinking;
};
