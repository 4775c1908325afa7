#pragma once
#include "life/person/LifeCards.h"
#include "stage/Container.h"

// The big decisions that were taken, side by side across the screen. Six are in
// sight; arrows lead to the others.
class CardStrip : public Container {
public:
    // Only cards that lead somewhere feel a finger.
    explicit CardStrip(std::vector<LifeCardRecord> cards, bool leadSomewhere = false);

    Signal<int /*index*/> tappedSignal;

private:
    void showFrom(int first);
    void addArrow(int first, bool isNext);

    const std::vector<LifeCardRecord> _cards;
    const bool _leadSomewhere;
};
