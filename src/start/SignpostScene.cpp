#include "start/SignpostScene.h"

#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/ScaledSprites.h"

namespace {

// "AvatarSelectScene" is called "Avatar Select".
std::string titleOf(const std::string& className)
{
    std::string title;
    for (const char letter : className.substr(0, className.rfind("Scene"))) {
        if (std::isupper(static_cast<unsigned char>(letter)) && !title.empty())
            title += ' ';
        title += letter;
    }
    return title;
}

}

SignpostScene::SignpostScene(const std::string& className, const std::vector<Way>& ways)
    : Scene(className)
{
    constexpr double MARGIN = 10, GAP = 8;
    const bool isHome = className == "MainMenuScene"; // the name of the game stands in the picture behind it
    if (!isHome) {
        addChild(ScaledSprites::getSprite(ScaledSprites::BACKGROUND_UI));
        constexpr double HEADER = 44;
        addChild(std::make_shared<TextField>(Stage::WIDTH, HEADER, titleOf(className), Fonts::POETSEN, 24, 0xFFFFFF));
    }
    double right = Stage::WIDTH - MARGIN, y = isHome ? 236 : 80;
    for (const Way& way : ways) {
        std::shared_ptr<VeloButton> button;
        if (way.picture) {
            button = addChild(std::make_shared<VeloButton>(AssetManager::instance().getTexture(way.picture)));
            right -= button->width();
            button->setPosition(right, MARGIN);
            right -= GAP;
        } else {
            button = addChild(std::make_shared<ButtonMenu>(way.title));
            button->setPosition((Stage::WIDTH - button->width()) / 2, y);
            y += button->height() + GAP;
        }
        button->setName(way.title);
        if (way.go)
            button->addEventListener(Event::TRIGGERED, this, [go = way.go](Event&) { go(); });
    }
}
