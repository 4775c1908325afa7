#pragma once
#include "base/AnimationClock.h"

#include <functional>
#include <string>
#include <vector>

// Moves values to where they shall be within some seconds, then says so. A
// tween that moves nothing is a timed wait.
class Tween : public Animated {
public:
    static constexpr const char* LINEAR = "linear";
    static constexpr const char* EASE_OUT = "easeOut";

    explicit Tween(double seconds, const std::string& transition = LINEAR);

    // The start value is read when the tween first moves.
    void animate(std::function<double()> from, double to, std::function<void(double)> set);
    // How early it slows down, if it eases out: 1 not at all, 3 usually.
    double easing = 3;
    std::function<void()> onUpdate;
    std::function<void()> onComplete; // called once, inside the clock's advance

    void advance(double seconds) override;
    bool isComplete() const { return _elapsed >= _seconds; }

private:
    struct Value {
        std::function<double()> from;
        std::function<void(double)> set;
        double start, end;
    };

    double _seconds;
    double _elapsed = 0;
    bool _easesOut;
    bool _started = false;
    std::vector<Value> _values;
};
