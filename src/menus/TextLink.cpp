#include "menus/TextLink.h"

#include "stage/Fonts.h"
#include "stage/Quad.h"
#include "stage/TextField.h"
#include "velos/TouchUtils.h"

TextLink::TextLink(const std::string& text, double fontSize, uint32_t color)
{
    constexpr double SLIP = 8, ENOUGH = 400;
    const auto words = std::make_shared<TextField>(ENOUGH, fontSize + 4, text, Fonts::POETSEN, fontSize, color);
    words->setWidth(std::ceil(words->textBounds().width) + 2);
    words->setUnderline(true);
    words->setTouchable(false);
    // The words are smaller than a finger.
    const auto finger = addChild(std::make_shared<Quad>(words->width() + 2 * SLIP, words->height() + 2 * SLIP));
    finger->setPosition(-SLIP, -SLIP);
    finger->setAlpha(0);
    addChild(words);
    TouchUtils::whenTapped(*this, this, [this] { dispatchEventWith(Event::TRIGGERED, true); });
}
