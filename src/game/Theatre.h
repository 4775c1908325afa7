#pragma once
#include "base/Signal.h"
#include "life/Outside.h"

// Plays the scenes that a life asks for, as long as a game is on the screen.
class Theatre : public Listener {
public:
    Theatre();
    ~Theatre();

    bool isGameOver() const { return _isGameOver; } // the player is bankrupt: nothing else counts any more

private:
    void play(const Outside::Scene& scene);

    const std::function<void(const Outside::Scene&)> _unseen;
    bool _isGameOver = false;
    bool _isDark = false; // one scene is ending, and the next may begin there
};
