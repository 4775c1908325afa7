#include "app/MenuConfirmPopup.h"

#include "base/Constants.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/PopupManager.h"
#include "velos/ScaledSprites.h"
#include "velos/VeloButton.h"

namespace {

constexpr double GAP = 10; // from each button to the middle
constexpr double BUTTONS_TOP = 120;
constexpr double TEXT_LEFT = 18, TEXT_TOP = 15, TEXT_HEIGHT = 80;

std::shared_ptr<VeloButton> button(const char* picture)
{
    return std::make_shared<VeloButton>(AssetManager::instance().getTexture(picture));
}

}

MenuConfirmPopup::MenuConfirmPopup(int type)
    : _overlay(addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0)))
{
    _overlay->setAlpha(0.3);
    const auto panel = addChild(std::make_shared<Container>());
    _frame = panel->addChild(ScaledSprites::getSprite(ScaledSprites::POPUP));
    _text = panel->addChild(std::make_shared<TextField>(
        _frame->width() - 2 * TEXT_LEFT, TEXT_HEIGHT, "", Fonts::POETSEN, 18, Constants::DEFAULT_FONT_COLOR));
    _text->setPosition(TEXT_LEFT, TEXT_TOP);
    _text->setAutoScale(true);
    _text->setTouchable(false);

    const bool isYesNo = type == TYPE_YES_NO;
    _btnConfirm = panel->addChild(button(isYesNo ? Textures::BTN_YES : Textures::BTN_OK));
    _btnConfirm->addEventListener(Event::TRIGGERED, this, &MenuConfirmPopup::onConfirm);
    _btnConfirm->setY(BUTTONS_TOP);
    _btnBack = panel->addChild(button(isYesNo ? Textures::BTN_NO : Textures::BTN_BACK));
    _btnBack->addEventListener(Event::TRIGGERED, this, &MenuConfirmPopup::onBack);
    _btnBack->setPosition(_frame->width() / 2 - GAP - _btnBack->width(), BUTTONS_TOP);
    panel->setPosition((Stage::WIDTH - _frame->width()) / 2, (Stage::HEIGHT - _frame->height()) / 2);
}

void MenuConfirmPopup::setData(const std::string& text, std::function<void()> onConfirm, std::function<void()> onBack)
{
    _btnBack->setVisible(true);
    _btnConfirm->setX(_frame->width() / 2 + GAP);
    modifyTextHeight(TEXT_HEIGHT);
    _text->setText(text);
    _confirmed = std::move(onConfirm);
    _declined = std::move(onBack);
    if (!isUp())
        PopupManager::instance().add(*this);
}

void MenuConfirmPopup::tell(const std::string& text, std::function<void()> onConfirm)
{
    setData(text, std::move(onConfirm));
    _btnBack->setVisible(false);
    _btnConfirm->setX((_frame->width() - _btnConfirm->width()) / 2);
}

void MenuConfirmPopup::modifyTextHeight(double height)
{
    _text->setHeight(height);
    for (const auto& button : {_btnBack, _btnConfirm})
        button->setY(BUTTONS_TOP + (height - TEXT_HEIGHT) / 2); // as much room above as below
}

void MenuConfirmPopup::hide()
{
    if (!isUp())
        return;
    PopupManager::instance().remove(*this);
    _confirmed = nullptr;
    _declined = nullptr;
}

void MenuConfirmPopup::answer(bool isConfirmed)
{
    const auto action = isConfirmed ? _confirmed : _declined;
    hide();
    if (action)
        action();
}
