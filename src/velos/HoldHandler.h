#pragma once
#include "base/Timer.h"
#include "stage/DisplayObject.h"

class TouchEvent;

// Hears a finger that stays down for a while.
class HoldHandler : public Listener {
public:
    // One that detaches on release listens to a single touch.
    void init(DisplayObject& target, double seconds, std::function<void()> call, bool detachOnRelease = false);
    void destroy();

private:
    void onTouch(TouchEvent& event);

    std::weak_ptr<DisplayObject> _target;
    std::function<void()> _call;
    double _seconds = 0;
    bool _detachOnRelease = false;
    Timer _timer;
};
