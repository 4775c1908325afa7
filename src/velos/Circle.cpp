#include "velos/Circle.h"

#include "stage/Drawing.h"
#include "velos/RoundedQuad.h"

Circle::Circle(double radius, uint32_t color)
    : Image({})
    , _radius(radius)
    , _color(color)
{
    setRadius(radius);
}

void Circle::setRadius(double radius)
{
    _radius = radius;
    const double size = 2 * radius, scale = RoundedQuad::textureScale(size, size);
    const int pixels = int(size * scale);
    setTexture(Texture(Drawing().circle({radius, radius}, radius, _color).paint(pixels, pixels, scale), scale));
    setSize(size, size);
}

void Circle::setColor(uint32_t color)
{
    _color = color;
    setRadius(_radius);
}
