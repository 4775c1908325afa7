#include "wallet/WalletTab.h"

#include "stage/TextField.h"
#include "velos/WalletConstants.h"

WalletTab::WalletTab(const Texture& skin, const Texture& selectedSkin, const std::string& title,
    const std::string& fontName, double fontSize, uint32_t fontColor)
    : Tab(skin, selectedSkin, title, fontName, fontSize, fontColor)
{
    constexpr double TOP = 7;
    this->title().setY(TOP);
    this->title().setHeight(fontSize + 2);
}

void WalletTab::select(bool isSelected)
{
    Tab::select(isSelected);
    setFontColor(isSelected ? WalletConstants::DEFAULT_FONT_COLOR : WalletConstants::TAB_FONT_COLOR);
}
