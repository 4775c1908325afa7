#include "wallet/WalletMenu.h"

#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/SoundManager.h"

WalletMenu::WalletMenu(bool isBig)
    : OverlayPopup(isBig)
{
    const auto close = addChild(makeButton(Textures::WALLET_CLOSE, this, &WalletMenu::hide));
    close->setPosition(_panel->x() + _panel->width() - close->width() / 2, _panel->y() - close->height() / 2);
}

void WalletMenu::setTitle(const std::string& title)
{
    constexpr double MARGIN = 18, SIZE = 24;
    setHeading(makeText(title, _panel->width() - 2 * MARGIN, SIZE + 2, SIZE));
}

void WalletMenu::setHeading(const std::shared_ptr<DisplayObject>& heading)
{
    _lines.insert(_lines.begin(), addChild(heading));
}

VeloButton& WalletMenu::addChoice(const std::string& words, std::function<void()> call)
{
    constexpr double SIZE = 16; // at which the longest choice is as large as the others
    const auto button = addChild(std::make_shared<ButtonRed>(words));
    button->title().setFontSize(SIZE);
    button->addEventListener(Event::TRIGGERED, this, std::move(call));
    _lines.push_back(button);
    return *button;
}

void WalletMenu::show()
{
    arrange();
    init();
    OverlayPopup::show();
    SoundManager::playSound(Sounds::SFX_SLIDE);
}

// With equal gaps between them.
void WalletMenu::arrange()
{
    constexpr double BORDER = 6;
    double room = _panel->height() - 2 * BORDER;
    for (const auto& line : _lines)
        room -= line->height();
    const double gap = room / double(_lines.size() + 1);
    double y = _panel->y() + BORDER + gap;
    for (const auto& line : _lines) {
        line->setPosition(_panel->x() + (_panel->width() - line->width()) / 2, y);
        y += line->height() + gap;
    }
}
