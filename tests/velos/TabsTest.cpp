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

TEST(Tabs, lieInTheirOrderBelowTheSelectedOne)
{
    Gallery gallery;
    const auto bar = gallery.put(
        std::make_shared<TabBar>(Gallery::picture(Textures::MONTH_TAB), Gallery::picture(Textures::MONTH_TAB_SELECTED)),
        0, 100);
    const auto fromBelow = [&] {
        std::string ids;
        for (int i = 0; i < bar->numChildren(); ++i)
            ids += std::to_string(static_cast<Tab&>(*bar->childAt(i)).id());
        return ids;
    };
    bar->setStackType(TabBar::STACK_LOWER);
    bar->addTabs(4);
    EXPECT_EQ(fromBelow(), "3210");
    for (const auto& [chosen, order] : {std::pair{2, "3102"}, {1, "3201"}, {0, "3210"}, {3, "2103"}}) {
        bar->selectTab(chosen);
        EXPECT_EQ(fromBelow(), order);
    }
    bar->setStackType(TabBar::STACK_HIGHER);
    EXPECT_EQ(fromBelow(), "0123");
}

TEST(Tabs, areMadeAndChangedAsTheScreenLikes)
{
    Gallery gallery;
    const Texture plain = Gallery::picture(Textures::MONTH_TAB),
                  selected = Gallery::picture(Textures::MONTH_TAB_SELECTED),
                  first = Gallery::picture(Textures::MONTH_TAB_FIRST),
                  last = Gallery::picture(Textures::MONTH_TAB_LAST);
    const auto bar = gallery.put(std::make_shared<TabBar>(plain, selected), 0, 100);
    bar->setTabFactory([&](const std::string& title) { return std::make_shared<Tab>(plain, selected, title + "!"); });
    bar->setModifyFactory([](Tab& tab) { tab.setWidth(40 + 10 * tab.id()); });
    bar->addTabs({"1D", "1W", "1M"});
    EXPECT_EQ(bar->getTabAt(2).text(), "1M!");
    EXPECT_NEAR(bar->getTabAt(2).x(), 40 + 50, 1e-9);

    bar->setDefaultSkin(first);
    bar->setSelectedSkin(last);
    EXPECT_EQ(bar->getTabAt(0).upState(), last);
    EXPECT_EQ(bar->getTabAt(1).upState(), first);
}
