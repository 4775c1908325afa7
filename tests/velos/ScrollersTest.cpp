#include "stage/Fonts.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "tests/robot/Gallery.h"
#include "velos/ButtonCustom.h"
#include "velos/ButtonIconTitle.h"
#include "velos/CenterScrollHandler.h"
#include "velos/ListRow.h"
#include "velos/Row.h"
#include "velos/ScaledSprites.h"
#include "velos/ScrollBar.h"
#include "velos/ScrollHandler.h"
#include "velos/VeloEvent.h"

namespace {

// A window on something longer, and all that its scroller tells.
struct Window {
    Window(Gallery& gallery, double x, double y, double width, double height)
        : clip(gallery.put(std::make_shared<Container>(), x, y))
        , contents(std::make_shared<Container>())
    {
        clip->setClipRect(Rectangle{0, 0, width, height});
        clip->addChild(std::make_shared<Quad>(width, height))->setAlpha(0);
        clip->addChild(contents);
        for (const char* type : {VeloEvent::CLEAR_TWEEN, VeloEvent::START_DRAG, VeloEvent::SCROLL, VeloEvent::STOP_DRAG,
                 VeloEvent::NEW_CHILD_AT_CENTER})
            contents->addForever(type, [this](Event& event) { told.push_back(event.type()); });
    }

    // The same thing several times in a row counts once.
    std::vector<std::string> story() const
    {
        std::vector<std::string> result = told;
        result.erase(std::unique(result.begin(), result.end()), result.end());
        return result;
    }

    std::shared_ptr<Container> clip, contents;
    std::vector<std::string> told;
};

// Moves the finger by so much in each frame, then lifts it.
void swing(Robot& robot, Point from, std::initializer_list<Point> steps)
{
    robot.press(from).wait(1 / 60.0);
    for (const Point& step : steps) {
        from = {from.x + step.x, from.y + step.y};
        robot.moveTo(from).wait(1 / 60.0);
    }
    robot.release();
}

using Told = std::vector<std::string>;

}

TEST(Scrollers, looks)
{
    Gallery gallery;
    gallery.newPage("Lists to scroll");
    Window list(gallery, 10, 25, 200, 120), deck(gallery, 0, 160, 480, 70), carousel(gallery, 240, 25, 220, 120);
    for (int i = 0; i < 12; ++i) {
        const auto row = list.contents->addChild(
            std::make_shared<Row>(200, 30, 10, i % 2 ? 0xFFF9E6 : 0xE3DDCA, Fonts::POETSEN, 16, 0x6B513B));
        row->init(
            {RowStringData{"Expense " + std::to_string(i + 1), 110, "left"}, RowStringData{"-$1,250", 70, "right"}});
        row->setY(i * 30);
        const auto card = deck.contents->addChild(ScaledSprites::getSprite(ScaledSprites::LIFECARD_BG));
        card->setScale(0.3);
        card->setX(i * 60);
    }
    for (const char* name : {"btn_candy", "btn_wallet", "btn_lifecards", "btn_apply"}) {
        const auto picture = carousel.contents->addChild(std::make_shared<Image>(Gallery::picture(name)));
        picture->setPivot(picture->width() / 2, picture->height() / 2);
        picture->setPosition((carousel.contents->numChildren() - 1) * 90, 0);
    }
    ScrollHandler vertical, horizontal;
    vertical.init(ScrollHandler::VERTICAL, 120, 0, *list.clip, *list.contents);
    vertical.showScrollBar();
    vertical.scrollBar()->setX(194);
    horizontal.setEndModifier(-40);
    horizontal.init(ScrollHandler::HORIZONTAL, 480, 20, *deck.clip, *deck.contents, ScrollHandler::START);
    deck.contents->setX(20);
    CenterScrollHandler wheel;
    carousel.contents->setPosition(110, 60);
    wheel.init(CenterScrollHandler::HORIZONTAL, 110, *carousel.clip, *carousel.contents, 0.4, 1);
    gallery.robot.wait(0.5);
    gallery.show("scrollers-1");
    gallery.robot.drag({100, 130}, {100, 60}, 0.15).shot("scrollers-2");
    gallery.robot.drag({350, 80}, {270, 80}).drag({300, 190}, {420, 190}, 0.3).shot("scrollers-3");
    gallery.robot.wait(2).shot("scrollers-4");
}

// Contents of this length behind a window 200 points wide, from 0 on.
struct ScrollTest : testing::Test {
    void fill(double length, const std::string& align = ScrollHandler::NONE)
    {
        window.contents->removeChildren();
        window.contents->addChild(std::make_shared<Quad>(length, 50));
        scroller.init(ScrollHandler::HORIZONTAL, 200, 0, *window.clip, *window.contents, align);
    }
    double x() const { return window.contents->x(); }

    Gallery gallery;
    Window window{gallery, 100, 100, 200, 50};
    ScrollHandler scroller;
};

TEST_F(ScrollTest, followsTheFingerAndFliesOn)
{
    fill(400);
    Robot& robot = gallery.robot;
    robot.press({250, 120}).wait(0.5);
    for (int i = 1; i <= 7; ++i)
        robot.moveTo({250.0 - 5 * i, 120}).wait(1 / 60.0);
    EXPECT_EQ(x(), -35) << "point for point, without a jump";
    EXPECT_EQ(scroller.dragDistance(), 35);
    robot.release().wait(0.6);
    EXPECT_LT(x(), -110);
    EXPECT_NE(x(), -115) << "35 + 25 + 15 + 5 points at 120 a second take 0.67 seconds";
    robot.wait(0.1);
    EXPECT_EQ(x(), -115);
    EXPECT_FALSE(scroller.isDragging());
    EXPECT_EQ(window.story(), (Told{"clear_tween", "start_drag", "scroll", "clear_tween", "stop_drag", "clear_tween"}));
}

TEST_F(ScrollTest, whatIsThrownGoesOnAsFastAsTheFinger)
{
    fill(9000);
    for (const double step : {5.0, 10.0, 15.0}) {
        window.contents->setX(-4000);
        gallery.robot.press({290, 120}).wait(1 / 60.0);
        for (int i = 1; i <= 11; ++i)
            gallery.robot.moveTo({290 - step * i, 120}).wait(1 / 60.0);
        gallery.robot.release();
        double last = x(), way = step * 1.15;
        for (int i = 0; i < 60 && scroller.isDragging(); ++i) {
            gallery.robot.wait(1 / 60.0);
            EXPECT_LE(last - x(), way + 1e-9) << "it only gets slower";
            if (i == 0) {
                EXPECT_NEAR(last - x(), step, step * 0.15);
            }
            way = last - x();
            last = x();
        }
    }
}

TEST_F(ScrollTest, aFingerStopsAFling)
{
    fill(2000);
    swing(gallery.robot, {290, 120}, {{-30, 0}, {-30, 0}, {-30, 0}});
    gallery.robot.wait(0.3).press({200, 120});
    const double held = x();
    EXPECT_LT(held, -90);
    gallery.robot.wait(0.3);
    EXPECT_EQ(x(), held);
    gallery.robot.release();
}

TEST_F(ScrollTest, springsBackFromItsEnds)
{
    fill(300);
    double furthest = 0;
    swing(gallery.robot, {290, 120}, {{-30, 0}, {-30, 0}, {-20, 0}});
    for (int i = 0; i < 120; ++i) {
        gallery.robot.wait(1 / 60.0);
        furthest = std::min(furthest, x());
    }
    EXPECT_LT(furthest, -100 - 0.03 * 480);
    EXPECT_GT(furthest, -100 - 0.18 * 480 - 20) << "a frame's way past the limit";
    EXPECT_EQ(x(), -100);

    swing(gallery.robot, {110, 120}, {{90, 0}, {90, 0}});
    EXPECT_EQ(x(), 80);
    gallery.robot.wait(0.6);
    EXPECT_EQ(x(), 0);
}

TEST_F(ScrollTest, shortContentsRestWhereTheyBelong)
{
    fill(150);
    swing(gallery.robot, {110, 120}, {{50, 0}});
    EXPECT_EQ(x(), 0) << "can't be dragged";
    EXPECT_TRUE(window.told.empty());
    window.contents->setX(30);
    scroller.scroll();
    gallery.robot.wait(0.25);
    EXPECT_EQ(x(), 0);

    fill(150, ScrollHandler::END);
    swing(gallery.robot, {110, 120}, {{10, 0}});
    gallery.robot.wait(0.6);
    EXPECT_EQ(x(), 50);

    fill(150, ScrollHandler::START);
    swing(gallery.robot, {110, 120}, {{10, 0}});
    gallery.robot.wait(0.6);
    EXPECT_EQ(x(), 0);
}

TEST_F(ScrollTest, newContentsDontInheritAFlingOrADrag)
{
    fill(2000);
    swing(gallery.robot, {290, 120}, {{-30, 0}, {-30, 0}, {-30, 0}});
    window.contents->setX(0);
    fill(1000);
    gallery.robot.wait(0.5);
    EXPECT_EQ(x(), 0);

    gallery.robot.press({200, 120});
    window.contents->removeChildren(); // the row that made it long has closed
    gallery.robot.release().wait(0.1);
    EXPECT_FALSE(scroller.isDragging()) << "whose rows would hear no tap";
}

TEST_F(ScrollTest, stopsWhereItIsWhenTold)
{
    fill(300);
    swing(gallery.robot, {110, 120}, {{90, 0}});
    window.told.clear();
    scroller.stop();
    EXPECT_EQ(window.told, (Told{"stop_drag", "clear_tween"}));
    gallery.robot.wait(0.6);
    EXPECT_EQ(x(), 90);
}

TEST_F(ScrollTest, barFadesUnlessItShallStay)
{
    fill(400);
    scroller.showScrollBar();
    ScrollBar& bar = *scroller.scrollBar();
    EXPECT_EQ(bar.width(), 200);
    EXPECT_EQ(bar.childAt(1)->width(), 100);
    gallery.robot.wait(0.5);
    EXPECT_EQ(bar.alpha(), 0);
    swing(gallery.robot, {290, 120}, {{-100, 0}});
    EXPECT_EQ(bar.childAt(1)->x(), 50);
    gallery.robot.wait(0.12);
    EXPECT_EQ(bar.alpha(), 1);
    bar.setShowPermanently(true);
    gallery.robot.wait(3);
    EXPECT_EQ(bar.alpha(), 1);

    fill(100);
    swing(gallery.robot, {290, 120}, {{-100, 0}});
    scroller.showScrollBar();
    EXPECT_FALSE(bar.visible());
}

TEST_F(ScrollTest, scrollingPressesNoButton)
{
    fill(600);
    int taps = 0;
    const auto count = [&](Event&) { ++taps; };
    window.contents->addChild(std::make_shared<ButtonRed>("Sell"))->addForever(Event::TRIGGERED, count);
    const auto push = window.contents->addChild(std::make_shared<ButtonIconTitle>(90, 30, Texture{}, "Buy"));
    push->setX(150);
    push->setUseAsToggle(false);
    push->addForever(Event::TRIGGERED, count);
    gallery.robot.tap("Sell").drag({120, 120}, {80, 120}).wait(2);
    EXPECT_EQ(taps, 1);
    window.contents->setX(0);
    gallery.robot.tap("Buy").drag({270, 120}, {240, 120}).wait(2);
    EXPECT_EQ(taps, 2);

    window.contents->setX(-180);
    swing(gallery.robot, {120, 120}, {{20, 0}, {20, 0}, {20, 0}});
    gallery.robot.wait(0.1).tap("Sell");
    EXPECT_EQ(taps, 2) << "this finger only stops the list";
    gallery.robot.tap("Sell");
    EXPECT_EQ(taps, 3);

    const auto row = window.contents->addChild(std::make_shared<ListRow>(true));
    row->addChild(std::make_shared<Quad>(600, 50));
    row->init();
    window.contents->setX(-180);
    swing(gallery.robot, {120, 120}, {{20, 0}, {20, 0}, {20, 0}});
    gallery.robot.wait(0.1).tap(200, 120);
    EXPECT_EQ(row->state(), ListRow::STATE_NORMAL);
    gallery.robot.tap(200, 120);
    EXPECT_EQ(row->state(), ListRow::STATE_EXPANDED);
}

TEST(Scrollers, aListFadesOnlyWhereItGoesOn)
{
    Gallery gallery;
    Window window(gallery, 100, 100, 200, 100);
    const auto list = window.contents->addChild(std::make_shared<Quad>(200, 300, 0));
    ScrollHandler scroller;
    scroller.init(ScrollHandler::VERTICAL, 100, 0, *window.clip, *window.contents);
    const auto isSoftAt = [](int y) { return Stage::instance().snapshot().at(2 * 200, 2 * y) != 0xFF000000; };
    for (const auto& [y, above, below] : {std::tuple{0, false, true}, {-100, true, true}, {-200, true, false}}) {
        window.contents->setY(y);
        EXPECT_EQ(isSoftAt(101), above) << y;
        EXPECT_EQ(isSoftAt(198), below) << y;
        EXPECT_FALSE(isSoftAt(150));
    }
    EXPECT_EQ(window.clip->hitTest({100, 1}), list.get()) << "a finger reaches the row below";
}

struct CarouselTest : testing::Test {
    CarouselTest()
    {
        for (int i = 0; i < 4; ++i) {
            const auto child = window.contents->addChild(std::make_shared<Quad>(60, 60));
            child->setPivot(30, 30);
            child->setX(i * 90);
        }
        window.contents->setX(100);
        wheel.init(CenterScrollHandler::HORIZONTAL, 100, *window.clip, *window.contents, 0.4, 1);
    }
    double x() const { return window.contents->x(); }

    Gallery gallery;
    Window window{gallery, 100, 100, 200, 60};
    CenterScrollHandler wheel;
};

TEST_F(CarouselTest, bringsTheNearestToTheMiddle)
{
    for (const auto& [child, scale] : {std::pair{0, 1.0}, {1, 0.7}, {2, 0.4}, {3, 0.4}})
        EXPECT_NEAR(window.contents->childAt(child)->scaleX(), scale, 1e-9);

    gallery.robot.press({250, 130}).wait(0.5).moveTo({180, 130}).wait(0.5).release().wait(0.5);
    EXPECT_EQ(x(), 10);
    EXPECT_EQ(window.contents->childAt(1)->scaleX(), 1);
    EXPECT_EQ(window.story(),
        (Told{
            "clear_tween", "start_drag", "new_child_at_center", "scroll", "clear_tween", "stop_drag", "clear_tween"}));

    gallery.robot.press({250, 130}).wait(0.5).moveTo({205, 130}).wait(0.5).release().wait(0.5);
    EXPECT_EQ(x(), 10) << "half-way the earlier one wins";
}

TEST_F(CarouselTest, hasTwoEnds)
{
    gallery.robot.press({110, 130}).moveTo({200, 130});
    EXPECT_EQ(x(), 100);
    gallery.robot.moveTo({150, 130});
    EXPECT_EQ(x(), 100) << "the finger must come back first";
    gallery.robot.moveTo({100, 130});
    EXPECT_EQ(x(), 90);
    gallery.robot.release();
    swing(gallery.robot, {290, 130}, {{-150, 0}, {-150, 0}});
    gallery.robot.wait(0.5);
    EXPECT_EQ(x(), 100 - 270);
}
