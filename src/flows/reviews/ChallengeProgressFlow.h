#pragma once
#include "events/pages/Flow.h"

struct ProgressSlots;

// How far the player is with each goal of their challenge.
class ChallengeProgressFlow : public Flow {
public:
    ChallengeProgressFlow();

private:
    void buildPage(int page) override;

    void showShare(double reached, double y);
    void showPeriods(const ProgressSlots& periods, double y);
    void addBar(double x, double y, double width, const std::string& label);
};
