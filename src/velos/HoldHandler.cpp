#include "velos/HoldHandler.h"

#include "stage/Touch.h"

void HoldHandler::init(DisplayObject& target, double seconds, std::function<void()> call, bool detachOnRelease)
{
    destroy();
    _target = target.weak_from_this();
    _seconds = seconds;
    _call = std::move(call);
    _detachOnRelease = detachOnRelease;
    target.addEventListener(TouchEvent::TOUCH, this, &HoldHandler::onTouch);
}

void HoldHandler::destroy()
{
    if (const auto target = _target.lock())
        target->removeEventListener(TouchEvent::TOUCH, this, &HoldHandler::onTouch);
    _target.reset();
    _timer.destroy();
    _call = nullptr;
}

void HoldHandler::onTouch(TouchEvent& event)
{
    if (event.touch().phase == Touch::BEGAN) {
        _timer.reset(_seconds);
        _timer.setOnComplete(_call);
        _timer.start();
    } else if (event.touch().phase == Touch::ENDED) {
        _timer.destroy();
        if (_detachOnRelease)
            destroy();
    }
}
