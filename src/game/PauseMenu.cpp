#include "game/PauseMenu.h"

#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "life/save/SaveManager.h"
#include "life/words/MiscText.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "velos/ButtonCustom.h"
#include "velos/SoundSwitches.h"

PauseMenu::PauseMenu()
{
    constexpr double SWITCHES = 30, FIRST_BUTTON = 114;
    constexpr double SPACING = 26; // "Data Saved!" has its place above "Resume"
    addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0))->setAlpha(0.75);
    const auto switches = addChild(std::make_shared<SoundSwitches>());
    switches->setPosition((Stage::WIDTH - switches->width()) / 2, SWITCHES);
    _btnMainMenu = addButton(MiscText::TITLE_MAIN_MENU, &PauseMenu::askToLeave, FIRST_BUTTON);
    _btnSave
        = addButton(MiscText::TITLE_SAVE_GAME, &PauseMenu::save, _btnMainMenu->y() + _btnMainMenu->height() + SPACING);
    addButton(MiscText::TITLE_RESUME, &PauseMenu::hide, _btnSave->y() + _btnSave->height() + SPACING);
}

Signal<> PauseMenu::btnBackToMenuSignal;

std::shared_ptr<VeloButton> PauseMenu::addButton(const char* title, void (PauseMenu::*call)(), double y)
{
    const auto button = addChild(std::make_shared<ButtonMenu>(MiscText::getText(title)));
    button->setPosition((Stage::WIDTH - button->width()) / 2, y);
    button->addEventListener(Event::TRIGGERED, this, call);
    return button;
}

void PauseMenu::update(bool hidesGameButtons)
{
    _btnMainMenu->setVisible(!hidesGameButtons);
    _btnSave->setVisible(!hidesGameButtons);
}

void PauseMenu::save()
{
    SaveManager::save(SaveManager::MANUAL_SLOT);
}

void PauseMenu::askToLeave()
{
    const std::string question = MiscText::getText(MiscText::POPUP_LEAVE_GAME, SaveManager::whatIsSaved());
    Root::confirmPopup().setData(question, whileAlive(this, [this] {
        hide();
        btnBackToMenuSignal.dispatch();
    }));
}
