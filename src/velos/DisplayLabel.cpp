#include "velos/DisplayLabel.h"

#include "stage/Fonts.h"
#include "stage/Painter.h"

DisplayLabel::DisplayLabel(double width, double height, const std::string& text, double fontSize, uint32_t color)
    : TextField(width, height, text, Fonts::POETSEN, fontSize, color)
{
    setAutoScale(true);
}

void DisplayLabel::addBackground(uint32_t color)
{
    _background = color;
}

void DisplayLabel::draw(Painter& painter)
{
    if (_background)
        painter.quad(localBounds(), {*_background, *_background, *_background, *_background});
    TextField::draw(painter);
}
