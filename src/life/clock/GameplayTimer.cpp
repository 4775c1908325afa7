#include "life/clock/GameplayTimer.h"

GameplayTimer& GameplayTimer::instance()
{
    static GameplayTimer timer;
    return timer;
}

void GameplayTimer::start()
{
    constexpr int ENDLESS = 0;
    _timer.reset(1, ENDLESS);
    _timer.setOnTick([this] { ++_elapsed; });
    _timer.start();
}

void GameplayTimer::restart()
{
    _elapsed = 0;
    start();
}

void GameplayTimer::stop()
{
    _timer.stop();
}
