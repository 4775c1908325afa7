#include "velos/Counter.h"

#include "stage/Fonts.h"
#include "stage/TextField.h"
#include "velos/RoundedQuad.h"

Counter::Counter(double width, double height)
{
    constexpr double ROUNDEST = 10;
    addChild(std::make_shared<RoundedQuad>(width, height, std::min(height, ROUNDEST), 0x333333));
    _text = addChild(std::make_shared<TextField>(width, height - 1, "0", Fonts::POETSEN, height - 3, 0xFFFFFF));
    _text->setAutoScale(true);
}

void Counter::update(int value)
{
    _value = value;
    _text->setText(std::to_string(value));
}
