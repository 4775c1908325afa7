#include "menus/SelectScene.h"

#include "life/words/MiscText.h"
#include "stage/Stage.h"
#include "velos/ButtonCustom.h"
#include "velos/TweenUtils.h"

SelectScene::SelectScene()
    : Scene("SelectScene")
{
    addBackground();
    addButton(MiscText::TITLE_NEW_GAME, newGameSignal, 0);
    addButton(MiscText::TITLE_LOAD_GAME, loadGameSignal, 1);
    addButton(MiscText::TITLE_BACK, backSignal, 2);
}

void SelectScene::addButton(const char* title, Signal<>& signal, int row)
{
    constexpr double TOP = 138, SPACING = 50; // below the name of the game
    const auto button = addChild(std::make_shared<ButtonMenu>(MiscText::getText(title)));
    button->setPosition((Stage::WIDTH - button->width()) / 2, TOP + row * SPACING);
    button->addEventListener(Event::TRIGGERED, this, [&signal] { signal.dispatch(); });
    TweenUtils::bringIn(*button, 0, 9, 0.25 + 0.1 * row);
}
