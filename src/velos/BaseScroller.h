#pragma once
#include "stage/DisplayObject.h"

class Tween;
class TouchEvent;

// Follows the finger on one object to move another along one line. It tells
// the moved one what happens, with the events of VeloEvent.
class BaseScroller : public Listener {
public:
    static constexpr const char* HORIZONTAL = "horizontal";
    static constexpr const char* VERTICAL = "vertical";

    BaseScroller() = default;
    BaseScroller(const BaseScroller&) = delete;
    BaseScroller& operator=(const BaseScroller&) = delete;
    virtual ~BaseScroller();

    virtual void destroy(); // lets go of both objects, for good

    bool isDragging() const { return _isDragging; } // also while it still rolls
    // How far the finger has moved since it came down: a tap that hardly moved
    // is meant for what lies under it.
    double dragDistance() const { return _dragDistance; }
    void resetDragDistance() { _dragDistance = 0; }

    double scrollSpeed() const { return _scrollSpeed; } // the least speed of a fling, points a second
    void setScrollSpeed(double speed) { _scrollSpeed = speed; }
    bool enabled() const { return _isEnabled; }
    void setEnabled(bool enabled);

protected:
    static constexpr double DEFAULT_SCROLL_SPEED = 120;

    void initStandard(
        const std::string& direction, double startPoint, DisplayObject& touchObject, DisplayObject& target);

    // Where the moved object lies when its end shows.
    virtual double endPoint() const { return _startPoint; }
    virtual void clearTween();
    virtual void onTouch(TouchEvent& event);
    virtual void onTouchStarted() {}
    virtual void onTouchMoved(double distance) {}
    virtual void onScroll() { clearTween(); } // the finger has lifted
    virtual void endDrag();

    bool isHorizontal() const { return _type == HORIZONTAL; }
    std::shared_ptr<DisplayObject> target() const { return _target.lock(); }
    double position() const;
    void setPosition(double position);
    double length() const;
    void moveTo(double position, double seconds, std::function<void()> onComplete);
    // What was thrown goes on as fast as the finger was, and slows from there.
    void keepSpeed(double distance, double seconds);
    void tell(const char* event, std::any data = {});
    // How far the content moved in the last fifth of a second, and how far
    // such a throw carries it.
    double recentMove() const;
    static double flingDistance(double recentMove);

    double _scrollSpeed = DEFAULT_SCROLL_SPEED;
    std::string _type;
    double _startPoint = 0;
    std::shared_ptr<Tween> _tween;
    double _step = 0; // its way in the last frame
    bool _isDragging = false;
    double _dragDistance = 0;

private:
    void track();
    void stopTracking();

    bool _isEnabled = false;
    std::weak_ptr<DisplayObject> _touchObject, _target;
    std::vector<double> _lastTrackedPoints; // oldest first
};
