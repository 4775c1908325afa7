/*
 * Lets the player choose between two figures and colour the chosen one from a palette of
 * portraits. A touch on the room goes through onTouch() to choose(), which tells the life the
 * gender and race and moves shade and palette over. A portrait calls paint(), which changes the
 * race and the figure's picture. Each person keeps a race of their own, so whoever is chosen again
 * comes back as they were left.
 */
#include "menus/AvatarSelectScene.h"

#include "life/GameManager.h"
#include "life/person/Player.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"
#include "stage/AssetManager.h"
#include "stage/ColorMatrixFilter.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/Touch.h"
#include "velos/BackgroundUI.h"
#include "velos/Parts.h"
#include "velos/TweenUtils.h"

namespace {

constexpr double MIDDLE = Stage::WIDTH / 2, HEADER = 48;
constexpr double FIGURE_TOP = 84, PALETTE_TOP = 72, PALETTE_WIDTH = 62;

}

AvatarSelectScene::AvatarSelectScene()
    : Scene("AvatarSelectScene")
{
    constexpr double OK_TOP = 160, BACK_TOP = 216, BACK_SCALE = 0.7;
    constexpr uint32_t SHADE_COLOR = 0x2E0F09;
    addChild(std::make_shared<BackgroundUI>(MiscText::getText(MiscText::HEADER_AVATAR_SELECT)));
    const auto room = addChild(makePicture(Textures::BACKGROUND_AVATAR_SELECT));
    room->setY(HEADER);
    room->addEventListener(TouchEvent::TOUCH, this, &AvatarSelectScene::onTouch);
    _shade = addChild(std::make_shared<Quad>(MIDDLE, Stage::HEIGHT - HEADER, SHADE_COLOR));
    // Starts halfway between the two sides, so that the first choose() makes it slide to the side
    // it has to cover.
    _shade->setPosition(MIDDLE / 2, HEADER);
    _shade->setAlpha(0.25);
    // It lies above the room and would otherwise catch the touches meant for onTouch().
    _shade->setTouchable(false);
    addPerson(Player::GENDER_MALE);
    addPerson(Player::GENDER_FEMALE);

    const auto ok = addChild(makeButton(Textures::BTN_OK_BIG, this, [this] { okSignal.dispatch(); }));
    ok->setPosition(MIDDLE - ok->width() / 2, OK_TOP);
    const auto back = addChild(makeButton(Textures::BTN_BACK_BIG, this, [this] { backSignal.dispatch(); }));
    back->setScale(BACK_SCALE);
    back->setPosition(MIDDLE - back->width() / 2, BACK_TOP);
    // Has to come last: it uses the shade and the figures and palettes of both persons. It also
    // opens the scene with the gender the life already has.
    choose(life().player().gender());
}

void AvatarSelectScene::addPerson(int gender)
{
    constexpr double SCALE = 0.73, HIS_LEFT = 80, HER_LEFT = 305, LARGER = 1.2, FIRST = 6, SPACING = 54.5;
    Person& person = _people[std::size_t(gender)];
    // Both begin with the race the life has now, and differ only once one of them is painted.
    person.race = life().player().race();
    person.figure = addChild(makePicture(Textures::avatarIdle(gender, person.race)));
    person.figure->setScale(SCALE);
    person.figure->setPosition(gender == Player::GENDER_MALE ? HIS_LEFT : HER_LEFT, FIGURE_TOP);
    person.figure->setTouchable(false);

    person.palette = addChild(std::make_shared<Container>());
    person.palette->addChild(makePicture(Textures::PALETTE_BG));
    // Counts on the races being consecutive numbers. The number also gives the row: race 1 stands
    // at 6 + 54.5 = 60.5.
    for (int race = Player::RACE_CHINESE; race <= Player::RACE_INDIAN; ++race) {
        const auto portrait = person.palette->addChild(
            makeButton(Textures::thumbnailOf(gender, race, 0), this, [=, this] { paint(gender, race); }));
        portrait->setScale(LARGER);
        portrait->setScaleWhenDown(1);
        portrait->setPosition((PALETTE_WIDTH - portrait->width()) / 2, FIRST + race * SPACING);
    }
}

void AvatarSelectScene::onTouch(TouchEvent& event)
{
    const Touch& touch = event.touch();
    // Only the end of a touch counts, so one tap chooses once.
    if (touch.phase != Touch::ENDED)
        return;
    const int gender = touch.position.x < MIDDLE ? Player::GENDER_MALE : Player::GENDER_FEMALE;
    // A tap on the person already chosen does nothing, which keeps the hop and the palette from
    // starting over.
    if (gender != life().player().gender())
        choose(gender);
}

void AvatarSelectScene::choose(int gender)
{
    constexpr double HOP = 8;
    // Each channel is 0x8C, or 140 of 255, which leaves the other figure about 55 percent of its
    // light.
    constexpr uint32_t DIM_LIGHT = 0x8C8C8C;
    const bool isMale = gender == Player::GENDER_MALE;
    // Turns 0 into 1 and 1 into 0, so the two genders must have just these numbers; they are also
    // the indexes of the array.
    const Person &chosen = _people[std::size_t(gender)], &other = _people[std::size_t(!gender)];
    life().player().setGender(gender);
    life().player().setRace(chosen.race);

    TweenUtils::addTween(*_shade, isMale ? MIDDLE : 0, HEADER);
    other.figure->setFilter(std::make_shared<ColorMatrixFilter>(ColorMatrixFilter().multiply(DIM_LIGHT)));
    other.palette->setVisible(false);
    chosen.figure->setFilter(nullptr);
    // Lifted by 8 and then moved back down to its place, which makes the chosen figure hop.
    chosen.figure->setY(FIGURE_TOP - HOP);
    TweenUtils::addTween(*chosen.figure, chosen.figure->x(), FIGURE_TOP);
    chosen.palette->setVisible(true);
    // His palette stands at the left edge and hers at the right, and each comes in from its own
    // side by its full width.
    chosen.palette->setPosition(isMale ? 0 : Stage::WIDTH - PALETTE_WIDTH, PALETTE_TOP);
    TweenUtils::bringIn(*chosen.palette, isMale ? -PALETTE_WIDTH : PALETTE_WIDTH, 0);
}

void AvatarSelectScene::paint(int gender, int race)
{
    _people[std::size_t(gender)].race = race;
    _people[std::size_t(gender)].figure->setTexture(
        AssetManager::instance().getTexture(Textures::avatarIdle(gender, race)));
    // Only the chosen person's palette is visible, so this race belongs to the gender the life has
    // now.
    life().player().setRace(race);
}
