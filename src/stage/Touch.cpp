#include "stage/Touch.h"

#include "stage/Container.h"

Point Touch::location(const DisplayObject& space) const
{
    return space.globalToLocal(position);
}

bool Touch::isOn(const DisplayObject& object) const
{
    const DisplayObject* ancestor = target.get();
    while (ancestor && ancestor != &object)
        ancestor = ancestor->parent();
    return ancestor != nullptr;
}

TouchEvent::TouchEvent(const Touch& touch)
    : Event(TOUCH, true)
    , _touch(touch)
{
}

const Touch* TouchEvent::getTouch(const DisplayObject& object, Touch::Phase phase) const
{
    return _touch.phase == phase && _touch.isOn(object) ? &_touch : nullptr;
}
