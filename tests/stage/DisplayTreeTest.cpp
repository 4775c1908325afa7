#include "stage/Button.h"
#include "stage/ColorMatrixFilter.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "tests/robot/Robot.h"

#include <gmock/gmock.h>

#include <numbers>

using testing::ElementsAre;

class DisplayTree : public testing::Test, public Listener {
public:
    void note(const std::string& what) { heard.push_back(what); }

    Robot robot;
    Stage& stage = Stage::instance();
    std::vector<std::string> heard;
};

TEST_F(DisplayTree, anObjectLiesWhereItsPlaceScaleAndTurnPutIt)
{
    const auto holder = stage.addChild(std::make_shared<Container>());
    holder->setPosition(100, 50);
    holder->setScale(2);
    const auto quad = holder->addChild(std::make_shared<Quad>(20, 10));
    quad->setPosition(5, 5);
    EXPECT_EQ(quad->bounds(stage), (Rectangle{110, 60, 40, 20}));

    quad->setWidth(30);
    EXPECT_DOUBLE_EQ(quad->scaleX(), 1.5);
    quad->setScaleX(-1); // mirrored: x is its right edge
    EXPECT_EQ(quad->bounds(), (Rectangle{-15, 5, 20, 10}));

    quad->setScaleX(1);
    quad->setPivot(10, 5);
    quad->setRotation(std::numbers::pi * 2.5);
    EXPECT_NEAR(quad->rotation(), std::numbers::pi / 2, 1e-12);
    EXPECT_NEAR(quad->width(), 10, 1e-9);
    EXPECT_NEAR(quad->bounds().x, 0, 1e-9);

    const auto other = stage.addChild(std::make_shared<Quad>(1, 1));
    other->setPosition(110, 0);
    EXPECT_NEAR(quad->bounds(*other).x, -10, 1e-9);
    EXPECT_EQ(holder->globalToLocal({100, 50}), Point{});
}

TEST_F(DisplayTree, theFingerFindsTheTopmostThatCanBeTouched)
{
    const auto under = stage.addChild(std::make_shared<Quad>(100, 100));
    const auto group = stage.addChild(std::make_shared<Container>());
    const auto over = group->addChild(std::make_shared<Quad>(100, 100));
    over->setAlpha(0);
    EXPECT_EQ(stage.hitTest({50, 50}), over.get()) << "a clear quad catches touches";
    group->setClipRect(Rectangle{0, 0, 40, 40});
    EXPECT_EQ(stage.hitTest({50, 50}), under.get());
    EXPECT_EQ(stage.hitTest({30, 30}), over.get());
    over->setScale(0);
    EXPECT_EQ(stage.hitTest({30, 30}), under.get()) << "what has shrunk to nothing isn't everywhere";
    over->setScale(1);
    group->setTouchable(false);
    EXPECT_EQ(stage.hitTest({30, 30}), under.get());
    under->setVisible(false);
    EXPECT_EQ(stage.hitTest({30, 30}), &stage);
}

TEST_F(DisplayTree, everythingInsideHearsThatItJoinsAndLeaves)
{
    const auto popup = std::make_shared<Container>();
    const auto label = popup->addChild(std::make_shared<Quad>(1, 1));
    label->addForever(Event::ADDED_TO_STAGE, [&](Event&) { note("label in"); });
    label->addForever(Event::REMOVED_FROM_STAGE, [&](Event&) { note("label out"); });
    popup->addForever(Event::REMOVED_FROM_STAGE, [&](Event&) {
        note("popup out");
        popup->removeFromParent(); // hiding twice is allowed
    });
    stage.addEventListener(
        Event::ADDED, this, [&](Event& event) { note(event.target() == popup.get() ? "popup added" : "?"); });
    stage.addChild(popup);
    stage.addChild(popup); // only lifted to the top
    popup->removeFromParent();
    EXPECT_THAT(heard, ElementsAre("popup added", "label in", "popup out", "label out"));
    EXPECT_EQ(popup->stage(), nullptr);
    stage.removeEventListeners();
}

TEST_F(DisplayTree, whatLeavesLivesToTheEndOfTheFrame)
{
    std::weak_ptr<Button> weak;
    {
        const auto button = stage.addChild(std::make_shared<Button>(Texture(Bitmap(80, 80, ~0u), 2), "Close"));
        weak = button;
        button->addForever(Event::TRIGGERED, [&, self = button.get()](Event&) {
            self->removeFromParent();
            note(self->text());
        });
    }
    robot.press({20, 20}).release();
    EXPECT_THAT(heard, ElementsAre("Close"));
    EXPECT_FALSE(weak.expired());
    robot.wait(0.02);
    EXPECT_TRUE(weak.expired());
}

TEST_F(DisplayTree, aTouchClimbsToThoseWhoBeganToListenMeanwhile)
{
    const auto page = stage.addChild(std::make_shared<Container>());
    const auto quad = page->addChild(std::make_shared<Quad>(50, 50));
    quad->addForever(TouchEvent::TOUCH, [&](Event&) {
        quad->addForever(TouchEvent::TOUCH, [&](Event&) { note("quad, later"); });
        if (!page->hasEventListener(TouchEvent::TOUCH))
            page->addForever(TouchEvent::TOUCH, [&](Event&) { note("page"); });
    });
    robot.press({10, 10});
    EXPECT_THAT(heard, ElementsAre("page"));
}

TEST_F(DisplayTree, aListHearsTheEndOfADragWhoseRowIsGone)
{
    const auto list = stage.addChild(std::make_shared<Container>());
    const auto row = list->addChild(std::make_shared<Quad>(50, 50));
    list->addForever(TouchEvent::TOUCH, [&](Event& event) {
        if (static_cast<TouchEvent&>(event).getTouch(*list, Touch::ENDED))
            note("over");
    });
    robot.press({10, 10});
    row->removeFromParent();
    robot.wait(0.1).moveTo({200, 10}).release();
    EXPECT_THAT(heard, ElementsAre("over"));
}

TEST_F(DisplayTree, aButtonCountsWhenTheFingerIsLiftedOverIt)
{
    const auto button = stage.addChild(std::make_shared<Button>(Texture(Bitmap(80, 80, ~0u), 2)));
    stage.addEventListener(
        Event::TRIGGERED, this, [&](Event& event) { note(event.target() == button.get() ? "tap" : "?"); });
    robot.drag({20, 20}, {100, 20});
    EXPECT_TRUE(heard.empty());
    robot.drag({20, 20}, {25, 20});
    EXPECT_THAT(heard, ElementsAre("tap"));
    robot.press({20, 20}).moveTo({100, 20});
    EXPECT_FALSE(button->isDown());
    robot.moveTo({25, 20}).release();
    EXPECT_THAT(heard, ElementsAre("tap", "tap")) << "it came back";
    button->setEnabled(false);
    robot.tap(20, 20);
    EXPECT_EQ(heard.size(), 2u);
    stage.removeEventListeners();
}

TEST_F(DisplayTree, aButtonDoesNothingWhenSomethingCameUpOverItOrTookItAway)
{
    const auto button = stage.addChild(std::make_shared<Button>(Texture(Bitmap(80, 80, ~0u), 2)));
    button->addForever(Event::TRIGGERED, [&](Event&) { note("tap"); });
    robot.press({20, 20});
    const auto popup = stage.addChild(std::make_shared<Quad>(480, 320));
    robot.wait(0.1).release();
    EXPECT_TRUE(heard.empty());
    popup->removeFromParent();
    robot.press({20, 20});
    button->removeFromParent();
    robot.release();
    stage.addChild(button);
    EXPECT_FALSE(button->isDown());
    EXPECT_TRUE(heard.empty());
}

TEST_F(DisplayTree, onlyWhatIsOnTheStageHearsFrames)
{
    const auto quad = std::make_shared<Quad>(1, 1);
    quad->addForever(Event::ENTER_FRAME, [&](Event& event) { note(*event.data<double>() == 0.5 ? "frame" : "?"); });
    stage.enterFrame(0.5);
    stage.addChild(quad);
    stage.enterFrame(0.5);
    quad->removeFromParent();
    stage.enterFrame(0.5);
    EXPECT_THAT(heard, ElementsAre("frame"));
}

TEST_F(DisplayTree, noFrameReachesForWhatDiedAfterTidyingUp)
{
    std::weak_ptr<Container> page = stage.addChild(std::make_shared<Container>());
    page.lock()->addForever(Event::ENTER_FRAME, [&](Event&) { note("frame"); });
    page.lock()->addForever(Event::REMOVED_FROM_STAGE,
        [&](Event& event) { event.target()->removeEventListeners(Event::ENTER_FRAME, this); });
    page.lock()->removeFromParent();
    robot.wait(0.1);
    EXPECT_TRUE(page.expired());
    EXPECT_TRUE(heard.empty());
}

TEST_F(DisplayTree, theSameListenerIsHeldOnceAndFallsSilentWithItsOwner)
{
    struct Owner : Listener {
        int count = 0;
        void hear() { ++count; }
    };
    Quad quad(1, 1);
    Owner first;
    quad.addEventListener("change", &first, &Owner::hear);
    quad.addEventListener("change", &first, &Owner::hear);
    {
        Owner second;
        quad.addEventListener("change", &second, &Owner::hear);
    }
    quad.dispatchEventWith("change");
    quad.removeEventListener("change", &first, &Owner::hear);
    quad.dispatchEventWith("change");
    EXPECT_EQ(first.count, 1);
    EXPECT_FALSE(quad.hasEventListener("change"));

    const auto held = std::make_shared<int>();
    quad.addEventListener("change", std::make_unique<Owner>().get(), [held] {});
    quad.addEventListener("change", &first, &Owner::hear);
    EXPECT_EQ(held.use_count(), 1) << "nothing remembers a listener without an owner";
}

TEST_F(DisplayTree, theDeadAreForgottenWhenTheNextOneListens)
{
    const auto held = std::make_shared<int>();
    const Listener next;
    Quad quad(1, 1);
    {
        const Listener owner;
        quad.addEventListener("change", &owner, [held] {});
    }
    quad.addEventListener("change", &next, [] {});
    EXPECT_EQ(held.use_count(), 1);
}

TEST_F(DisplayTree, aPictureLooksNewOnlyWhenSomethingInSightChanges)
{
    const auto score = stage.addChild(std::make_shared<TextField>(50, 20, "7"));
    const auto holder = stage.addChild(std::make_shared<Container>());
    const auto quad = holder->addChild(std::make_shared<Quad>(20, 10));
    for (const std::function<void()>& change : std::vector<std::function<void()>>{[&] { score->setText("8"); },
             [&] { quad->setX(1); }, [&] { quad->setColor(0xFF); }, [&] { holder->setAlpha(0.5); },
             [&] { holder->setFilter(std::make_shared<ColorMatrixFilter>()); },
             [&] {
                 holder->setClipRect(Rectangle{0, 0, 5, 5});
             },
             [&] { stage.setScreenSize(480, 320); }}) {
        const uint64_t before = stage.look();
        EXPECT_EQ(stage.look(), before);
        change();
        EXPECT_NE(stage.look(), before);
    }
    const uint64_t before = stage.look();
    quad->setName("unseen");
    stage.addChild(std::make_shared<Quad>(9, 9))->setVisible(false);
    EXPECT_EQ(stage.look(), before);
}

TEST_F(DisplayTree, theStageFitsWholeIntoAnyWindow)
{
    stage.setScreenSize(1920, 1080);
    EXPECT_EQ(stage.viewport(), (Rectangle{150, 0, 1620, 1080}));
    EXPECT_DOUBLE_EQ(stage.contentScale(), 3.375);
    stage.setScreenSize(480, 400);
    EXPECT_EQ(stage.viewport(), (Rectangle{0, 40, 480, 320}));
}
