#pragma once
#include "stage/Container.h"

class VeloButton;

// The pause button in the corner, and beside it one that shows friends what the
// player sees, where there is a network of them. The tray lies on the stage itself,
// above the game and its questions, but beneath whatever covers the game as a whole.
// Each of them says so itself: see PopupPersist. No scene of the story can be paused,
// or saved half told.
class TopTray : public Container {
public:
    TopTray();

    static TopTray& instance();
    static void clear(); // each game begins with a new one

    void init(); // comes onto the stage
    void deinit();

    Signal<> btnPauseSignal;
    void onDeactivate(); // the player has gone elsewhere: the game pauses

private:
    void findPlace();
    void offerScreenshot();

    std::shared_ptr<VeloButton> _pause, _screenshot; // the latter only where it can be shared
};
