#pragma once
#include "stage/Container.h"

class StaticClip;

// A hand that swipes to the left, again and again. Fingers pass through it.
class TutorialSwipe : public Container {
public:
    TutorialSwipe();
    void start() { _seconds = 0; } // from the beginning

private:
    void onFrame(Event& event);

    std::shared_ptr<StaticClip> _hand;
    double _seconds = 0;
};
