#include "flows/reviews/ChallengeProgressFlow.h"

#include "life/clock/ChallengeData.h"
#include "life/money/Account.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct ChallengeProgressFlowTest : Screen {
    ChallengeProgressFlowTest()
    {
        life.setMode(GameManager::MODE_CHALLENGE);
        life.gameTimeline().startGame();
        gallery.newStreet();
    }
    void look(const std::string& page)
    {
        std::make_shared<ChallengeProgressFlow>()->show();
        robot.wait(0.1);
        gallery.show(page);
    }
};

TEST_F(ChallengeProgressFlowTest, showsWhatIsReached)
{
    life.account().initSavings(24900);
    life.challenges().travelled(today());
    look("challenge-begun");
    EXPECT_FALSE(robot.sees("COMPLETED"));
    robot.tap("btn_ok");
    EXPECT_FALSE(PopupManager::instance().hasPopup());

    life.player().setGender(Player::GENDER_FEMALE);
    life.account().initSavings(9999999);
    const int firstYear = today().year();
    for (int year = 0; year < 8; year += 2)
        life.challenges().travelled({firstYear + year, 8, 1});
    goTo({firstYear + 7, 8, 1});
    look("challenge-won");
    EXPECT_TRUE(robot.sees("COMPLETED"));
}
