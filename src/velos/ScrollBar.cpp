#include "velos/ScrollBar.h"

#include "stage/Stage.h"
#include "velos/RoundedQuad.h"
#include "velos/TweenUtils.h"

namespace {

constexpr int MIN_LENGTH = int(Stage::WIDTH / 96); // of the thumb; the bar is as thick

}

ScrollBar::ScrollBar()
{
    setTouchable(false);
}

ScrollBar::~ScrollBar()
{
    TweenUtils::clearTween(_tween);
}

void ScrollBar::init(bool isHorizontal, double widthOrHeight, DisplayObject& target, double startPoint, double endPoint,
    double endModifier)
{
    _isHorizontal = isHorizontal;
    _widthOrHeight = widthOrHeight;
    _target = target.weak_from_this();
    _startPoint = startPoint;
    _endPoint = endPoint;
    if (!_scrollBarFull) {
        constexpr double ROUND = 8;
        _scrollBarFull = addChild(std::make_shared<RoundedQuad>(MIN_LENGTH, MIN_LENGTH, ROUND, themeColor()));
        _scrollBarFull->setAlpha(0.5);
        _scrollBarCurrent = addChild(std::make_shared<RoundedQuad>(MIN_LENGTH, MIN_LENGTH, ROUND, themeColor()));
    }
    const double length = isHorizontal ? target.width() : target.height();
    const double inSight = widthOrHeight + endModifier;
    setVisible(length > inSight);
    if (!visible())
        return;
    _thumbLength = std::max(inSight / length * widthOrHeight, double(MIN_LENGTH));
    const auto draw = [&](RoundedQuad& quad, double along) {
        quad.redraw(isHorizontal ? along : MIN_LENGTH, isHorizontal ? MIN_LENGTH : along);
    };
    draw(*_scrollBarFull, widthOrHeight);
    draw(*_scrollBarCurrent, _thumbLength);
    update();
}

void ScrollBar::update()
{
    const auto target = _target.lock();
    if (!visible() || !target)
        return;
    if (alpha() == 0)
        fadeIn();
    const double position = _isHorizontal ? target->x() : target->y();
    const double passed = (_startPoint - position) / std::abs(_endPoint - _startPoint);
    const double along = passed * (_widthOrHeight - _thumbLength);
    _scrollBarCurrent->setPosition(_isHorizontal ? along : 0, _isHorizontal ? 0 : along);
    fadeWait();
}

void ScrollBar::setDarkTheme(bool darkTheme)
{
    if (darkTheme == _darkTheme)
        return;
    _darkTheme = darkTheme;
    if (_scrollBarFull) {
        _scrollBarFull->setColor(themeColor());
        _scrollBarCurrent->setColor(themeColor());
    }
}

void ScrollBar::setShowPermanently(bool permanently)
{
    _isShownPermanently = permanently;
    if (permanently) {
        TweenUtils::clearTween(_tween);
        _tweenState = STATE_FADE_NONE;
        setAlpha(1);
    }
}

void ScrollBar::fade(State state, double alpha, double seconds, void (ScrollBar::*next)())
{
    if (_isShownPermanently)
        return;
    _tweenState = state;
    _tween = TweenUtils::addAlphaTween(_tween, *this, alpha, seconds, [this, next] {
        _tweenState = STATE_FADE_NONE;
        if (next)
            (this->*next)();
    });
}

void ScrollBar::fadeIn()
{
    fade(STATE_FADE_IN, 1, 0.1, &ScrollBar::fadeWait);
}

void ScrollBar::fadeWait()
{
    if (_tweenState != STATE_FADE_IN)
        fade(STATE_FADE_WAIT, 1, 0.25, &ScrollBar::fadeOut);
}

void ScrollBar::fadeOut()
{
    fade(STATE_FADE_OUT, 0, 0.1, nullptr);
}
