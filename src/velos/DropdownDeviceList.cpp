#include "velos/DropdownDeviceList.h"

#include "stage/Quad.h"
#include "stage/TextField.h"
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
    _scroll.destroy(); // it may still roll
    _pending = _confirmed;
    _items->setY(positionOf(_confirmed));
    _scroll.init(CenterScrollHandler::VERTICAL, MIDDLE, *_catcher, *_items);
    if (_onChange)
        _onChange(_confirmed);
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

void DropdownDeviceList::setEnabled(int count)
{
    _enabledCount = count;
    for (int i = 0; i < numItems(); ++i)
        static_cast<TextField&>(*_items->childAt(i)).setColor(i < count ? 0x000000 : 0x999999);
    checkDisabled();
}

void DropdownDeviceList::checkDisabled()
{
    constexpr double SECONDS = 0.25;
    if (_pending < _enabledCount)
        return;
    _pending = std::max(0, _enabledCount - 1);
    clearTween();
    _tween = TweenUtils::addTween(*_items, 0, positionOf(_pending), SECONDS);
}
