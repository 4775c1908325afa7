#include "velos/MonthTab.h"

#include "stage/Fonts.h"
#include "stage/TextField.h"

namespace {

constexpr double EDGE = 1;

}

MonthTab::MonthTab(const Texture& defaultSkin, const Texture& selectedSkin, const std::string& title,
    const std::string& fontName, double fontSize, uint32_t fontColor)
    : Tab(defaultSkin, selectedSkin)
    , _label(addChild(
          std::make_shared<TextField>(defaultSkin.width() - 2 * EDGE, 14, title, Fonts::POETSEN, 12, 0xFFFFFF)))
{
    _label->setX(EDGE);
    _label->setTouchable(false);
    _label->setAutoScale(true);
    MonthTab::select(false);
}

void MonthTab::setTitle(const std::string& title)
{
    _label->setText(title);
}

void MonthTab::setFontName(const std::string& name)
{
    _label->setFontName(name);
}

void MonthTab::setFontSize(double size)
{
    _label->setFontSize(size);
    _label->setHeight(size + 2);
}

void MonthTab::setFontColor(uint32_t color)
{
    _label->setColor(color);
}

void MonthTab::select(bool isSelected)
{
    _label->setY(isSelected ? 10 : 4);
    Tab::select(isSelected);
}
