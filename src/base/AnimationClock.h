#pragma once
#include <memory>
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
