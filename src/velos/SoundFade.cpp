#include "velos/SoundFade.h"

#include "base/AnimationClock.h"
#include "base/Tween.h"
#include "stage/SoundChannel.h"

#include <cmath>

void SoundFade::start(
    std::shared_ptr<SoundChannel> channel, double volume, double seconds, std::function<void()> onComplete)
{
    constexpr double STEP = 0.2;
    const double initial = channel->volume();
    const auto finish = [channel, volume, onComplete] {
        channel->setVolume(volume);
        if (onComplete)
            onComplete();
    };
    if (volume == initial || seconds < STEP) {
        finish();
        return;
    }
    const double change = (volume - initial) / std::ceil(seconds / STEP - 1e-9);
    const auto fade = std::make_shared<Tween>(seconds);
    fade->animate([] { return 0; }, seconds,
        [channel, initial, change, taken = 0](double time) mutable {
            // Between its steps it leaves the volume to others.
            const int steps = int(time / STEP + 1e-9);
            if (steps > taken)
                channel->setVolume(initial + change * steps);
            taken = steps;
        });
    fade->onComplete = finish;
    AnimationClock::instance().add(fade);
}
