#include "velos/RoundedQuad.h"

#include "stage/Drawing.h"
#include "stage/Stage.h"

RoundedQuad::RoundedQuad(double width, double height, double roundAmount, uint32_t color)
    : Image({})
    , _roundAmount(roundAmount)
    , _color(color)
{
    redraw(width, height);
}

double RoundedQuad::textureScale(double width, double height)
{
    constexpr double LARGEST = 2048, STEP = 0.1;
    double scale = Stage::instance().contentScale();
    while (std::max(width, height) * scale > LARGEST && scale > STEP)
        scale -= STEP;
    return scale;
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

void RoundedQuad::redraw(double width, double height)
{
    setTexture(getTexture(width, height, _roundAmount, _color));
    setSize(width, height);
}

void RoundedQuad::setRoundAmount(double amount)
{
    _roundAmount = amount;
    redraw(localBounds().width, localBounds().height);
}

void RoundedQuad::setColor(uint32_t color)
{
    _color = color;
    redraw(localBounds().width, localBounds().height);
}
