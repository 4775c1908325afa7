#include "game/GameScene.h"

#include "game/PauseMenu.h"
#include "life/person/Player.h"
#include "stage/Stage.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

// A life on the screen, from its first day.
struct GameSceneTest : Screen {
    GameSceneTest()
    {
        gallery.load({"atlas/bg", "atlas/npc-age-20", "atlas/npc-chinese", "atlas/avatar-walk/boy_walk_20_chinese"});
        Outside::instance().isAnythingOpen = [] { return PopupManager::instance().hasPopup(); };
        life.player().setName("Kai");
        gallery.newPage();
        scene = Stage::instance().addChild(std::make_shared<GameScene>());
        scene->init();
    }
    ~GameSceneTest() override { scene->deinit(); }

    std::shared_ptr<GameScene> scene;
};

TEST_F(GameSceneTest, somebodyComesByHasTheirSayAndLeaves)
{
    robot.wait(0.5);
    gallery.show("game-first-day");
    while (today() == life.GAME_START_DATE_OBJECT()) // the player talks to themselves, then time runs
        robot.tap(240, 200).wait(0.2);
    robot.wait(3);
    gallery.show("game-visit");
    EXPECT_TRUE(life.isPaused()) << "Papa is talking";
    const Date day = today();
    robot.wait(3);
    EXPECT_EQ(today(), day);
    for (int taps = 0; today() == day && taps < 50; ++taps)
        robot.sees("btn_ok") ? robot.tap("btn_ok") : robot.tap(240, 200).wait(0.2);
    EXPECT_NE(today(), day);
}

TEST_F(GameSceneTest, canBePausedAnywhereButSavedOnlyBetweenVisits)
{
    robot.wait(0.5).tap("btn_pause");
    EXPECT_FALSE(robot.sees("Save Game"));
    robot.tap("Resume");
    while (life.isPaused())
        robot.tap(240, 200).wait(0.2);
    robot.tap("btn_pause");
    gallery.show("game-pause");
    EXPECT_TRUE(robot.sees("Save Game"));
}
