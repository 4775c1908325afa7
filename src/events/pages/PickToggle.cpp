#include "events/pages/PickToggle.h"

#include "base/Constants.h"
#include "events/TutorialTap.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/TextField.h"
#include "velos/Parts.h"

namespace {

constexpr double SIZE = 13, LINE = SIZE + 3;

}

PickToggle::PickToggle(
    const char* picture, const char* selectedPicture, const std::string& name, const std::string& price)
    : ToggleButton(AssetManager::instance().getTexture(picture), AssetManager::instance().getTexture(selectedPicture),
        name, Fonts::POETSEN, SIZE, 0xFFFFFF)
{
    constexpr double BAND = 60, BAND_HEIGHT = 34, MARGIN = 2;
    const double room = width() - 2 * MARGIN;
    const double top = BAND + (BAND_HEIGHT - (price.empty() ? LINE : 2 * LINE)) / 2;
    title().setWidth(room);
    title().setHeight(LINE);
    title().setPosition(MARGIN, top);
    if (!price.empty())
        addChild(makeText(price, room, LINE, SIZE, 0xFFFFFF))->setPosition(MARGIN, top + LINE);
}

std::shared_ptr<DisplayObject> makePickHint(const std::string& words)
{
    constexpr double HAND_SCALE = 0.7, WORDS_SIZE = 18, WIDTH = Constants::WALLET_WIDTH;
    const auto hint = std::make_shared<Container>();
    const auto hand = hint->addChild(std::make_shared<TutorialTap>(""));
    hand->setScale(HAND_SCALE);
    hand->setX((WIDTH - hand->width()) / 2);
    hint->addChild(makeText(words, WIDTH, WORDS_SIZE + 2, WORDS_SIZE, Constants::SUBTITLE_FONT_COLOR))
        ->setY(hand->height());
    return hint;
}
