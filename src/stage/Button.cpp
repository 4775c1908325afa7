/*
 * Turns touches into presses and sends TRIGGERED when a finger is lifted over the button. Picture
 * and title lie in an inner container, and only that is shrunk or faded, so the area that takes
 * touches keeps its size. A press is held from its beginning until it ends, the button is disabled
 * or it leaves the stage; meanwhile the button looks pressed only while the finger is over it.
 */
#include "stage/Button.h"

#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"

namespace {

// A thumb that rolls a little still means it.
constexpr double SLIP = 12;

}

Button::Button(const Texture& upState, const std::string& text, const Texture& downState)
    : _upState(upState)
    , _downState(downState)
    , _contents(addChild(std::make_shared<Container>()))
    , _background(_contents->addChild(std::make_shared<Image>(upState)))
    , _width(upState.width())
    , _height(upState.height())
{
    if (!text.empty())
        setText(text);
    addEventListener(TouchEvent::TOUCH, this, &Button::onTouch);
    addEventListener(Event::REMOVED_FROM_STAGE, this, &Button::letGo);
}

void Button::setEnabled(bool enabled)
{
    // Disabling in the middle of a press drops it, so lifting the finger triggers nothing.
    _enabled = enabled;
    if (!enabled)
        letGo();
    _contents->setAlpha(enabled ? 1 : _alphaWhenDisabled);
}

void Button::setAlphaWhenDisabled(double alpha)
{
    _alphaWhenDisabled = alpha;
    if (!_enabled)
        _contents->setAlpha(alpha);
}

void Button::setUpState(const Texture& texture)
{
    // The size taken from the first picture stays, for touches as well as for the title.
    _upState = texture;
    refresh();
}

void Button::setDownState(const Texture& texture)
{
    _downState = texture;
    refresh();
}

std::string Button::text() const
{
    return _title ? _title->text() : std::string{};
}

void Button::setText(const std::string& text)
{
    title().setText(text);
}

TextField& Button::title()
{
    // Made on first use, so a button without text carries no field.
    if (!_title) {
        _title = _contents->addChild(std::make_shared<TextField>(_width, _height));
        _title->setAutoScale(true);
        _title->setTouchable(false);
    }
    return *_title;
}

void Button::refresh()
{
    _background->setTexture(_isDown && _downState ? _downState : _upState);
}

void Button::setDown(bool isDown)
{
    _isDown = isDown;
    refresh();
    const double scale = isDown && !_downState ? _scaleWhenDown : 1;
    _contents->setScale(scale);
    // Keeps the smaller contents centred: at a scale of 0.9, a width of 100 moves them 5 to the
    // right.
    _contents->setPosition((1 - scale) / 2 * _width, (1 - scale) / 2 * _height);
}

void Button::letGo()
{
    _isHeld = false;
    if (_isDown)
        setDown(false);
}

void Button::onTouch(TouchEvent& event)
{
    const Touch& touch = event.touch();
    if (touch.phase == Touch::BEGAN && _enabled) {
        _isHeld = true;
        setDown(true);
        return;
    }
    // Leaves out touches that began while the button was disabled, and presses already let go.
    if (!_isHeld)
        return;
    const Point at = touch.location(*this);
    const bool isOver = !touch.isNoTap && Rectangle{-SLIP, -SLIP, _width + 2 * SLIP, _height + 2 * SLIP}.contains(at);
    if (touch.phase == Touch::MOVED) {
        // The press is still held when the finger slides off, so sliding back presses the button
        // again.
        if (isOver != _isDown)
            setDown(isOver);
        return;
    }
    // Comes before the event, so that listeners find the button released and may remove or disable
    // it.
    letGo();
    if (isOver)
        dispatchEventWith(Event::TRIGGERED, true);
}
