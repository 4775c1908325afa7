#include "velos/DropdownDevice.h"

#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/DropdownDeviceList.h"
#include "velos/DropdownEvent.h"
#include "velos/TweenUtils.h"

namespace {

constexpr double HEADER_HEIGHT = Stage::HEIGHT / 16, BUTTON_WIDTH = Stage::WIDTH / 8;
constexpr double BODY_Y = Stage::HEIGHT - DropdownDevice::HEIGHT;
constexpr double PANEL_HEIGHT = DropdownDevice::HEIGHT + HEADER_HEIGHT;

}

DropdownDevice::DropdownDevice(const std::string& fontName)
    : _catcher(addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0)))
    , _panel(addChild(std::make_shared<Container>()))
{
    _catcher->setAlpha(0);
    const auto addQuad = [this](double y, double height, uint32_t color) {
        const auto quad = _panel->addChild(std::make_shared<Quad>(Stage::WIDTH, height, color));
        quad->setY(y);
        return quad;
    };
    const auto addButton = [&](double x, const char* caption) {
        const auto button = _panel->addChild(std::make_shared<TextField>(
            BUTTON_WIDTH, HEADER_HEIGHT, caption, fontName, HEADER_HEIGHT / 1.25, 0xFFFFFF));
        button->setPosition(x, BODY_Y - HEADER_HEIGHT);
        button->setAutoScale(true);
        return button;
    };
    addQuad(BODY_Y, HEIGHT, 0xFFFFFF);
    addQuad(BODY_Y - HEADER_HEIGHT, HEADER_HEIGHT, 0x444444);
    _btnDone = addButton(Stage::WIDTH - BUTTON_WIDTH, "Done");
    _btnCancel = addButton(0, "Cancel");
    _clip = _panel->addChild(std::make_shared<Container>());
    _clip->setY(BODY_Y);
    _clip->setClipRect(Rectangle{0, 0, Stage::WIDTH, HEIGHT});
    constexpr double ROW = DropdownDeviceList::ITEM_HEIGHT;
    const auto highlight = addQuad(BODY_Y + (HEIGHT - ROW) / 2, ROW, 0x0099FF);
    highlight->setAlpha(0.5);
    highlight->setTouchable(false);
    addEventListener(TouchEvent::TOUCH, this, &DropdownDevice::onTouch);
    addEventListener(Event::REMOVED_FROM_STAGE, this, &DropdownDevice::onRemoved);
}

void DropdownDevice::setLists(std::vector<std::shared_ptr<DropdownDeviceList>> lists)
{
    _clip->removeChildren();
    _lists = std::move(lists);
    double width = 0;
    for (const auto& list : _lists)
        width += list->width();
    double x = std::floor((Stage::WIDTH - width) / 2);
    for (const auto& list : _lists) {
        _clip->addChild(list)->setX(x);
        x += list->width();
    }
}

void DropdownDevice::show()
{
    if (_state != HIDDEN)
        return;
    Stage::instance().addChild(shared_from_this());
    _catcher->setTouchable(true); // at once, so that nothing below is tapped meanwhile
    for (const auto& list : _lists) {
        list->update();
        list->setVisible(true);
    }
    _panel->setY(PANEL_HEIGHT);
    slide(SLIDING_IN, 0, [this] {
        _state = SHOWN;
        dispatchEventWith(DropdownEvent::SHOW_END, true);
    });
    dispatchEventWith(DropdownEvent::SHOW_START, true);
}

void DropdownDevice::hide()
{
    if (_state == HIDDEN || _state == SLIDING_OUT)
        return;
    _catcher->setTouchable(false);
    for (const auto& list : _lists)
        list->setVisible(false);
    slide(SLIDING_OUT, PANEL_HEIGHT, [this] {
        dispatchEventWith(DropdownEvent::HIDE_END, true);
        removeFromParent();
    });
    dispatchEventWith(DropdownEvent::HIDE_START, true);
}

void DropdownDevice::slide(State during, double y, std::function<void()> onComplete)
{
    constexpr double SECONDS = 0.25;
    _state = during;
    TweenUtils::clearTween(_tween);
    _tween = TweenUtils::addTween(*_panel, 0, y, SECONDS);
    _tween->onComplete = std::move(onComplete);
}

void DropdownDevice::onRemoved()
{
    TweenUtils::clearTween(_tween);
    _tween.reset();
    _state = HIDDEN;
}

void DropdownDevice::confirm()
{
    for (const auto& list : _lists)
        list->selectCurrent();
    dispatchEventWith(Event::CHANGE);
    dispatchEventWith(DropdownEvent::PICKER_DONE);
    hide();
}

void DropdownDevice::onTouch(TouchEvent& event)
{
    const Touch& touch = event.touch();
    if (_state != SHOWN || touch.phase != Touch::ENDED)
        return;
    // The two words are small: a finger that lands just above them means them.
    constexpr double SLIP = 14;
    const Point at = touch.position;
    const bool isOnHeader = at.y >= BODY_Y - HEADER_HEIGHT - SLIP && at.y < BODY_Y;
    const bool beganOnWheel = touch.isOn(*_clip);
    if (beganOnWheel)
        return;
    if (isOnHeader && at.x < BUTTON_WIDTH) {
        dispatchEventWith(DropdownEvent::PICKER_CANCEL);
        hide();
    } else if ((isOnHeader && at.x >= Stage::WIDTH - BUTTON_WIDTH)
        || (touch.isOn(*_catcher) && at.y < BODY_Y - HEADER_HEIGHT)) {
        confirm();
    }
}
