#pragma once
#include "stage/DisplayObject.h"

// Shows something for half of every second and hides it for the other half.
class BlinkEffect : public Listener {
public:
    BlinkEffect() = default;
    BlinkEffect(const BlinkEffect&) = delete;
    BlinkEffect& operator=(const BlinkEffect&) = delete;
    ~BlinkEffect();

    void init(DisplayObject& target);
    void play();
    void stop(); // leaves it as it is, maybe hidden
    void destroy();

private:
    void onFrame();

    std::weak_ptr<DisplayObject> _target;
    int _frameRate = 0, _frame = 0;
};
