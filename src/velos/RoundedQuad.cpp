#include "velos/RoundedQuad.h"

#include "stage/Drawing.h"

RoundedQuad::RoundedQuad(double width, double height, double roundAmount, uint32_t color)
    : Image({})
    , _roundAmount(roundAmount)
    , _color(color)
{
    redraw(width, height);
}

Texture RoundedQuad::getTexture(double width, double height, double roundAmount, uint32_t color, double top)
{
    return getTextureWithShadow(width, height, roundAmount, color, 0, 0, top);
}

Texture RoundedQuad::getTextureWithShadow(double width, double height, double roundAmount, uint32_t color,
    uint32_t shadowColor, double shadowHeight, double top)
{
    Drawing drawing;
    const double fillHeight = height - shadowHeight;
    if (shadowHeight > 0)
        drawing.roundedRectangle({0, top + shadowHeight, width, fillHeight}, roundAmount, roundAmount, shadowColor);
    drawing.roundedRectangle({0, top, width, fillHeight}, roundAmount, roundAmount, color);
    return drawing.texture(width, top + height);
}

void RoundedQuad::redraw(double width, double height)
{
    if (const Rectangle size = localBounds(); size.width == width && size.height == height)
        return;
    setSize(width, height);
    redraw();
}

void RoundedQuad::redraw()
{
    const auto [x, y, width, height] = localBounds();
    setTexture(_shadowColor ? getTextureWithShadow(width, height, _roundAmount, _color, *_shadowColor)
                            : getTexture(width, height, _roundAmount, _color));
}

void RoundedQuad::setRoundAmount(double amount)
{
    _roundAmount = amount;
    redraw();
}

void RoundedQuad::setColor(uint32_t color)
{
    _color = color;
    redraw();
}

void RoundedQuad::setShadowColor(uint32_t color)
{
    _shadowColor = color;
    redraw();
}
