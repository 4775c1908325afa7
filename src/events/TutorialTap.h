#pragma once
#include "stage/Container.h"

#include <string>

class StaticClip;

// A hand that shows what to do, and a word below it. Fingers pass through it.
class TutorialHand : public Container {
protected:
    TutorialHand(const std::string& label, double labelX); // empty: the hand alone

    std::shared_ptr<StaticClip> _hand;
    double _seconds = 0;
};

// It taps: "here".
class TutorialTap : public TutorialHand {
public:
    explicit TutorialTap(const std::string& label = "TAP");

private:
    void onFrame(Event& event);
};
