#pragma once
#include "events/pages/Flow.h"
#include "life/story/Story.h"

// What an episode brought: money, how the player has been doing, and the big
// decisions. OK begins the next episode and says closedSignal. The page stays until
// its host hides it, since a new chapter may have to be made ready behind it.
class ReviewFlow : public Flow {
public:
    explicit ReviewFlow(const Story::Review& review);

private:
    void buildPage(int state) override;
    void onNext() override;
    void playSound() override;

    void addMoney(double height); // of its rows
    void addMeters(double height);

    const Story::Review _review;
};
