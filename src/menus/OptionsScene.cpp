/*
 * Puts a column of buttons below the sound switches, each tied to one method of the scene.
 * addButton() moves _y down after each button, so the order of the calls is the order on the
 * screen. What comes after the scene is left to the listeners of backSignal and sendSaveSignal.
 */
#include "menus/OptionsScene.h"

#include "app/AssetLoader.h"
#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "life/words/MiscText.h"
#include "menus/CreditsRoll.h"
#include "menus/NewsletterForm.h"
#include "menus/SaveUpload.h"
#include "online/Facebook.h"
#include "online/Parse.h"
#include "online/ParseAnalytics.h"
#include "stage/Stage.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/SoundSwitches.h"
#include "velos/TweenUtils.h"
#include "velos/VersionDisplay.h"

OptionsScene::OptionsScene()
    : Scene("OptionsScene")
{
    constexpr double SWITCHES = 16, TAP = 0.5;
    addBackground(0.75);
    const auto switches = addChild(std::make_shared<SoundSwitches>());
    switches->setPosition((Stage::WIDTH - switches->width()) / 2, SWITCHES);
    addButton(std::make_shared<ButtonMenu>(MiscText::getText(MiscText::TITLE_CREDITS)), &OptionsScene::showCredits);
    addButton(std::make_shared<ButtonMenu>("GET UPDATES"), &OptionsScene::getUpdates);
    addButton(std::make_shared<ButtonMenu>(MiscText::getText(MiscText::TITLE_BACK)), &OptionsScene::goBack);
    if (Parse::isLoggedIn())
        addButton(std::make_shared<ButtonRed>("LOGOUT", true), &OptionsScene::logOut);
    _onVersion.init(
        *addChild(std::make_shared<VersionDisplay>()), [this] { askToSendSave(); }, 3, TAP);
}

void OptionsScene::addButton(const std::shared_ptr<VeloButton>& button, void (OptionsScene::*call)())
{
    constexpr double SPACING = 8;
    addChild(button)->setPosition((Stage::WIDTH - button->width()) / 2, _y);
    _y += button->height() + SPACING;
    button->addEventListener(Event::TRIGGERED, this, call);
    // _y has moved on by now: after a first button 42 high it would be 94 + 42 + 8 = 144, which
    // gives 144 / 400 = 0.36, and each later button gets more.
    TweenUtils::bringIn(*button, 0, 9, _y / 400); // one after the other
}

// The places that drift by are not among the pictures of the menus.
void OptionsScene::showCredits()
{
    // The roll is made only in the callback, after its assets were asked for, and whileAlive()
    // ties that to this scene.
    AssetLoader::updateAssets(
        AssetLoader::ID_CREDITS, whileAlive(this, [] { std::make_shared<CreditsRoll>()->show(); }));
}

void OptionsScene::getUpdates()
{
    std::make_shared<NewsletterForm>()->show();
}

void OptionsScene::logOut()
{
    Facebook::logout();
    ParseAnalytics::logout(); // while it is known whose it is
    Parse::logout();
    // Whether there is a LOGOUT button was settled in the constructor, so the scene is left and
    // not updated.
    backSignal.dispatch();
}

void OptionsScene::askToSendSave()
{
    if (SaveUpload::isPossible())
        Root::confirmPopup().setData(
            MiscText::getText(MiscText::POPUP_SEND_SAVE), whileAlive(this, [this] { sendSaveSignal.dispatch(); }));
}
