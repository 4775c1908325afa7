#include "velos/FormButton.h"

#include "stage/Touch.h"
#include "velos/Circle.h"
#include "velos/TouchUtils.h"

namespace {

std::shared_ptr<DisplayObject> shape(int type, double size, uint32_t color)
{
    if (type == FormButton::TYPE_CIRCLE)
        return std::make_shared<Circle>(size / 2, color);
    return std::make_shared<Quad>(size, size, color);
}

}

FormButton::FormButton(int index, int type, double size, double borderThickness, uint32_t borderColor,
    uint32_t unselectedColor, uint32_t selectedColor)
    : _index(index)
    , _border(addChild(shape(type, size + 2 * borderThickness, borderColor)))
    , _unselectedFill(addChild(shape(type, size, unselectedColor)))
    , _selectedFill(addChild(shape(type, size, selectedColor)))
{
    _unselectedFill->setPosition(borderThickness, borderThickness);
    _selectedFill->setPosition(borderThickness, borderThickness);
    _selectedFill->setVisible(false);
    addEventListener(TouchEvent::TOUCH, this, &FormButton::onTouch);
}

void FormButton::select(bool isSelected)
{
    _isSelected = isSelected;
    _selectedFill->setVisible(isSelected);
    _unselectedFill->setVisible(!isSelected);
}

void FormButton::onTouch(TouchEvent& event)
{
    if (TouchUtils::checkTouchEnded(event, *this))
        dispatchEventWith(Event::TRIGGERED);
}
