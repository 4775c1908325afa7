#pragma once
#include "velos/Tab.h"

// A tab of the wallet: dark on the paper that it opens onto, or pale on leather.
class WalletTab : public Tab {
public:
    WalletTab(const Texture& skin, const Texture& selectedSkin, const std::string& title, const std::string& fontName,
        double fontSize, uint32_t fontColor);

    void select(bool isSelected) override;
};
