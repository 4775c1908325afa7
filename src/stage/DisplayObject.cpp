#include "stage/DisplayObject.h"

#include "stage/ColorMatrixFilter.h"
#include "stage/Stage.h"

#include <numbers>

DisplayObject::DisplayObject() = default;
DisplayObject::~DisplayObject() = default;

void DisplayObject::setX(double x)
{
    _x = x;
    _isMatrixOld = true;
}

void DisplayObject::setY(double y)
{
    _y = y;
    _isMatrixOld = true;
}

void DisplayObject::setPosition(double x, double y)
{
    _x = x;
    _y = y;
    _isMatrixOld = true;
}

double DisplayObject::width() const
{
    return boundsWithin(matrix()).width;
}

double DisplayObject::height() const
{
    return boundsWithin(matrix()).height;
}

void DisplayObject::setWidth(double width)
{
    setScaleX(1);
    if (const double natural = this->width(); natural != 0)
        setScaleX(width / natural);
}

void DisplayObject::setHeight(double height)
{
    setScaleY(1);
    if (const double natural = this->height(); natural != 0)
        setScaleY(height / natural);
}

void DisplayObject::setScaleX(double scale)
{
    _scaleX = scale;
    _isMatrixOld = true;
}

void DisplayObject::setScaleY(double scale)
{
    _scaleY = scale;
    _isMatrixOld = true;
}

void DisplayObject::setScale(double scale)
{
    setScaleX(scale);
    setScaleY(scale);
}

void DisplayObject::setPivotX(double x)
{
    _pivotX = x;
    _isMatrixOld = true;
}

void DisplayObject::setPivotY(double y)
{
    _pivotY = y;
    _isMatrixOld = true;
}

void DisplayObject::setPivot(double x, double y)
{
    setPivotX(x);
    setPivotY(y);
}

void DisplayObject::setRotation(double radians)
{
    _rotation = std::remainder(radians, 2 * std::numbers::pi);
    _isMatrixOld = true;
}

void DisplayObject::setAlpha(double alpha)
{
    _alpha = std::clamp(alpha, 0.0, 1.0);
}

void DisplayObject::setVisible(bool visible)
{
    _visible = visible;
}

void DisplayObject::setTouchable(bool touchable)
{
    _touchable = touchable;
}

void DisplayObject::setName(std::string name)
{
    _name = std::move(name);
}

void DisplayObject::setFilter(std::shared_ptr<ColorMatrixFilter> filter)
{
    _filter = std::move(filter);
}

Stage* DisplayObject::stage() const
{
    const DisplayObject* top = this;
    while (top->_parent)
        top = top->_parent;
    return dynamic_cast<Stage*>(const_cast<DisplayObject*>(top));
}

void DisplayObject::removeFromParent()
{
    if (_parent)
        _parent->removeChild(*this);
}

const Matrix& DisplayObject::matrix() const
{
    if (!_isMatrixOld)
        return _matrix;
    _isMatrixOld = false;
    double cosine = 1, sine = 0;
    if (_rotation != 0) {
        cosine = std::cos(_rotation);
        sine = std::sin(_rotation);
    }
    _matrix = {_scaleX * cosine, _scaleX * sine, -_scaleY * sine, _scaleY * cosine, 0, 0};
    _matrix.x = _x - _matrix.a * _pivotX - _matrix.c * _pivotY;
    _matrix.y = _y - _matrix.b * _pivotX - _matrix.d * _pivotY;
    return _matrix;
}

Matrix DisplayObject::matrixTo(const DisplayObject* ancestor) const
{
    Matrix result;
    for (const DisplayObject* object = this; object && object != ancestor; object = object->_parent)
        result = object->matrix() * result;
    return result;
}

Rectangle DisplayObject::boundsWithin(const Matrix& matrix) const
{
    return matrix.bounds(localBounds());
}

Rectangle DisplayObject::bounds(const DisplayObject& space) const
{
    for (const DisplayObject* ancestor = this; ancestor; ancestor = ancestor->_parent) {
        if (ancestor == &space)
            return boundsWithin(matrixTo(&space));
    }
    return boundsWithin(space.matrixTo(nullptr).inverse() * matrixTo(nullptr));
}

Rectangle DisplayObject::bounds() const
{
    return boundsWithin(matrix());
}

Point DisplayObject::localToGlobal(Point point) const
{
    return matrixTo(nullptr) * point;
}

Point DisplayObject::globalToLocal(Point point) const
{
    return matrixTo(nullptr).inverse() * point;
}

DisplayObject* DisplayObject::hitTest(Point point)
{
    return _visible && _touchable && localBounds().contains(point) ? this : nullptr;
}

void DisplayObject::dispatchEvent(Event& event)
{
    event._target = this;
    if (!event.bubbles()) {
        const auto alive = weak_from_this().lock();
        tellListeners(event);
        return;
    }
    // Who hears it is settled before the first listener moves anything.
    std::vector<std::shared_ptr<DisplayObject>> chain;
    for (DisplayObject* object = this; object; object = object->_parent) {
        if (auto alive = object->weak_from_this().lock())
            chain.push_back(std::move(alive));
    }
    for (const auto& object : chain)
        object->tellListeners(event);
}

void DisplayObject::listenersChanged(const std::string& type)
{
    if (type != Event::ENTER_FRAME)
        return;
    if (Stage* stage = this->stage())
        stage->watchFrames(*this);
}
