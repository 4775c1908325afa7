#include "events/SocialHandler.h"
#include "events/pages/PageRegistry.h"
#include "flows/Flows.h"
#include "flows/family/KidFlow.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Attributes.h"
#include "life/person/KidDecisions.h"
#include "life/person/Kids.h"
#include "tests/robot/Friends.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

#include <gmock/gmock.h>

struct KidFlowsTest : Screen {
    KidFlowsTest()
    {
        registerFlows();
        life.gameTimeline().startGame();
        life.gameTimeline().setCurrentDate({2014, 10, 1}); // parents pay what is missing in the first month
        life.account().initSavings(400000);
        life.player().setIsSpouseWorking(false);
        gallery.newStreet();
    }
    ~KidFlowsTest() override { SocialHandler::forgetShare(); }

    void open(const char* name, int data = 0)
    {
        PageRegistry::make(name, data)->show();
        robot.wait(0.1);
    }
    bool isOpen() const { return PopupManager::instance().hasPopup(); }
};

TEST_F(KidFlowsTest, aChildIsWishedForAndBorn)
{
    open("KidFlow", KidFlow::ATTEMPT);
    EXPECT_FALSE(life.kids().isReadyToConceive());
    gallery.show("kid-attempt");
    robot.tap("btn_ok");
    open("KidFlow", KidFlow::TEST);
    gallery.show("kid-test");
    robot.tap("btn_ok");
    open("KidFlow", KidFlow::LABOUR);
    robot.tap("btn_ok");
    open("KidFlow", KidFlow::DELIVERY);
    gallery.show("kid-born");
    EXPECT_EQ(life.kids().getNumKids(), 1);
    robot.tap("btn_ok");
    EXPECT_FALSE(isOpen());
}

TEST_F(KidFlowsTest, nobodyIsAskedToTellFriendsWhereThereIsNoNetworkOfThem)
{
    life.kids().giveBirth();
    open("KidFlow", KidFlow::SHARE_BIRTH);
    EXPECT_FALSE(isOpen());
}

TEST_F(KidFlowsTest, friendsWhoAreToldComeOnce)
{
    const Friends friends;
    life.kids().giveBirth();
    life.kids().getKidAt(0).setName("Wilhelmina");
    const int social = life.attributes().getAttribute(Attributes::SOCIAL);
    open("KidFlow", KidFlow::SHARE_BIRTH);
    gallery.show("kid-share");
    robot.tap("btn_yes").tap("btn_ok");
    EXPECT_THAT(friends.post, testing::HasSubstr("Wilhelmina was born in Fernwick on "));
    EXPECT_EQ(life.attributes().getAttribute(Attributes::SOCIAL), social + 3);
    EXPECT_FALSE(isOpen());

    open("KidNecessitiesFlow");
    EXPECT_TRUE(SocialHandler::isLastShared(SocialHandler::EVENT_CHILD));
    robot.tap("btn_ok");
    EXPECT_FALSE(SocialHandler::isLastShared(SocialHandler::EVENT_CHILD));
    EXPECT_EQ(life.lifestyle().getExpense("id_kid_necessities0")->amount(), 850);
}

TEST_F(KidFlowsTest, whatAChildCostsIsChosenInThreeStylesAndPaidByBothParents)
{
    life.player().setIsSpouseWorking(true);
    life.kids().giveBirth();
    for (const char* page : {"KidPregnancyCostsFlow", "KidMaternityClothesFlow", "KidNurseryDecoratingFlow",
             "KidNecessitiesFlow", "KidPreschoolFlow", "KidEnrichmentActivitiesFlow", "KidPrimarySchoolFlow"}) {
        open(page);
        robot.drag({240, 143}, {479, 143});
        gallery.show(page);
        robot.tap("btn_ok");
        EXPECT_FALSE(isOpen()) << page;
    }
    EXPECT_EQ(life.account().cashSavings(), 400100 - (4160 + 3120 + 12480) / 2);
}

TEST_F(KidFlowsTest, goodFriendsHelpAndAThinPurseTriesAgain)
{
    life.attributes().setAttribute(Attributes::SOCIAL, 55);
    open("KidNurseryDecoratingFlow");
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("You save $208!"));
    gallery.show("kid-friends-help");
    robot.tap("btn_ok");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(life.account().cashSavings(), 400100 - 3952);

    life.account().addExpense(
        {life.gameTimeline().currentDate(), "A yacht", life.account().cashSavings() - 2000}, true);
    open("KidDeliveryFlow");
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("Not enough cash/savings."));
    robot.tap("btn_ok");
    EXPECT_TRUE(isOpen());
}
