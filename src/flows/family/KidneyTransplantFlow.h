#pragma once
#include "events/pages/Flow.h"

// The day on which the father gets one of the player's kidneys. There is nothing to
// decide any more: a scene tells it, and the player is weaker afterwards.
class KidneyTransplantFlow : public Flow {
public:
    KidneyTransplantFlow();

private:
    void buildPage(int) override {}
    void playScene();
};
