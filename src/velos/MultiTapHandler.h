#pragma once
#include "base/Timer.h"
#include "stage/DisplayObject.h"

class TouchEvent;

// Hears a double tap, or one of three. Each tap must come soon after the last.
class MultiTapHandler : public Listener {
public:
    void init(DisplayObject& target, std::function<void()> call, int taps = 2, double seconds = 0.34);

private:
    void onTouch(TouchEvent& event);

    std::weak_ptr<DisplayObject> _target;
    std::function<void()> _call;
    int _taps = 2, _count = 0;
    double _seconds = 0.34;
    Timer _timer;
};
