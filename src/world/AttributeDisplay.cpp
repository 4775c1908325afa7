#include "world/AttributeDisplay.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/AngelEffect.h"
#include "velos/Parts.h"
#include "velos/Smiley.h"
#include "velos/SoundManager.h"

namespace {

constexpr double BAR_WIDTH = 61, BAR_HEIGHT = 14;
constexpr double WIDTH = 106, HEIGHT = 22; // without what rises from it

struct Look {
    const char *title, *bar, *icon;
    uint32_t color;
};

constexpr Look LOOKS[]{
    {"Career", Textures::ATTRIBUTE_BAR_CAREER, Textures::ATTRIBUTE_CAREER, 0x6F911E},
    {"Health", Textures::ATTRIBUTE_BAR_HEALTH, Textures::ATTRIBUTE_HEALTH, 0xCC4C24},
    {"Social", Textures::ATTRIBUTE_BAR_SOCIAL, Textures::ATTRIBUTE_SOCIAL, 0x319BD4},
    {"Stress", Textures::ATTRIBUTE_BAR_STRESS, Textures::ATTRIBUTE_STRESS, 0x6D5681},
};

}

uint32_t AttributeDisplay::getColor(Attributes::Id id)
{
    return LOOKS[id].color;
}

AttributeDisplay::AttributeDisplay(Attributes::Id id)
    : _id(id)
{
    setTouchable(false);
    const auto iconFrame = makePicture(Textures::ATTRIBUTE_FRAME), moodFrame = makePicture(Textures::ATTRIBUTE_FRAME);
    const double left = iconFrame->width(), top = (iconFrame->height() - BAR_HEIGHT) / 2;
    const auto base = addChild(makePicture(Textures::ATTRIBUTE_BAR_BASE));
    base->setPosition(left / 2, (iconFrame->height() - base->height()) / 2);
    _bar = addChild(std::make_shared<Container>());
    _bar->addChild(makePicture(LOOKS[id].bar));
    _bar->setPosition(left, top);
    addChild(iconFrame);
    addChild(moodFrame)->setX(left + BAR_WIDTH + 1);
    const auto icon = addChild(makePicture(LOOKS[id].icon));
    icon->setPosition((left - icon->width()) / 2, (iconFrame->height() - icon->height()) / 2);
    _mood = addChild(std::make_shared<Smiley>());
    _mood->setPosition(moodFrame->x() + 1.5, 1.5);
    _caption = addChild(makeText("", BAR_WIDTH, BAR_HEIGHT, 11, 0xFFFFFF));
    _caption->setAlpha(0.9);
    _caption->setPosition(left, top);
    setPercent(life().attributes().getPercent(id), false);
}

AttributeDisplay::~AttributeDisplay() = default;

void AttributeDisplay::setPercent(double fraction, bool hasFeedback)
{
    if (hasFeedback)
        showFeedback(roundHalfUp((fraction - _fraction) * 100));
    _fraction = fraction;
    _bar->setClipRect(Rectangle{0, 0, fraction * BAR_WIDTH, BAR_HEIGHT});
    _caption->setText(LOOKS[_id].title + std::string{": "} + std::to_string(roundHalfUp(fraction * 100)));
    _mood->update(clampToInt((_id == Attributes::STRESS ? 1 - fraction : fraction) * 100));
}

// Above both rows of meters, beside what the other row may say.
void AttributeDisplay::showFeedback(int points)
{
    constexpr double ROOM = 100, LEFT = -20, RIGHT = 15, SECONDS = 2;
    if (points == 0)
        return;
    const bool isGood = (points > 0) == (_id != Attributes::STRESS);
    SoundManager::playSound(isGood ? Sounds::SFX_METER_UP : Sounds::SFX_METER_DOWN);
    _feedback = std::make_unique<AngelEffect>(
        (points > 0 ? "+" : "") + std::to_string(points), Fonts::POETSEN, 24, getColor(_id), TextField::CENTER);
    _feedback->feedback()->setGlow(0xFFF9E6, 0.9, 2); // on whatever is behind it
    const bool isTopRow = _id == Attributes::CAREER || _id == Attributes::HEALTH;
    const double height = _feedback->feedback()->height();
    _feedback->init(
        *this, (WIDTH - ROOM) / 2 + (isTopRow ? LEFT : RIGHT), isTopRow ? -height : -height - HEIGHT - 1, SECONDS);
}

void AttributeDisplay::flash()
{
    constexpr int FRAMES = 6, TIMES = 4;
    _flash.init(*this, FRAMES, 0.3, TIMES, 0xFFFF66);
    _flash.play();
}
