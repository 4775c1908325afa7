#include "menus/DeveloperScene.h"

#include "life/GameManager.h"
#include "stage/Stage.h"
#include "velos/ButtonCustom.h"

DeveloperScene::DeveloperScene()
    : Scene("DeveloperScene")
{
    constexpr int CHAPTERS = 5;
    constexpr double TOP = 30, GAP = 5;
    addBackground();
    for (int chapter = 0; chapter <= CHAPTERS; ++chapter) {
        const std::string title = chapter == 0 ? "Normal" : "Chapter " + std::to_string(chapter);
        const auto button = addChild(std::make_shared<ButtonMenu>(title));
        button->setPosition((Stage::WIDTH - button->width()) / 2, TOP + chapter * (button->height() + GAP));
        button->addEventListener(Event::TRIGGERED, this, [this, chapter] {
            GameManager::hack = chapter;
            chosenSignal.dispatch();
        });
    }
}
