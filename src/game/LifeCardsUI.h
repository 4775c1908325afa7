#pragma once
#include "velos/PopupPersist.h"
#include "velos/ScrollHandler.h"

#include <string>

class LifeCard;
class TutorialSwipe;
class TutorialTap;

// The big decisions that are open to the player now, as cards to swipe through
// and to play.
class LifeCardsUI : public PopupPersist {
public:
    LifeCardsUI();

    Signal<const std::string& /*id*/> playedSignal; // the deck stays until it is told to hide

    void show() override;
    bool coversTopTray() const override { return true; }

    // The first time: swipe, then tap the one card that matters now.
    void startTutorial();
    void endTutorial();

private:
    void onTriggered(Event& event);
    void onClose();
    void onSwiped();

    std::shared_ptr<Container> _row;
    ScrollHandler _scrolling;
    std::shared_ptr<TutorialSwipe> _swipeHint;
    std::shared_ptr<TutorialTap> _tapHint;
};
