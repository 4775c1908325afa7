#include "flows/shares/InvestmentProfileFlow.h"

#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct InvestmentProfileFlowTest : Screen {
    InvestmentProfileFlowTest()
    {
        std::make_shared<InvestmentProfileFlow>()->show();
        robot.wait(0.1);
    }
    void choose(int option) { robot.tap(240, 144 + 45 * option); }
};

TEST_F(InvestmentProfileFlowTest, asksUntilItKnowsThePlayer)
{
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("Please select an answer."));
    robot.tap("btn_ok");
    for (int question = 0; question < InvestmentProfile{}.questions(); ++question) {
        choose(2);
        choose(0);
        gallery.show("profile-" + std::to_string(question + 1));
        robot.tap("btn_ok");
    }
    EXPECT_TRUE(robot.sees("Aggressive"));
    gallery.show("profile-aggressive");
    robot.tap("btn_back");
    EXPECT_TRUE(robot.sees("icon_tick"));
    robot.tap("btn_ok").tap("btn_ok");
    EXPECT_FALSE(PopupManager::instance().hasPopup());
}

TEST_F(InvestmentProfileFlowTest, anAnswerCanBeChanged)
{
    choose(0);
    robot.tap("btn_ok").tap("btn_back");
    choose(1);
    robot.tap("btn_ok");
    for (int question = 1; question < InvestmentProfile{}.questions(); ++question) {
        choose(2);
        robot.tap("btn_ok");
    }
    EXPECT_TRUE(robot.sees("Conservative"));
    gallery.show("profile-conservative");
}
