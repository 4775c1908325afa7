#pragma once
#include "stage/Container.h"

class RoundedQuad;
class Tween;

// Shows which part of a long list is in sight, and fades when nothing moves.
class ScrollBar : public Container {
public:
    ScrollBar();
    ~ScrollBar() override;

    void init(bool isHorizontal, double widthOrHeight, DisplayObject& target, double startPoint, double endPoint,
        double endModifier);
    void update();

    bool darkTheme() const { return _darkTheme; }
    void setDarkTheme(bool darkTheme);
    bool showPermanently() const { return _isShownPermanently; }
    void setShowPermanently(bool permanently);

private:
    enum State { STATE_FADE_NONE, STATE_FADE_IN, STATE_FADE_WAIT, STATE_FADE_OUT };

    uint32_t themeColor() const { return _darkTheme ? 0x333333 : 0xCCCCCC; }
    void fade(State state, double alpha, double seconds, void (ScrollBar::*next)());
    void fadeIn();
    void fadeWait();
    void fadeOut();

    std::shared_ptr<RoundedQuad> _scrollBarFull, _scrollBarCurrent;
    bool _isHorizontal = false;
    double _widthOrHeight = 0, _startPoint = 0, _endPoint = 0, _thumbLength = 0;
    std::weak_ptr<DisplayObject> _target;
    bool _darkTheme = true;
    bool _isShownPermanently = false;
    State _tweenState = STATE_FADE_NONE;
    std::shared_ptr<Tween> _tween;
};
