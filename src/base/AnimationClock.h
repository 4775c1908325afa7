#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

// Something that moves with time: a tween, a clip of frames.
class Animated {
public:
    virtual ~Animated() = default;
    virtual void advance(double seconds) = 0;
};

// The time of everything that moves on the screen. It advances once a frame
// and stands still while the app is in the background; a test turns it by hand.
class AnimationClock {
public:
    static AnimationClock& instance();

    void add(std::shared_ptr<Animated> animated); // never twice
    void remove(const Animated* animated); // it keeps the time it has run
    bool contains(const Animated* animated) const;

    // What is added meanwhile starts with the next frame; what is removed
    // meanwhile does not move any more.
    void advance(double seconds);
    void clear();

private:
    std::vector<std::shared_ptr<Animated>> _animated;
};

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
