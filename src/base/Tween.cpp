#include "base/Tween.h"

#include <algorithm>
#include <cmath>
#include <utility>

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
