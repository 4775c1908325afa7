#include "base/Timer.h"

#include "base/AnimationClock.h"
#include "base/Tween.h"

#include <utility>

Timer::Timer(double seconds, int count)
{
    reset(seconds, count);
}

Timer::~Timer()
{
    clearTween();
}

void Timer::reset(double seconds, int count)
{
    stop();
    _seconds = seconds;
    _intervalsLeft = count;
    _isEndless = count == 0;
}

void Timer::start()
{
    clearTween();
    schedule();
}

void Timer::pause()
{
    if (!_tween)
        return;
    AnimationClock::instance().remove(_tween.get());
    _isPlaying = false;
}

void Timer::resume()
{
    if (!_tween)
        return;
    AnimationClock::instance().add(_tween);
    _isPlaying = true;
}

void Timer::stop()
{
    clearTween();
    _seconds = 0;
    _intervalsLeft = 0;
    _isEndless = false;
    _isPlaying = false;
    _onTick = nullptr;
    _onComplete = nullptr;
}

void Timer::clearTween()
{
    if (_tween)
        AnimationClock::instance().remove(_tween.get());
    _tween.reset();
}

void Timer::schedule()
{
    if (_isEndless || _intervalsLeft > 0) {
        _tween = std::make_shared<Tween>(_seconds);
        _tween->onComplete = [this] { tick(); };
        AnimationClock::instance().add(_tween);
        _isPlaying = true;
        return;
    }
    const auto completed = std::exchange(_onComplete, nullptr);
    stop();
    if (completed)
        completed();
}

void Timer::tick()
{
    const auto interval = _tween;
    const std::weak_ptr<void> life = _life;
    if (!_isEndless)
        --_intervalsLeft;
    if (const auto call = _onTick)
        call();
    // The callback may have stopped, restarted or destroyed its timer.
    if (life.expired() || _tween != interval)
        return;
    _tween.reset();
    schedule();
}
