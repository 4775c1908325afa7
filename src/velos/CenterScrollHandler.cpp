#include "velos/CenterScrollHandler.h"

#include "stage/Container.h"
#include "velos/VeloEvent.h"

void CenterScrollHandler::init(const std::string& direction, double startPoint, DisplayObject& touchObject,
    Container& container, double smallestScale, double largestScale)
{
    initStandard(direction, startPoint, touchObject, container);
    _smallestScale = smallestScale;
    _largestScale = largestScale;
    scaleChildren();
}

std::shared_ptr<Container> CenterScrollHandler::container() const
{
    return std::static_pointer_cast<Container>(target());
}

double CenterScrollHandler::childPosition(int index) const
{
    const auto& child = *container()->childAt(index);
    return isHorizontal() ? child.x() : child.y();
}

int CenterScrollHandler::numChildren() const
{
    const auto container = this->container();
    return container ? container->numChildren() : 0;
}

double CenterScrollHandler::endPoint() const
{
    return numChildren() == 0 ? _startPoint : _startPoint - childPosition(numChildren() - 1);
}

void CenterScrollHandler::onTouchStarted()
{
    _dragDelta = position();
}

void CenterScrollHandler::onTouchMoved(double distance)
{
    _dragDelta += distance;
    const auto [low, high] = std::minmax({_startPoint, endPoint()});
    setPosition(std::clamp(_dragDelta, low, high));
    onFrame();
}

void CenterScrollHandler::onScroll()
{
    clearTween();
    const double now = position(), move = recentMove();
    const auto [low, high] = std::minmax({_startPoint, endPoint()});
    setPosition(std::clamp(now + flingDistance(move), low, high));
    _nearestChildIndex = nearestChild();
    setPosition(now);
    const double rest = numChildren() == 0 ? _startPoint : _startPoint - childPosition(_nearestChildIndex);
    const double seconds = std::abs(rest - now) / std::max(std::abs(move), scrollSpeed());
    moveTo(rest, seconds, [this] {
        onFrame();
        endDrag();
    });
    keepSpeed(rest - now, seconds);
    if (const auto container = this->container())
        container->addEventListener(Event::ENTER_FRAME, this, &CenterScrollHandler::onFrame);
}

void CenterScrollHandler::clearTween()
{
    if (const auto container = this->container())
        container->removeEventListener(Event::ENTER_FRAME, this, &CenterScrollHandler::onFrame);
    BaseScroller::clearTween();
}

void CenterScrollHandler::onFrame()
{
    trackNearestChild();
    scaleChildren();
}

int CenterScrollHandler::nearestChild() const
{
    int nearest = 0, best = 9999999;
    for (int i = 0; i < numChildren(); ++i) {
        const int distance = int(std::abs(childPosition(i) + position() - _startPoint));
        if (distance >= best)
            break;
        nearest = i;
        best = distance;
    }
    return nearest;
}

void CenterScrollHandler::trackNearestChild()
{
    const int nearest = nearestChild();
    if (nearest == _nearestChildIndex || numChildren() == 0)
        return;
    _nearestChildIndex = nearest;
    tell(VeloEvent::NEW_CHILD_AT_CENTER, container()->childAt(nearest).get());
}

void CenterScrollHandler::scaleChildren()
{
    constexpr double REACH = 300; // points from the middle to where the smallest stand
    if (_largestScale == 0)
        return;
    for (int i = 0; i < numChildren(); ++i) {
        DisplayObject& child = *container()->childAt(i);
        const double distance = std::abs(_startPoint - (childPosition(i) + position()));
        const double scale = std::clamp((REACH - distance) / REACH * _largestScale, _smallestScale, _largestScale);
        child.setScale(scale);
        // Large and small ones stand in one line, wherever their anchor is.
        const Rectangle own = child.localBounds();
        const double anchor = isHorizontal() ? child.pivotY() : child.pivotX();
        const double across = isHorizontal() ? own.height : own.width;
        const double side = across > 0 ? std::floor(1.5 - 2 * anchor / across) : 0;
        const double place = across * scale * (_largestScale - scale) / 2 * side;
        isHorizontal() ? child.setY(place) : child.setX(place);
    }
}
