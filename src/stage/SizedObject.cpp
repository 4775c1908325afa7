#include "stage/SizedObject.h"

SizedObject::SizedObject(double width, double height)
    : _width(width)
    , _height(height)
{
}

double SizedObject::width() const
{
    return _width * std::abs(scaleX());
}

double SizedObject::height() const
{
    return _height * std::abs(scaleY());
}

void SizedObject::setWidth(double width)
{
    _width = scaleX() != 0 ? width / std::abs(scaleX()) : width;
    resized();
}

void SizedObject::setHeight(double height)
{
    _height = scaleY() != 0 ? height / std::abs(scaleY()) : height;
    resized();
}
