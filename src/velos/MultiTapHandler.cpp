#include "velos/MultiTapHandler.h"

#include "stage/Touch.h"
#include "velos/TouchUtils.h"

#include <utility>

void MultiTapHandler::init(DisplayObject& target, std::function<void()> call, int taps, double seconds)
{
    if (const auto old = _target.lock())
        old->removeEventListener(TouchEvent::TOUCH, this, &MultiTapHandler::onTouch);
    _target = target.weak_from_this();
    _call = std::move(call);
    _taps = taps;
    _seconds = seconds;
    _timer.destroy();
    target.addEventListener(TouchEvent::TOUCH, this, &MultiTapHandler::onTouch);
}

void MultiTapHandler::onTouch(TouchEvent& event)
{
    const auto target = _target.lock();
    if (!target || !TouchUtils::checkTouchEnded(event, *target))
        return;
    _count = _timer.isPlaying() ? _count + 1 : 1;
    _timer.reset(_seconds);
    if (_count < _taps)
        _timer.start();
    else if (const auto call = _call)
        call();
}
