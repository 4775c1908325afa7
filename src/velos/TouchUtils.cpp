#include "velos/TouchUtils.h"

#include "stage/Container.h"
#include "stage/Touch.h"

namespace {

bool check(const TouchEvent& event, const DisplayObject& object, Touch::Phase phase, bool inBounds)
{
    const Touch* touch = event.getTouch(object, phase);
    if (!touch || !inBounds)
        return touch;
    if (touch->isNoTap)
        return false;
    return object.parent() ? object.bounds().contains(touch->location(*object.parent()))
                           : object.localBounds().contains(touch->location(object));
}

}

bool TouchUtils::checkTouchEnded(const TouchEvent& event, const DisplayObject& object, bool inBounds)
{
    return check(event, object, Touch::ENDED, inBounds);
}

bool TouchUtils::checkTouchMoved(const TouchEvent& event, const DisplayObject& object, bool inBounds)
{
    return check(event, object, Touch::MOVED, inBounds);
}

void TouchUtils::whenTapped(DisplayObject& object, const Listener* owner, std::function<void()> call)
{
    object.addEventListener(TouchEvent::TOUCH, owner, [&object, call = std::move(call)](Event& event) {
        if (checkTouchEnded(static_cast<TouchEvent&>(event), object))
            call();
    });
}
