#include "velos/DropdownDeviceList.h"

#include "stage/Quad.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/DropdownDevice.h"
#include "velos/TweenUtils.h"
#include "velos/VeloEvent.h"

namespace {

constexpr double MIDDLE = (DropdownDevice::HEIGHT - DropdownDeviceList::ITEM_HEIGHT) / 2.0;

}

DropdownDeviceList::DropdownDeviceList(int width, const std::vector<std::string>& items, const std::string& fontName)
    : _catcher(addChild(std::make_shared<Quad>(width, DropdownDevice::HEIGHT, 0)))
    , _items(addChild(std::make_shared<Container>()))
    , _enabledCount(int(items.size()))
{
    constexpr double FONT_SIZE = ITEM_HEIGHT * 0.9;
    _catcher->setAlpha(0);
    for (const std::string& item : items) {
        const auto row = std::make_shared<TextField>(width, ITEM_HEIGHT, item, fontName, FONT_SIZE);
        row->setY(numItems() * ITEM_HEIGHT);
        row->setAutoScale(true);
        row->setTouchable(false);
        _items->addChild(row);
    }
    _items->addEventListener(VeloEvent::STOP_DRAG, this, &DropdownDeviceList::onStopDrag);
    _items->addEventListener(VeloEvent::START_DRAG, this, &DropdownDeviceList::clearTween);
    addEventListener(TouchEvent::TOUCH, this, &DropdownDeviceList::onTouch);
    update();
}

DropdownDeviceList::~DropdownDeviceList()
{
    clearTween();
}

double DropdownDeviceList::width() const
{
    return _catcher->width();
}

void DropdownDeviceList::clearTween()
{
    TweenUtils::clearTween(_tween);
    _tween.reset();
}

double DropdownDeviceList::positionOf(int index) const
{
    return MIDDLE - index * ITEM_HEIGHT;
}

int DropdownDeviceList::rowInTheMiddle() const
{
    return std::clamp(int(std::lround((MIDDLE - _items->y()) / ITEM_HEIGHT)), 0, std::max(0, numItems() - 1));
}

void DropdownDeviceList::update()
{
    clearTween();
    _pending = _confirmed;
    _items->setY(positionOf(_confirmed));
    stopRolling();
    if (_onChange)
        _onChange(_confirmed);
}

void DropdownDeviceList::stopRolling()
{
    _scroll.init(CenterScrollHandler::VERTICAL, MIDDLE, *_catcher, *_items);
}

void DropdownDeviceList::selectCurrent()
{
    if (_scroll.isDragging())
        _pending = rowInTheMiddle();
    _confirmed = _pending;
}

void DropdownDeviceList::setSelectedIndex(int index)
{
    _confirmed = std::clamp(index, 0, std::max(0, numItems() - 1));
    update();
}

void DropdownDeviceList::onStopDrag()
{
    _pending = rowInTheMiddle();
    if (_onChange)
        _onChange(_pending);
    checkDisabled();
}

// A tap on a line is as good as turning the wheel there.
void DropdownDeviceList::onTouch(TouchEvent& event)
{
    constexpr double SLIP = 8;
    const Touch& touch = event.touch();
    if (touch.phase != Touch::ENDED || touch.isNoTap || _scroll.dragDistance() > SLIP || numItems() == 0)
        return;
    stopRolling();
    const int row = int(std::floor(touch.location(*_items).y / ITEM_HEIGHT));
    rollTo(row);
    if (_onChange)
        _onChange(_pending);
}

void DropdownDeviceList::setEnabled(int count)
{
    _enabledCount = count;
    for (int i = 0; i < numItems(); ++i)
        static_cast<TextField&>(*_items->childAt(i)).setColor(i < count ? 0x000000 : 0x999999);
    checkDisabled();
}

void DropdownDeviceList::checkDisabled()
{
    if (_pending >= _enabledCount)
        rollTo(_pending);
}

void DropdownDeviceList::rollTo(int row)
{
    constexpr double SECONDS = 0.25;
    _pending = std::clamp(row, 0, std::max(0, _enabledCount - 1));
    clearTween();
    _tween = TweenUtils::addTween(*_items, 0, positionOf(_pending), SECONDS);
}
