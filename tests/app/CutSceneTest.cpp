#include "app/CutScene.h"

#include "base/Tween.h"
#include "tests/robot/Robot.h"
#include "velos/PopupManager.h"

namespace {

// Opens the steps to the test and notes which have ended.
struct Story : CutScene {
    using CutScene::addTouch;
    using CutScene::end;
    using CutScene::fadeIn;
    using CutScene::fadeOut;
    using CutScene::follow;
    using CutScene::pause;
    using CutScene::start;

    std::string told;
    Next tells(char letter)
    {
        return [this, letter] { told += letter; };
    }
};

struct CutScenes : testing::Test {
    Robot robot;
    std::shared_ptr<Story> story = std::make_shared<Story>();

    CutScenes() { story->show(); }
};

}

TEST_F(CutScenes, stepsTakeTheirTimeAndANewOneEndsTheOld)
{
    story->start(story->tells('a'), false);
    EXPECT_EQ(story->told, "a") << "within the call";
    story->start(story->tells('b'));
    robot.wait(1.9);
    EXPECT_EQ(story->told, "a");
    robot.wait(0.2);
    EXPECT_EQ(story->told, "ab");

    story->fadeOut(story->tells('x'));
    robot.wait(1);
    story->pause(1, story->tells('c'));
    robot.wait(3);
    EXPECT_EQ(story->told, "abc");

    story->end([&] { story->hide(); });
    robot.wait(2.1);
    EXPECT_FALSE(PopupManager::instance().hasPopup());
}

TEST_F(CutScenes, standStillWhileAMomentIsShared)
{
    story->pauseScene();
    story->start(story->tells('a'));
    robot.wait(1);
    story->pauseScene();
    robot.wait(5);
    EXPECT_EQ(story->told, "");
    story->resumeScene();
    robot.wait(0.9);
    EXPECT_EQ(story->told, "");
    robot.wait(0.2);
    EXPECT_EQ(story->told, "a");
}

TEST_F(CutScenes, goOnOnceAtATap)
{
    robot.tap(200, 100);
    story->addTouch(story->tells('a'));
    EXPECT_TRUE(robot.sees("Continue"));
    robot.tap(200, 100).tap(200, 100);
    EXPECT_EQ(story->told, "a");
    EXPECT_FALSE(robot.sees("Continue"));
    story->addTouch(story->tells('b'), false);
    EXPECT_FALSE(robot.sees("Continue"));
}

TEST_F(CutScenes, aTapNeverWaits)
{
    story->start(story->tells('a'));
    robot.wait(0.5).tap(200, 100).tap(200, 100).wait(0.2);
    EXPECT_EQ(story->told, "a");
    story->pause(5, story->tells('b'));
    robot.tap(200, 100);
    EXPECT_EQ(story->told, "a") << "things still ease in";
    robot.wait(0.2);
    EXPECT_EQ(story->told, "ab");

    story->pause(1, [this] { story->addTouch(story->tells('c')); });
    robot.press({200, 100}).wait(1.5).release();
    EXPECT_EQ(story->told, "ab") << "a finger that came too early";
}

TEST_F(CutScenes, aTapHurriesWhateverFollowsAWalk)
{
    const auto walk = std::make_shared<Tween>(5);
    walk->onComplete = [this] { story->pause(5, story->tells('a')); };
    AnimationClock::instance().add(walk);
    story->follow(walk);
    robot.tap(200, 100).tap(200, 100).wait(0.2);
    EXPECT_EQ(story->told, "a");
}
