#include "flows/family/MarriageFlow.h"

#include "life/money/Account.h"
#include "life/person/Attributes.h"
#include "tests/robot/Friends.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

#include <gmock/gmock.h>

struct MarriageFlowTest : Screen {
    MarriageFlowTest()
    {
        life.gameTimeline().startGame();
        life.player().setGender(Player::GENDER_MALE);
        life.account().initSavings(100000);
        life.attributes().setAttribute(Attributes::SOCIAL, 20);
        gallery.newStreet(false);
    }
    ~MarriageFlowTest() override { Outside::instance().playScene = playScene; }

    void open(bool isMoneyTools = false)
    {
        std::make_shared<MarriageFlow>(isMoneyTools)->show();
        robot.wait(0.1);
    }
    void readOn(const std::vector<std::string>& pages)
    {
        for (const std::string& page : pages) {
            gallery.show("marriage-" + page);
            robot.tap("btn_ok");
        }
    }
    bool isOpen() const { return PopupManager::instance().hasPopup(); }

    const std::function<void(const Outside::Scene&)> playScene = Outside::instance().playScene;
};

TEST_F(MarriageFlowTest, aQuietWedding)
{
    open();
    readOn({"intro", "did-you-know", "proposal", "party", "honeymoon", "summary"});
    EXPECT_EQ(life.account().cashSavings(), 100100 - 61360);
    EXPECT_TRUE(life.player().isMarried());
    readOn({"married", "red-packets", "unlocked"});
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(life.account().cashSavings(), 100100 - 61360 + 33280);
}

TEST_F(MarriageFlowTest, theDearestWeddingOfALateLife)
{
    goTo({2065, 0, 1});
    life.account().initSavings(9999999);
    open();
    robot.tap("btn_ok").tap("btn_ok");
    for (const char* page : {"proposal", "party", "honeymoon"}) {
        robot.tap(410, 84);
        readOn({page + std::string{"-dearest"}});
    }
    gallery.show("marriage-summary-dearest");
}

TEST_F(MarriageFlowTest, whoeverHearsOfItHelpsOnce)
{
    life.attributes().setAttribute(Attributes::CAREER, 71);
    Friends friends;
    std::string seen;
    Outside::instance().playScene = [&](const Outside::Scene& scene) {
        seen += (scene.hasGuests ? "guests" : scene.eventId) + " ";
        scene.whenBlack();
        scene.whenBlack();
    };
    open();
    for (int page = 0; page < 6; ++page)
        robot.tap("btn_ok");
    gallery.show("marriage-share");
    robot.tap("btn_yes").tap("btn_ok");
    EXPECT_THAT(friends.post, testing::HasSubstr("Save the date for our Hotel Banquet."));
    EXPECT_EQ(seen, "marriageCousin marriageBoss marriageFriends guests ");
    EXPECT_EQ(life.account().cashSavings(), 100100 - 3120 - 46800 - 3744);
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("$34,372"));
}

TEST_F(MarriageFlowTest, aWomanBuysNoRingAndNobodySpendsWhatIsNotThere)
{
    life.player().setGender(Player::GENDER_FEMALE);
    life.account().initSavings(58139);
    bool hasGuests = false;
    Outside::instance().playScene = [&](const Outside::Scene& scene) {
        hasGuests = scene.hasGuests;
        scene.whenBlack();
    };
    open();
    robot.tap("btn_ok").tap("btn_ok");
    EXPECT_TRUE(robot.sees("THE WEDDING"));
    robot.tap("btn_back").tap("btn_ok").tap("btn_ok").tap("btn_ok");
    gallery.show("marriage-summary-two");
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("Not enough money!"));
    robot.tap("btn_ok");
    life.account().initSavings(58140);
    robot.tap("btn_ok");
    EXPECT_TRUE(life.player().isMarried());
    EXPECT_TRUE(hasGuests) << "although nobody can be told";
}

TEST_F(MarriageFlowTest, asACalculatorItChangesNoLife)
{
    life.account().initSavings(0);
    open(true);
    gallery.show("marriage-calculator");
    while (isOpen())
        robot.tap("btn_ok");
    EXPECT_FALSE(life.player().isMarried());
    EXPECT_EQ(life.account().cashSavings(), 100);
}
