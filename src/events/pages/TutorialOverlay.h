#pragma once
#include "stage/Container.h"
#include "velos/BlinkEffect.h"

// Darkens all but the button in one corner, with an arrow that blinks over it. A
// tap there is told once, as "triggered".
class TutorialOverlay : public Container {
public:
    enum Corner { BOTTOM_RIGHT, BOTTOM_LEFT, TOP_RIGHT };

    explicit TutorialOverlay(Corner corner);

private:
    void onTouch(class TouchEvent& event);

    std::shared_ptr<DisplayObject> _frame;
    BlinkEffect _blinking;
};
