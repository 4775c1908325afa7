#pragma once
#include "events/pages/Flow.h"

#include <climits>

// What a whole life came to, or an act of it: what the player is worth, and what
// came in and went out year by year. The scene that ends the act lays it on itself
// by `addChild`, hears the player's OK by closedSignal, and takes it away again.
class LifeReviewFlow : public Flow {
public:
    // Of the years that are over, the last so many.
    explicit LifeReviewFlow(int mostYears = INT_MAX);

private:
    void buildPage(int state) override;
    void onNext() override;

    const int _mostYears;
};
