#include "velos/ListRow.h"

#include "stage/Touch.h"

ListRow::ListRow(bool clickable)
    : _clickable(clickable)
{
}

void ListRow::init()
{
    if (_clickable)
        addEventListener(TouchEvent::TOUCH, this, &ListRow::onTouch);
}

void ListRow::deinit()
{
    if (_clickable)
        removeEventListener(TouchEvent::TOUCH, this, &ListRow::onTouch);
}

void ListRow::handleTouch()
{
    _state = _state == STATE_NORMAL ? STATE_EXPANDED : STATE_NORMAL;
}

void ListRow::onTouch(TouchEvent& event)
{
    const Touch* touch = event.getTouch(*_touchTarget, Touch::ENDED);
    if (touch && !touch->isNoTap)
        handleTouch();
}
