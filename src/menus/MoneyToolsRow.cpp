/*
 * Draws a row with an icon, a question above its title and an arrow, and reports a finished touch
 * on it through chosenSignal.
 */
#include "menus/MoneyToolsRow.h"

#include "base/Constants.h"
#include "life/story/Textures.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/TouchUtils.h"

MoneyToolsRow::MoneyToolsRow(const std::string& title, const std::string& question, const char* icon)
{
    // FACE is 48 - 4 = 44; the 4 units left over separate the rows.
    constexpr double WIDTH = Constants::WALLET_WIDTH, GAP = 4, FACE = HEIGHT - GAP;
    constexpr double SIZE_ON_CARD = 116, MIDDLE_ON_CARD = 112;
    constexpr double ICON = 36, ICON_MIDDLE = 32, TEXT = 62, TEXT_WIDTH = 320, ARROW = 20;
    addChild(makePlate(WIDTH, FACE, Constants::SAND_COLOR));
    const auto picture = addChild(makePicture(icon));
    // Pivot and scale depend on the shape. A picture taller than wide is centred on y 112 and
    // scaled by 36 / 116, about 0.31. Others are centred on their own middle and fitted by their
    // full height, so one 72 high gets 0.5.
    const bool isFromCard = picture->height() > picture->width(); // with room for the card's title above it
    picture->setPivot(picture->width() / 2, isFromCard ? MIDDLE_ON_CARD : picture->height() / 2);
    picture->setScale(ICON / (isFromCard ? SIZE_ON_CARD : picture->height()));
    picture->setPosition(ICON_MIDDLE, FACE / 2);
    addChild(makeLabel(question, TEXT_WIDTH, 13, Constants::SUBTITLE_FONT_COLOR))->setPosition(TEXT, 5);
    addChild(makeLabel(title, TEXT_WIDTH, 18))->setPosition(TEXT, 20);
    const auto arrow = addChild(makePicture(Textures::BTN_DROP_ARROW));
    arrow->setPosition(WIDTH - ARROW - arrow->width(), (FACE - arrow->height()) / 2);
    addEventListener(TouchEvent::TOUCH, this, &MoneyToolsRow::onTouch);
}

void MoneyToolsRow::onTouch(TouchEvent& event)
{
    if (TouchUtils::checkTouchEnded(event, *this))
        chosenSignal.dispatch();
}
