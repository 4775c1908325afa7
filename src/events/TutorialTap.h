#pragma once
#include "stage/Container.h"

#include <string>

class StaticClip;

// A hand that taps: "here". Fingers pass through it.
class TutorialTap : public Container {
public:
    explicit TutorialTap(const std::string& label = "TAP"); // empty: the hand alone

private:
    void onFrame(Event& event);

    std::shared_ptr<StaticClip> _hand;
    double _seconds = 0;
};
