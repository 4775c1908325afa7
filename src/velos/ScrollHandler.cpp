#include "velos/ScrollHandler.h"

#include "stage/Container.h"
#include "stage/Stage.h"
#include "stage/Touch.h"
#include "velos/ScrollBar.h"
#include "velos/SoftEnds.h"

namespace {

// Past an end by this share of the stage, a fling turns back: the first as soon
// as it has grown slow, the second whatever its speed.
constexpr double OVERSHOT_CHECK_PERCENTAGE = 0.03;
constexpr double OVERSHOT_LIMIT_PERCENTAGE = 0.18;
constexpr double OVERSHOT_CHECK_SPEED = 420; // points a second

}

ScrollHandler::~ScrollHandler()
{
    hideScrollBar();
}

void ScrollHandler::init(const std::string& direction, double widthOrHeight, double startPoint,
    DisplayObject& touchObject, DisplayObject& target, const std::string& align)
{
    initStandard(direction, startPoint, touchObject, target);
    _widthOrHeight = widthOrHeight;
    _align = align;
    resetDragDistance();
    if (!isHorizontal())
        softenEnds(target);
}

// Above the list, and below the scroll bar.
void ScrollHandler::softenEnds(DisplayObject& list)
{
    Container* window = list.parent();
    if (!window)
        return;
    if (!_softEnds)
        _softEnds = std::make_shared<SoftEnds>();
    _softEnds->init(list, _startPoint, _widthOrHeight, _paper);
    window->addChildAt(_softEnds, window->childIndex(list) + 1);
}

void ScrollHandler::destroy()
{
    hideScrollBar();
    _scrollBar.reset();
    if (const auto target = this->target())
        target->removeEventListener(Event::ADDED_TO_STAGE, this, &ScrollHandler::showScrollBar);
    BaseScroller::destroy();
}

double ScrollHandler::endPoint() const
{
    return _startPoint + _widthOrHeight - length() + _endModifier;
}

void ScrollHandler::clearTween()
{
    if (const auto target = this->target())
        target->removeEventListener(Event::ENTER_FRAME, this, &ScrollHandler::onFrame);
    BaseScroller::clearTween();
}

void ScrollHandler::onTouch(TouchEvent& event)
{
    const bool scrolls = _align != NONE || length() - _endModifier > _widthOrHeight;
    // A drag must hear of its end, also when the contents got shorter meanwhile.
    if (scrolls || (isDragging() && event.touch().phase != Touch::BEGAN))
        BaseScroller::onTouch(event);
}

void ScrollHandler::onTouchStarted()
{
    initScrollBar();
}

void ScrollHandler::onTouchMoved(double distance)
{
    setPosition(position() + distance);
    updateScrollBar();
}

void ScrollHandler::scroll()
{
    onScroll();
}

void ScrollHandler::scrollTo(double position)
{
    endDrag(); // the finger that asked for it may still be lifting
    _rebounce = false;
    if (length() - _endModifier > _widthOrHeight)
        settle(std::clamp(position, endPoint(), _startPoint), 0.5);
}

void ScrollHandler::stop()
{
    endDrag();
}

void ScrollHandler::onScroll()
{
    clearTween();
    _rebounce = false;
    const double now = position(), end = endPoint();
    if (length() - _endModifier < _widthOrHeight) {
        if (_align == START)
            settle(_startPoint, 0.5);
        else if (_align == END)
            settle(end, 0.5);
        else if (now != _startPoint)
            settle(_startPoint, 0.2);
        else
            _isDragging = false; // at rest already
    } else if (now <= end) {
        settle(end, 0.5);
    } else if (now >= _startPoint) {
        settle(_startPoint, 0.5);
    } else {
        const double move = recentMove(), fling = flingDistance(move);
        _rebounce = now + fling > _startPoint || now + fling < end;
        const double seconds = std::abs(fling) / std::max(std::abs(move), scrollSpeed());
        settle(now + fling, seconds);
        keepSpeed(fling, seconds);
    }
}

void ScrollHandler::settle(double position, double seconds)
{
    moveTo(position, seconds, [this] { _rebounce ? onScroll() : endDrag(); });
    if (const auto target = this->target())
        target->addEventListener(Event::ENTER_FRAME, this, &ScrollHandler::onFrame);
}

void ScrollHandler::onFrame()
{
    updateScrollBar();
    if (!_rebounce)
        return;
    const double stage = isHorizontal() ? Stage::WIDTH : Stage::HEIGHT;
    const double past = std::max(position() - _startPoint, endPoint() - position());
    const double speed = std::abs(_step) * Stage::instance().frameRate();
    if (past > OVERSHOT_CHECK_PERCENTAGE * stage
        && (speed < OVERSHOT_CHECK_SPEED || past > OVERSHOT_LIMIT_PERCENTAGE * stage))
        onScroll();
}

void ScrollHandler::showScrollBar()
{
    const auto target = this->target();
    if (!target)
        return;
    if (!_scrollBar)
        _scrollBar = std::make_shared<ScrollBar>();
    initScrollBar();
    if (!target->parent()) {
        target->addEventListener(Event::ADDED_TO_STAGE, this, &ScrollHandler::showScrollBar);
        return;
    }
    target->removeEventListener(Event::ADDED_TO_STAGE, this, &ScrollHandler::showScrollBar);
    if (_scrollBar->parent())
        return;
    target->addEventListener(Event::ADDED, this, &ScrollHandler::initScrollBar);
    target->parent()->addChild(_scrollBar);
}

void ScrollHandler::hideScrollBar()
{
    if (!_scrollBar || !_scrollBar->parent())
        return;
    if (const auto target = this->target())
        target->removeEventListener(Event::ADDED, this, &ScrollHandler::initScrollBar);
    _scrollBar->removeFromParent();
}

void ScrollHandler::initScrollBar()
{
    if (const auto target = this->target(); target && _scrollBar)
        _scrollBar->init(isHorizontal(), _widthOrHeight, *target, _startPoint, endPoint(), _endModifier);
}

void ScrollHandler::updateScrollBar()
{
    if (_scrollBar && _scrollBar->parent())
        _scrollBar->update();
}
