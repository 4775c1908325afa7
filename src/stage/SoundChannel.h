#pragma once
#include "base/Signal.h"

// One sound while it plays.
class SoundChannel {
public:
    virtual ~SoundChannel() = default;

    virtual double volume() const = 0; // 0 to 1
    virtual void setVolume(double volume) = 0;
    virtual void stop() = 0; // without a word to endedSignal

    Signal<> endedSignal; // it played to its end
};
