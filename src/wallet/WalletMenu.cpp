#include "wallet/WalletMenu.h"

#include "life/story/Sounds.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/SoundManager.h"

namespace {

constexpr double MARGIN = 18, TOP = 15, TITLE_SIZE = 24, FIRST_CHOICE = 64, PITCH = 50;

}

WalletMenu::WalletMenu(const std::string& title)
    : _nextChoice(_panel->y() + FIRST_CHOICE)
{
    const auto words = addChild(makeText(title, _panel->width() - 2 * MARGIN, TITLE_SIZE + 2, TITLE_SIZE));
    words->setPosition(_panel->x() + MARGIN, _panel->y() + TOP);
}

VeloButton& WalletMenu::addChoice(const std::string& words, std::function<void()> call)
{
    const auto button = addChild(std::make_shared<ButtonRed>(words));
    button->setPosition(_panel->x() + (_panel->width() - button->width()) / 2, _nextChoice);
    button->addEventListener(Event::TRIGGERED, this, [this, call = std::move(call)] {
        call();
        hide();
    });
    _nextChoice += PITCH;
    return *button;
}

void WalletMenu::show()
{
    init();
    OverlayPopup::show();
    SoundManager::playSound(Sounds::SFX_SLIDE);
}
