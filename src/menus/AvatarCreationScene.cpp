/*
 * Asks for the player's name and birthday beside a picture of the avatar. Nothing reaches the
 * player until onOk() writes both and then sends okSignal; going back sends backSignal and changes
 * nothing. While the date is being chosen, a note under the fields works out the age at the start
 * anew. Moving on to another scene is up to whoever listens to the signals.
 */
#include "menus/AvatarCreationScene.h"

#include "base/Constants.h"
#include "base/Text.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/person/Player.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/DatePicker.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/StageNativeText.h"
#include "velos/TweenUtils.h"
#include "velos/Velos.h"

AvatarCreationScene::AvatarCreationScene()
    : Scene("AvatarCreationScene")
    , _name(std::make_shared<StageNativeText>())
{
    constexpr double AVATAR_SCALE = 0.8, BUTTONS_TOP = 260;
    addChild(makePicture(Textures::BACKGROUND_AVATAR_CREATION));
    const auto player = addChild(makePicture(Textures::avatarIdle()));
    player->setScale(AVATAR_SCALE);
    player->setPosition(66, 62);
    TweenUtils::bringIn(*player, -60, 0);
    addForm();
    const auto back = addChild(makeButton(Textures::BTN_BACK_BIG, this, [this] { backSignal.dispatch(); }));
    back->setPosition(201, BUTTONS_TOP);
    addChild(makeButton(Textures::BTN_OK_BIG, this, &AvatarCreationScene::onOk))->setPosition(335, BUTTONS_TOP);
}

void AvatarCreationScene::addForm()
{
    constexpr double FIELD_WIDTH = 248, FIELD_HEIGHT = 40, MARGIN = 10, FONT_SIZE = 30, TOP = 9, SPACING = 46;
    constexpr int LONGEST_NAME = 10;
    const Player& player = life().player();
    const auto form = addChild(std::make_shared<Container>());
    form->setPosition(196, 130);
    const auto frame = form->addChild(std::make_shared<RoundedQuad>(FIELD_WIDTH + 2 * MARGIN, 123, 28, 0xDD6F20));
    frame->setShadowColor(0xB3541B);
    // Makes a plate with a sign at its right end. The sign is placed by its centre, 18 short of
    // the plate's edge, so pictures of different widths line up. It takes no touches, which leaves
    // them to what lies beneath.
    const auto addField = [&](double y, const Texture& picture) {
        const auto field = form->addChild(makePlate(FIELD_WIDTH, FIELD_HEIGHT));
        field->setPosition(MARGIN, y);
        const auto sign = form->addChild(std::make_shared<Image>(picture));
        sign->setPosition(MARGIN + FIELD_WIDTH - 18 - sign->width() / 2, y + (FIELD_HEIGHT - sign->height()) / 2);
        sign->setTouchable(false);
        return field;
    };

    _name->setFontSize(int(FONT_SIZE));
    _name->setMaxChars(LONGEST_NAME);
    _name->setDefaultInput(player.getDefaultName());
    _name->setClearOnFocus(true);
    _name->reset();
    _name->layOn(addField(TOP, AssetManager::instance().getTexture(Textures::BTN_EDIT)));
    _name->setWidth(FIELD_WIDTH - 44); // short of the pencil

    // This plate is only the background: the date picker is added after it and so lies on top.
    addField(TOP + SPACING, Velos::getTexture(Velos::ARROW_DROPDOWN));
    // The arguments are year, month and day, with the month counted from 0. If the game began in
    // 2013 at the age of 24, the picker would start in 1989.
    _birthday = form->addChild(std::make_shared<DatePicker>(
        FIELD_WIDTH, Date{life().GAME_START_YEAR() - player.startAge(), 0, 1}, Fonts::POETSEN, FONT_SIZE));
    _birthday->setPosition(MARGIN, TOP + SPACING + 1);
    _birthday->init();

    const auto note = form->addChild(makeLabel("", FIELD_WIDTH, 14, 0xFFFFFF));
    note->setHAlign(TextField::RIGHT);
    note->setPosition(MARGIN, TOP + 2 * SPACING - 2);
    // The note is held as a plain pointer, since the form owns it as its child and the listener
    // needs no share in it.
    const auto showAge = [this, note = note.get()] {
        const int age = life().player().startAge(_birthday->selectedDate());
        note->setText("*Game will start at age " + std::to_string(age) + ".");
    };
    // Called once by hand, because the note is still empty and no change has been reported yet.
    showAge();
    _birthday->addEventListener(Event::CHANGE, this, showAge);
}

void AvatarCreationScene::onOk()
{
    Player& player = life().player();
    const Date& birthday = _birthday->selectedDate();
    // Trimmed first, so that spaces around the name are not kept.
    player.setName(Utils::capitalizeFirstLetters(trim(_name->text())));
    // Only the month and the day come from the picker. The year is worked out again from the start
    // age, as it was in addForm(), so both places have to change together.
    player.setBirthday({life().GAME_START_YEAR() - player.startAge(), birthday.month(), birthday.day()});
    okSignal.dispatch();
}
