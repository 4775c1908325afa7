#include "start/SignpostScene.h"

#include "stage/Stage.h"
#include "velos/BackgroundUI.h"
#include "velos/ButtonCustom.h"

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
    constexpr double FIRST = 80, GAP = 8;
    addChild(std::make_shared<BackgroundUI>(titleOf(className)));
    double y = FIRST;
    for (const Way& way : ways) {
        const auto button = addChild(std::make_shared<ButtonMenu>(way.title));
        button->setPosition((Stage::WIDTH - button->width()) / 2, y);
        y += button->height() + GAP;
        if (way.go)
            button->addEventListener(Event::TRIGGERED, this, [go = way.go] { go(); });
    }
}
