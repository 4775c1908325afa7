#include "menus/ChallengesScene.h"

#include "base/Constants.h"
#include "life/GameManager.h"
#include "life/clock/ChallengeData.h"
#include "life/story/Textures.h"
#include "stage/Image.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/Parts.h"

ChallengesScene::ChallengesScene()
    : Scene("ChallengesScene")
{
    constexpr double EDGE = 10, SCALE = 0.8;
    life().challenges().setChallenge(ChallengeData::CHALLENGES_FRESH_GRAD);
    addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, Constants::PAPER_COLOR));
    addChallenger();
    addWords();
    const auto back = addChild(makeButton(Textures::BTN_BACK_BIG, this, [this] { backSignal.dispatch(); }));
    const auto select = addChild(makeButton(Textures::BTN_SELECT, this, &ChallengesScene::onOk));
    for (const auto& button : {back, select}) {
        button->setScale(SCALE);
        button->setY(Stage::HEIGHT - EDGE - button->height());
    }
    back->setX(EDGE);
    select->setX(Stage::WIDTH - EDGE - select->width());
}

void ChallengesScene::init()
{
    life().setIsTutorial(false);
}

void ChallengesScene::addChallenger()
{
    constexpr double WINDOW_TOP = 18;
    const auto challenger = addChild(makePicture(life().challenges().getThumbnailTextureName()));
    challenger->setPosition((Stage::WIDTH - challenger->width()) / 2, WINDOW_TOP);
    addChild(makePicture(Textures::BACKGROUND_CHALLENGES_SELECT)); // with a window in it
}

void ChallengesScene::addWords()
{
    constexpr double WIDTH = 247;
    const auto add = [this](const std::string& text, double y, double height, double size, uint32_t color = 0) {
        addChild(makeText(text, WIDTH, height, size, color))->setPosition((Stage::WIDTH - WIDTH) / 2, y);
    };
    const ChallengeData& challenges = life().challenges();
    add(challenges.getTitle(), 152, 26, 22);
    add(challenges.getDescription(), 180, 38, 15);
    const auto line = addChild(makePicture(Textures::SEPARATOR_CHALLENGES));
    line->setPosition((Stage::WIDTH - line->width()) / 2, 224);
    add("PRIZE", 235, 20, 16, Constants::UI_FONT_COLOR);
    add(challenges.getPrizeDescription(), 256, 40, 16, Constants::UI_FONT_COLOR);
}

void ChallengesScene::onOk()
{
    if (life().challenges().challenge() == ChallengeData::CHALLENGES_FRESH_GRAD)
        okSignal.dispatch();
}
