#include "velos/MonthTabBar.h"

#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "velos/MonthTab.h"

namespace {

Texture picture(const char* name)
{
    return AssetManager::instance().getTexture(name);
}

}

MonthTabBar::MonthTabBar()
    : TabBar(picture(Textures::MONTH_TAB), picture(Textures::MONTH_TAB_SELECTED), Fonts::POETSEN)
{
    setTabClass<MonthTab>();
}

std::shared_ptr<Tab> MonthTabBar::defaultTabFactory(const std::string& title)
{
    if (numTabs() == 0)
        return makeTab<MonthTab>(
            picture(Textures::MONTH_TAB_FIRST), picture(Textures::MONTH_TAB_FIRST_SELECTED), title);
    if (numTabs() == length() - 1)
        return makeTab<MonthTab>(picture(Textures::MONTH_TAB_LAST), picture(Textures::MONTH_TAB_LAST_SELECTED), title);
    return TabBar::defaultTabFactory(title);
}
