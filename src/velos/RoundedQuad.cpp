#include "velos/RoundedQuad.h"

#include "stage/Drawing.h"

RoundedQuad::RoundedQuad(double width, double height, double roundAmount, uint32_t color)
    : _roundAmount(roundAmount)
    , _color(color)
{
    repaint(width, height);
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
    const double scale = textureScale(width, height);
    return Texture(drawing.paint(int(std::ceil(width * scale)), int(std::ceil((top + height) * scale)), scale), scale);
}

Texture RoundedQuad::paint() const
{
    const Rectangle size = localBounds();
    return _shadowColor ? getTextureWithShadow(size.width, size.height, _roundAmount, _color, *_shadowColor)
                        : getTexture(size.width, size.height, _roundAmount, _color);
}

void RoundedQuad::redraw(double width, double height)
{
    if (const Rectangle size = localBounds(); size.width != width || size.height != height)
        repaint(width, height);
}

void RoundedQuad::setRoundAmount(double amount)
{
    _roundAmount = amount;
    repaint(localBounds().width, localBounds().height);
}

void RoundedQuad::setColor(uint32_t color)
{
    _color = color;
    repaint(localBounds().width, localBounds().height);
}

void RoundedQuad::setShadowColor(uint32_t color)
{
    _shadowColor = color;
    repaint(localBounds().width, localBounds().height);
}
