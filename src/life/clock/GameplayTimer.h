#pragma once
#include "base/Timer.h"

// Counts the seconds that somebody has played, pauses included.
class GameplayTimer {
public:
    static GameplayTimer& instance();

    void start(); // counts on
    void restart(); // counts from 0
    void stop();

    double elapsed() const { return _elapsed; }
    void setElapsed(double seconds) { _elapsed = seconds; }

private:
    GameplayTimer() = default;

    double _elapsed = 0;
    Timer _timer;
};
