/*
 * Sets a sentence and a link side by side on one line.
 */
#include "menus/PrivacyLine.h"

#include "menus/TextLink.h"
#include "stage/TextField.h"
#include "velos/Parts.h"

PrivacyLine::PrivacyLine(const std::string& agreement, uint32_t color)
{
    constexpr double FONT_SIZE = 12, HEIGHT = FONT_SIZE + 4, ENOUGH = 400;
    const auto words = addChild(makeLabel(agreement, ENOUGH, FONT_SIZE, color));
    words->setHeight(HEIGHT);
    // Made 400 wide, then cut to the text: 251.3 becomes 253, where the link starts.
    words->setWidth(std::ceil(words->textBounds().width) + 1);
    addChild(std::make_shared<TextLink>("Privacy Policy", FONT_SIZE, color))->setX(words->width());
}
