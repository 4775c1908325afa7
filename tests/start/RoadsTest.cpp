#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "app/SaveFeedback.h"
#include "start/Main.h"
#include "tests/robot/Robot.h"

// The whole program, played without a window.
struct Program : testing::Test {
    Robot robot;
    Main game;
};

TEST_F(Program, opensWithItsPictureThenTheNoticeThenTheMenu)
{
    EXPECT_TRUE(robot.sees("start"));
    robot.shot("start").wait(1 / 60.0).shot("start-loading");
    robot.waitFor("I Accept").shot("start-disclaimer").tap("I Accept");
    EXPECT_EQ(game.roads().activeScene()->name(), "MainMenuScene");
    robot.wait(0.2).shot("start-menu");
    robot.tap("Play").shot("start-select");
    Root::confirmPopup().setData("Do you want to leave Fernwick?");
    robot.shot("start-confirm");
    SaveFeedback::show(SaveFeedback::AUTO_SAVE);
    robot.shot("start-toast");
}
