#pragma once
#include "velos/Tab.h"

// A tab whose title drops a little when it is selected. It begins in small
// white letters, whatever its bar says.
class MonthTab : public Tab {
public:
    MonthTab(const Texture& defaultSkin, const Texture& selectedSkin, const std::string& title = {},
        const std::string& fontName = {}, double fontSize = 0, uint32_t fontColor = 0);

    void setTitle(const std::string& title) override;
    void setFontName(const std::string& name) override;
    void setFontSize(double size) override;
    void setFontColor(uint32_t color) override;
    void select(bool isSelected) override;

private:
    std::shared_ptr<TextField> _label;
};
