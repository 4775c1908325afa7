#pragma once
#include "stage/DisplayObject.h"

// Makes something flash to be noticed: bright for half of so many frames, plain
// for the other half.
class FlashEffect : public Listener {
public:
    FlashEffect() = default;
    FlashEffect(const FlashEffect&) = delete;
    FlashEffect& operator=(const FlashEffect&) = delete;
    ~FlashEffect();

    // A count of 0 flashes until it is stopped.
    void init(
        DisplayObject& target, int framesPerCycle, double brightness = 0.15, int count = 0, uint32_t color = 0xFFFFFF);
    void play();
    void stop();
    void destroy(); // for good
    bool isPlaying() const { return _isPlaying; }
    void setOnComplete(std::function<void()> call) { _onComplete = std::move(call); }

private:
    void onFrame();

    std::weak_ptr<DisplayObject> _target;
    std::shared_ptr<ColorMatrixFilter> _filter;
    int _framesPerCycle = 0, _frame = 0, _count = 0, _flashes = 0;
    bool _isPlaying = false;
    std::function<void()> _onComplete;
};
