#pragma once
#include <functional>
#include <memory>

class SoundChannel;

// Makes a sound louder or softer in small steps, then says so. Nothing stops a
// fade that has begun.
class SoundFade {
public:
    SoundFade() = delete;

    static void start(
        std::shared_ptr<SoundChannel> channel, double volume, double seconds, std::function<void()> onComplete = {});
};
