#include "velos/Circle.h"

#include "stage/Drawing.h"

Circle::Circle(double radius, uint32_t color)
    : _radius(radius)
    , _color(color)
{
    setRadius(radius);
}

void Circle::setRadius(double radius)
{
    _radius = radius;
    repaint(2 * radius, 2 * radius);
}

void Circle::setColor(uint32_t color)
{
    _color = color;
    setRadius(_radius);
}

Texture Circle::paint() const
{
    const double size = 2 * _radius, scale = textureScale(size, size);
    const int pixels = int(size * scale);
    return Texture(Drawing().circle({_radius, _radius}, _radius, _color).paint(pixels, pixels, scale), scale);
}
