#pragma once
#include "events/TutorialTap.h"

// It swipes to the left, again and again.
class TutorialSwipe : public TutorialHand {
public:
    TutorialSwipe();
    void start() { _seconds = 0; } // from the beginning

private:
    void onFrame(Event& event);
};
