#include "velos/ButtonIconTitle.h"

#include "stage/Fonts.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/FilterUtils.h"
#include "velos/RoundedQuad.h"
#include "velos/TouchUtils.h"
#include "velos/WalletConstants.h"

ButtonIconTitle::ButtonIconTitle(
    double width, double height, const Texture& icon, const std::string& title, double borderThickness)
    : _width(width)
    , _borderThickness(borderThickness)
{
    constexpr double ROUND = 10;
    constexpr uint32_t SHADE = 0x1C1C1C;
    constexpr double INSET = 2;
    const double border = borderThickness;
    const auto frame = addChild(std::make_shared<RoundedQuad>(
        width + 2 * border, height + 2 * border, ROUND, WalletConstants::HEADER_BG_COLOR));
    frame->setPosition(-border, -border);
    _downLook
        = addChild(std::make_shared<RoundedQuad>(width, height, ROUND, WalletConstants::DEFAULT_BG_COLOR - SHADE));
    const auto up = addChild(std::make_shared<Container>());
    up->addChild(std::make_shared<RoundedQuad>(width, height, ROUND, 0xFFFFFF)); // a rim of light
    up->addChild(std::make_shared<RoundedQuad>(
                     width - 2 * INSET, height - 2 * INSET, ROUND, WalletConstants::DEFAULT_BG_COLOR))
        ->setPosition(INSET, INSET);
    _upLook = up;

    if (icon) {
        _icon = addChild(std::make_shared<Image>(icon));
        _icon->setPosition((width - icon.width()) / 2, (height - icon.height()) / 2);
    }
    if (!title.empty()) {
        const double edge = border + INSET, titleHeight = height - 2 * edge;
        _title = addChild(std::make_shared<TextField>(
            width - 2 * edge, titleHeight, title, Fonts::POETSEN, titleHeight - 2, 0x333333));
        _title->setPosition(edge, edge);
        _title->setAutoScale(true);
        _title->setTouchable(false);
    }
    if (_icon && _title) {
        _icon->setX(3);
        _title->setX(icon.width() + 6);
        _title->setWidth(width - icon.width() - 9);
        _title->setHAlign(TextField::LEFT);
    }
    toggle(true);
    addEventListener(TouchEvent::TOUCH, this, &ButtonIconTitle::onTouch);
}

double ButtonIconTitle::width() const
{
    return _width * std::abs(scaleX());
}

void ButtonIconTitle::toggle(bool isDown)
{
    _isDown = isDown;
    _downLook->setVisible(isDown);
    _upLook->setVisible(!isDown);
    if (_isToggle)
        dispatchEventWith(Event::TRIGGERED);
}

void ButtonIconTitle::setUseAsToggle(bool useAsToggle)
{
    _isToggle = useAsToggle;
    if (!useAsToggle)
        toggle(false);
}

void ButtonIconTitle::setIconColor(uint32_t color)
{
    if (_icon)
        _icon->setFilter(FilterUtils::tint(color));
}

void ButtonIconTitle::removeColor()
{
    if (_icon)
        _icon->setFilter(nullptr);
}

void ButtonIconTitle::onTouch(TouchEvent& event)
{
    if (!_enabled)
        return;
    const Touch::Phase phase = event.touch().phase;
    if (_isToggle) {
        if (phase == Touch::ENDED)
            toggle(!_isDown);
        return;
    }
    if (phase == Touch::BEGAN) {
        toggle(true);
    } else if (phase == Touch::MOVED) {
        const bool isOver = TouchUtils::checkTouchMoved(event, *this);
        if (isOver != _isDown)
            toggle(isOver);
    } else if (_isDown) {
        // Listeners still find it down.
        if (TouchUtils::checkTouchEnded(event, *this))
            dispatchEventWith(Event::TRIGGERED);
        toggle(false);
    }
}
