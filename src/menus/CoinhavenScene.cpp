#include "menus/CoinhavenScene.h"

#include "base/Constants.h"
#include "life/person/Player.h"
#include "life/story/BackgroundId.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"
#include "online/ConnectionUtil.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/SoundManager.h"
#include "world/Background.h"

CoinhavenScene::CoinhavenScene()
    : Scene("CoinhavenScene")
{
    constexpr double X = 20, Y = 15, WIDTH = 345, HEIGHT = 255, ROUNDING = 20, INDENT = 5, BELOW = 8, LIFT = 2;
    SoundManager::playBgm(Sounds::BGM_MAIN);
    addChild(makePicture(Background::getBackgroundTexture(BackgroundId::ID_HDB)))->setTouchable(false);
    const auto panel = addChild(std::make_shared<RoundedQuad>(WIDTH, HEIGHT, ROUNDING));
    panel->setPosition(X, Y);
    panel->setAlpha(0.55);
    panel->setTouchable(false);
    const auto guide = addChild(makePicture(Textures::avatarIdle(Player::GENDER_MALE, Player::RACE_CHINESE)));
    guide->setPosition(Stage::WIDTH - guide->width(), Constants::AVATAR_GROUND - 20 - guide->height());
    guide->setTouchable(false);
    addWords(*panel);

    const double buttonsTop = Y + HEIGHT + BELOW;
    addChild(makeButton(Textures::BTN_BACK, this, [this] {
        backSignal.dispatch();
    }))->setPosition(X + INDENT, buttonsTop);
    const auto launch = addChild(std::make_shared<ButtonGreen>("LAUNCH TOOLS"));
    launch->setPosition(X + WIDTH - INDENT - launch->width(), buttonsTop - LIFT);
    launch->addEventListener(Event::TRIGGERED, this, [] {
        askToOpen(MiscText::getText(MiscText::POPUP_OPEN_NATIVE_BROWSER), ConnectionUtil::serverAddress("/tools/"));
    });
}

void CoinhavenScene::addWords(const RoundedQuad& panel)
{
    constexpr double TITLE_TOP = 20, TITLE = 28, TEXT = 17, LINE = 21, MARGIN = 15;
    const auto title = addChild(makeText("IT'S YOUR TURN!", panel.width(), TITLE + 2, TITLE));
    title->setPosition(panel.x(), panel.y() + TITLE_TOP);
    double y = title->y() + title->height() + MARGIN;
    const auto add = [&](const char* text, int lines, uint32_t color = 0) {
        const auto words
            = addChild(makeText(MiscText::getText(text), panel.width() - 2 * MARGIN, lines * LINE, TEXT, color));
        words->setPosition(panel.x() + MARGIN, y);
        y += words->height() + MARGIN;
    };
    add(MiscText::COINHAVEN_MONEY, 4, Constants::SCENE_FONT_COLOR);
    add(MiscText::COINHAVEN_TOOLS, 2);
    add(MiscText::COINHAVEN_PLANS, 1);
}
