#include "velos/Circle.h"

#include "stage/Drawing.h"

Circle::Circle(double radius, uint32_t color)
    : Image({})
    , _color(color)
{
    setRadius(radius);
}

void Circle::setRadius(double radius)
{
    _radius = radius;
    setTexture(Drawing().circle({radius, radius}, radius, _color).texture(2 * radius, 2 * radius));
    readjustSize();
}

void Circle::setColor(uint32_t color)
{
    _color = color;
    setRadius(_radius);
}
