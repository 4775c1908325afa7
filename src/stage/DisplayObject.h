#pragma once
#include "stage/EventDispatcher.h"
#include "stage/Geometry.h"

class ColorMatrixFilter;
class Container;
class Painter;
class Stage;

// Anything that can be seen or touched on the stage. Made with
// std::make_shared and held by its parent; what leaves its parent lives on to
// the end of the frame, so that nothing dies inside its own call.
class DisplayObject : public EventDispatcher, public std::enable_shared_from_this<DisplayObject> {
public:
    DisplayObject();
    DisplayObject(const DisplayObject&) = delete;
    DisplayObject& operator=(const DisplayObject&) = delete;
    ~DisplayObject() override;

    // Where its pivot lies in its parent.
    double x() const { return _x; }
    double y() const { return _y; }
    void setX(double x);
    void setY(double y);
    void setPosition(double x, double y);

    // Its size in its parent's space. Writing it scales; what has a size of
    // its own to change (a text's box, a stretched frame) changes that instead.
    virtual double width() const;
    virtual double height() const;
    virtual void setWidth(double width);
    virtual void setHeight(double height);

    double scaleX() const { return _scaleX; } // below 0: mirrored
    double scaleY() const { return _scaleY; }
    void setScaleX(double scale);
    void setScaleY(double scale);
    void setScale(double scale);

    // The point in its own space that x and y place, and round which it turns.
    double pivotX() const { return _pivotX; }
    double pivotY() const { return _pivotY; }
    void setPivotX(double x);
    void setPivotY(double y);
    void setPivot(double x, double y);

    double rotation() const { return _rotation; } // radians, clockwise, from -pi to pi
    void setRotation(double radians);

    double alpha() const { return _alpha; } // one of alpha 0 still takes touches
    void setAlpha(double alpha);
    bool visible() const { return _visible; } // an invisible one takes none
    void setVisible(bool visible);
    bool touchable() const { return _touchable; } // if not, neither is anything inside it
    void setTouchable(bool touchable);
    const std::string& name() const { return _name; }
    void setName(std::string name);
    bool clicks() const { return _clicks; } // when tapped, unless its action has a sound of its own
    void setClicks(bool clicks) { _clicks = clicks; }

    // One at most. Inside a container it works on each child.
    const std::shared_ptr<ColorMatrixFilter>& filter() const { return _filter; }
    void setFilter(std::shared_ptr<ColorMatrixFilter> filter);

    Container* parent() const { return _parent; }
    Stage* stage() const; // none while it is not on the stage
    void removeFromParent();

    Rectangle bounds(const DisplayObject& space) const; // in the space of any object of the same tree
    Rectangle bounds() const; // in its parent's space
    virtual Rectangle localBounds() const = 0; // in its own
    Point localToGlobal(Point point) const; // to the stage
    Point globalToLocal(Point point) const;

    // The topmost touchable object at a point of its own space, or none.
    virtual DisplayObject* hitTest(Point point);

    void dispatchEvent(Event& event) override;

protected:
    friend class Container;
    friend class Painter;
    friend class Stage;

    virtual void draw(Painter& painter) = 0;
    virtual Rectangle boundsWithin(const Matrix& matrix) const; // tighter than a turned box
    void listenersChanged(const std::string& type) override;

    const Matrix& matrix() const; // from its own space to its parent's
    Matrix matrixTo(const DisplayObject* ancestor) const; // none: to the top of its tree

private:
    double _x = 0, _y = 0, _scaleX = 1, _scaleY = 1, _pivotX = 0, _pivotY = 0, _rotation = 0, _alpha = 1;
    bool _visible = true, _touchable = true, _clicks = true;
    mutable bool _isMatrixOld = false;
    bool _isLeaving = false;
    mutable Matrix _matrix;
    Container* _parent = nullptr;
    std::string _name;
    std::shared_ptr<ColorMatrixFilter> _filter;
};
