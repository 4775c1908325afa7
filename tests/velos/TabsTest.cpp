#include "life/story/Textures.h"
#include "stage/Fonts.h"
#include "tests/robot/Gallery.h"
#include "velos/MonthTab.h"
#include "velos/MonthTabBar.h"
#include "velos/TabBar.h"
#include "velos/VeloEvent.h"

TEST(Tabs, looks)
{
    Gallery gallery;
    gallery.newPage("Tabs");
    const auto sections = gallery.put(std::make_shared<TabBar>(Gallery::picture(Textures::BTN_BLUE_SMALL),
                                          Gallery::picture(Textures::BTN_RED_SMALL), Fonts::POETSEN, 16, 0xFFFFFF),
        5, 30);
    sections->setTabSpacing(5);
    sections->addTabs({"Accounts", "History", "Lifestyle", "Net Worth"});
    sections->getTabAt(3).setEnabled(false);
    sections->selectTab(1);

    const auto months = gallery.put(std::make_shared<MonthTabBar>(), 37, 100);
    months->setTabSpacing(3);
    months->addTabs(6);
    months->setFontSize(14);
    const std::vector<std::string> names{"JAN '14", "FEB '14", "MAR '14", "APR '14", "MAY '14", "SEP '14"};
    for (int i = 0; i < 6; ++i)
        months->getTabAt(i).setTitle(names[std::size_t(i)]);
    months->getTabAt(5).setEnabled(false);
    months->selectTab(2);

    const auto spans = gallery.put(std::make_shared<MonthTabBar>(), 5, 160);
    spans->setTabSpacing(3);
    spans->addTabs({"1D", "1W", "1M", "3M", "6M", "1Y", "5Y"});
    spans->setFontSize(17);
    spans->selectTab(6);
    gallery.show("tabs");
}

TEST(Tabs, oneIsAlwaysSelected)
{
    Gallery gallery;
    const auto bar = gallery.put(std::make_shared<MonthTabBar>(), 0, 100);
    std::vector<int> chosen;
    bar->addForever(VeloEvent::CHANGE, [&](Event& event) { chosen.push_back(*event.data<int>()); });
    bar->setTabSpacing(3);
    bar->addTabs(7);
    EXPECT_EQ(chosen, std::vector{0}) << "while it was alone";

    const double width = bar->getTabAt(0).width();
    for (int i = 0; i < 7; ++i)
        EXPECT_EQ(bar->getTabAt(i).x(), i * (width + 3));
    EXPECT_EQ(bar->getTabAt(0).upState().name(), Textures::MONTH_TAB_FIRST_SELECTED);
    EXPECT_EQ(bar->getTabAt(1).upState().name(), Textures::MONTH_TAB);
    EXPECT_EQ(bar->getTabAt(6).upState().name(), Textures::MONTH_TAB_LAST);

    bar->getTabAt(3).setEnabled(false);
    for (int tab : {2, 3, 2})
        gallery.robot.tap(tab * (width + 3) + 10, 112);
    EXPECT_EQ(chosen, (std::vector{0, 2, 2}));
    EXPECT_FALSE(bar->getTabAt(0).isSelected());
    EXPECT_EQ(bar->childIndex(bar->getTabAt(2)), 6) << "above the others";
    bar->selectTab(5);
    EXPECT_EQ(bar->childIndex(bar->getTabAt(2)), 2);
}
