#include "base/AnimationClock.h"

#include <algorithm>
#include <cmath>
#include <utility>

AnimationClock& AnimationClock::instance()
{
    // Held to the very end: timers take themselves off it while they go.
    static auto& clock = *new AnimationClock;
    return clock;
}

void AnimationClock::add(std::shared_ptr<Animated> animated)
{
    if (animated && !contains(animated.get()))
        _animated.push_back(std::move(animated));
}

void AnimationClock::remove(const Animated* animated)
{
    std::erase_if(_animated, [&](const auto& other) { return other.get() == animated; });
}

bool AnimationClock::contains(const Animated* animated) const
{
    return std::any_of(_animated.begin(), _animated.end(), [&](const auto& other) { return other.get() == animated; });
}

void AnimationClock::advance(double seconds)
{
    const auto snapshot = _animated;
    for (const auto& animated : snapshot) {
        if (!contains(animated.get()))
            continue;
        // A finished tween leaves before its callback runs, so that the
        // callback may put it, or another one, on the clock again.
        animated->advance(seconds);
    }
}

void AnimationClock::clear()
{
    _animated.clear();
}

Tween::Tween(double seconds, const std::string& transition)
    : _seconds(std::max(seconds, 0.0001))
    , _easesOut(transition == EASE_OUT)
{
}

void Tween::animate(std::function<double()> from, double to, std::function<void(double)> set)
{
    _values.push_back({std::move(from), std::move(set), 0, to});
}

void Tween::advance(double seconds)
{
    if (isComplete())
        return;
    if (!_started) {
        _started = true;
        for (Value& value : _values)
            value.start = value.from();
    }
    _elapsed = std::min(_elapsed + seconds, _seconds);
    const double passed = _elapsed / _seconds;
    const double share = _easesOut ? 1 - std::pow(1 - passed, easing) : passed;
    for (const Value& value : _values)
        value.set(isComplete() ? value.end : value.start + (value.end - value.start) * share);
    if (onUpdate)
        onUpdate();
    if (isComplete()) {
        AnimationClock::instance().remove(this);
        if (const auto call = std::exchange(onComplete, nullptr))
            call();
    }
}
