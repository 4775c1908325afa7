#include "velos/BaseScroller.h"

#include "stage/Stage.h"
#include "stage/Touch.h"
#include "velos/TweenUtils.h"
#include "velos/VeloEvent.h"

BaseScroller::~BaseScroller()
{
    TweenUtils::clearTween(_tween);
}

void BaseScroller::destroy()
{
    setEnabled(false);
    stopTracking();
    clearTween();
    _lastTrackedPoints.clear();
    _touchObject.reset();
    _target.reset();
    _type.clear();
    _startPoint = 0;
    _isDragging = false;
    _dragDistance = 0;
    _scrollSpeed = DEFAULT_SCROLL_SPEED;
}

void BaseScroller::initStandard(
    const std::string& direction, double startPoint, DisplayObject& touchObject, DisplayObject& target)
{
    setEnabled(false);
    stopTracking();
    clearTween(); // what rolls still belongs to the old contents
    _type = direction;
    _startPoint = startPoint;
    _touchObject = touchObject.weak_from_this();
    _target = target.weak_from_this();
    _isDragging = false;
    setEnabled(true);
}

void BaseScroller::setEnabled(bool enabled)
{
    if (enabled == _isEnabled)
        return;
    _isEnabled = enabled;
    const auto touchObject = _touchObject.lock();
    if (!touchObject)
        return;
    if (enabled)
        touchObject->addEventListener(TouchEvent::TOUCH, this, &BaseScroller::onTouch);
    else
        touchObject->removeEventListener(TouchEvent::TOUCH, this, &BaseScroller::onTouch);
}

double BaseScroller::position() const
{
    const auto target = this->target();
    return !target ? 0 : isHorizontal() ? target->x() : target->y();
}

void BaseScroller::setPosition(double position)
{
    if (const auto target = this->target())
        isHorizontal() ? target->setX(position) : target->setY(position);
}

double BaseScroller::length() const
{
    const auto target = this->target();
    return !target ? 0 : isHorizontal() ? target->width() : target->height();
}

void BaseScroller::tell(const char* event, std::any data)
{
    if (const auto target = this->target())
        target->dispatchEventWith(event, false, std::move(data));
}

void BaseScroller::moveTo(double position, double seconds, std::function<void()> onComplete)
{
    const auto target = this->target();
    if (!target)
        return;
    _tween = TweenUtils::addTween(
        *target, isHorizontal() ? position : target->x(), isHorizontal() ? target->y() : position, seconds);
    _tween->onComplete = std::move(onComplete);
    _step = 0;
    _tween->onUpdate = [this, last = this->position()]() mutable {
        _step = this->position() - last;
        last = this->position();
    };
}

void BaseScroller::keepSpeed(double distance, double seconds)
{
    constexpr double SOFTEST = 2, HARDEST = 16;
    const double frames = double(_lastTrackedPoints.size()) - 1;
    if (!_tween || frames <= 0 || distance * recentMove() <= 0)
        return;
    const double speed = recentMove() / frames * Stage::instance().frameRate();
    _tween->easing = std::clamp(speed * seconds / distance, SOFTEST, HARDEST);
}

void BaseScroller::clearTween()
{
    TweenUtils::clearTween(_tween);
    _tween.reset();
    tell(VeloEvent::CLEAR_TWEEN);
}

void BaseScroller::endDrag()
{
    stopTracking();
    _isDragging = false;
    tell(VeloEvent::STOP_DRAG);
    clearTween();
}

void BaseScroller::onTouch(TouchEvent& event)
{
    const auto touchObject = _touchObject.lock();
    const Touch& touch = event.touch();
    if (!touchObject || !touch.isOn(*touchObject))
        return;
    if (touch.phase == Touch::BEGAN) {
        constexpr double STILL = 1; // points a frame that nobody sees
        if (_tween && std::abs(_step) > STILL)
            Stage::instance().takeNoTap();
        clearTween();
        _isDragging = true;
        tell(VeloEvent::START_DRAG);
        onTouchStarted();
        _dragDistance = 0;
        _lastTrackedPoints.clear();
        track();
        touchObject->addEventListener(Event::ENTER_FRAME, this, &BaseScroller::track);
    } else if (_isDragging && touch.phase == Touch::MOVED) {
        const double distance = isHorizontal() ? touch.position.x - touch.previousPosition.x
                                               : touch.position.y - touch.previousPosition.y;
        _dragDistance += std::abs(distance);
        onTouchMoved(distance);
        tell(VeloEvent::SCROLL);
    } else if (_isDragging) {
        stopTracking();
        onScroll();
    }
}

void BaseScroller::track()
{
    static const std::size_t TRACK_BACK = std::size_t(std::ceil(Stage::instance().frameRate() / 5.0));
    _lastTrackedPoints.push_back(position());
    if (_lastTrackedPoints.size() > TRACK_BACK)
        _lastTrackedPoints.erase(_lastTrackedPoints.begin());
}

void BaseScroller::stopTracking()
{
    if (const auto touchObject = _touchObject.lock())
        touchObject->removeEventListener(Event::ENTER_FRAME, this, &BaseScroller::track);
}

double BaseScroller::recentMove() const
{
    return _lastTrackedPoints.empty() ? 0 : position() - _lastTrackedPoints.front();
}

double BaseScroller::flingDistance(double recentMove)
{
    constexpr double FRICTION = 10;
    double distance = 0;
    for (double step = std::abs(recentMove); step > 0; step -= FRICTION)
        distance += step;
    return recentMove > 0 ? distance : -distance;
}
