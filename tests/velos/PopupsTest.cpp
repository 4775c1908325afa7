#include "stage/Stage.h"
#include "tests/robot/Gallery.h"
#include "velos/ButtonCustom.h"
#include "velos/OverlayPopup.h"
#include "velos/Popup.h"
#include "velos/PopupManager.h"

namespace {

struct Menu : OverlayPopup {
    Menu()
        : OverlayPopup(true)
    {
        const double middle = Stage::WIDTH / 2;
        addChild(std::make_shared<ButtonRed>("Integrated Shield"))->setPosition(middle - 66, 100);
        addChild(std::make_shared<ButtonRed>("???"))->setPosition(middle - 66, 150);
    }
    void show() override
    {
        OverlayPopup::show();
        init();
    }
};

struct Page : Popup {
    explicit Page(bool isFlow = false)
        : isPage(isFlow)
    {
    }
    bool isFlow() const override { return isPage; }
    bool isPage;
};

}

TEST(Popups, aTapBesideThePanelCloses)
{
    Gallery gallery;
    int taps = 0, closed = 0;
    gallery.put(std::make_shared<ButtonGreen>("Below"), 5, 150)->addForever(Event::TRIGGERED, [&](Event&) { ++taps; });
    const auto menu = std::make_shared<Menu>();
    menu->closedSignal().addForever([&] { ++closed; });
    for (int round = 1; round <= 2; ++round) {
        menu->show();
        EXPECT_TRUE(PopupManager::instance().hasPopup());
        gallery.robot.tap(240, 270).shot("overlay-popup");
        EXPECT_EQ(closed, round - 1) << "that was on the panel";
        gallery.robot.tap(20, 160);
        EXPECT_EQ(closed, round);
        EXPECT_FALSE(PopupManager::instance().hasPopup());
    }
    EXPECT_EQ(taps, 0) << "nothing is tapped through the cover";
}

TEST(Popups, aPageLivesToTheEndOfItsFrame)
{
    Gallery gallery;
    std::weak_ptr<Page> page;
    int closed = 0;
    {
        const auto shown = std::make_shared<Page>();
        shown->closedSignal().addForever([&, raw = shown.get()] {
            ++closed;
            raw->hide();
        });
        shown->show();
        shown->show();
        page = shown;
    }
    page.lock()->hide();
    page.lock()->hide();
    EXPECT_EQ(closed, 1);
    EXPECT_FALSE(PopupManager::instance().hasPopup()) << "though it was shown twice";
    gallery.robot.wait(0.1);
    EXPECT_TRUE(page.expired());
}

TEST(Popups, theStackKnowsItsFlows)
{
    Gallery gallery;
    PopupManager& popups = PopupManager::instance();
    const auto lower = std::make_shared<Page>(true), upper = std::make_shared<Page>(true),
               other = std::make_shared<Page>();
    other->show();
    EXPECT_FALSE(popups.hasFlow());
    lower->show();
    upper->show();
    upper->setVisible(false);
    EXPECT_TRUE(popups.hasFlow());
    lower->setVisible(false);
    EXPECT_FALSE(popups.hasFlow());
    other->closedSignal().addForever([] { FAIL(); });
    popups.removeAll();
    EXPECT_FALSE(popups.hasPopup());
    EXPECT_FALSE(other->parent());
}
