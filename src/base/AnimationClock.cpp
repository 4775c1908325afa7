#include "base/AnimationClock.h"

#include <algorithm>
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
