#include "stage/Quad.h"

#include "stage/Painter.h"

Quad::Quad(double width, double height, uint32_t color)
    : _width(width)
    , _height(height)
{
    setColor(color);
}

void Quad::setColor(uint32_t color)
{
    _colors.fill(color);
}

void Quad::setVertexColor(int corner, uint32_t color)
{
    _colors.at(std::size_t(corner)) = color;
}

void Quad::setVertexAlpha(int corner, double alpha)
{
    _alphas.at(std::size_t(corner)) = alpha;
}

void Quad::setSize(double width, double height)
{
    _width = width;
    _height = height;
}

void Quad::draw(Painter& painter)
{
    painter.quad(localBounds(), _colors, _alphas);
}
