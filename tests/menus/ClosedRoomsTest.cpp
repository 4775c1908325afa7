#include "app/Root.h"
#include "base/LocalRecords.h"
#include "life/clock/ChallengeData.h"
#include "menus/BucketListScene.h"
#include "menus/ChallengesScene.h"
#include "menus/CoinhavenScene.h"
#include "menus/DeveloperScene.h"
#include "menus/PrizewellScene.h"
#include "stage/Stage.h"
#include "tests/robot/Screen.h"

// Pages that no button leads to yet.
struct ClosedRoomsTest : Screen {
    ClosedRoomsTest()
    {
        LocalRecords::use(std::make_unique<LocalRecordsInMemory>());
        Root::build();
        gallery.load({"atlas/bg"});
    }
    ~ClosedRoomsTest() override
    {
        GameManager::hack = 0;
        Root::close();
    }

    template <class Page>
    std::shared_ptr<Page> open()
    {
        gallery.newPage();
        const auto page = gallery.put(std::make_shared<Page>(), 0, 0);
        page->init();
        return page;
    }
};

TEST_F(ClosedRoomsTest, aChallengeIsChosen)
{
    int chosen = 0;
    const auto page = open<ChallengesScene>();
    page->okSignal.addForever([&] { ++chosen; });
    gallery.show("room-challenges");
    robot.tap("btn_select");
    EXPECT_EQ(chosen, 1);
    EXPECT_FALSE(life.isTutorial());
    life.challenges().setChallenge(ChallengeData::CHALLENGES_UNLUCKY_GUY);
    robot.tap("btn_select");
    EXPECT_EQ(chosen, 1) << "that one is still to come";
}

TEST_F(ClosedRoomsTest, aDreamIsWrittenDownAndRemembered)
{
    auto page = open<BucketListScene>();
    gallery.show("room-dreams-none");
    robot.tap("btn_bucketfield_add");
    gallery.show("room-dream-empty");
    EXPECT_TRUE(robot.sees("1 January 2030"));
    robot.tap("btn_ok");
    EXPECT_FALSE(robot.sees("btn_bucketfield_edit")) << "it has no name";

    robot.tap(100, 110).type("See the northern lights with Grandma").tap(315, 110);
    robot.tap("Tap to enter").type("9999999999").tap("toggle_non_recurring");
    EXPECT_TRUE(robot.sees("1 mth"));
    robot.drag({75, 250}, {430, 250});
    EXPECT_TRUE(robot.sees("10 yrs "));
    gallery.show("room-dream");
    robot.tap("btn_ok");
    page->deinit();

    page = open<BucketListScene>();
    gallery.show("room-dreams");
    robot.tap("btn_bucketfield_edit");
    EXPECT_TRUE(robot.sees("999999999")) << "no more than an amount can hold";
    EXPECT_TRUE(robot.sees("10 yrs "));
    robot.tap("1 January 2030").wait(0.4);
    gallery.show("room-dream-date");
}

TEST_F(ClosedRoomsTest, toolsOnTheWebOpenOnlyWhenThePlayerAgrees)
{
    int left = 0;
    open<CoinhavenScene>()->backSignal.addForever([&] { ++left; });
    gallery.show("room-coinhaven");
    robot.tap("LAUNCH TOOLS");
    EXPECT_TRUE(robot.sees("This page isn't on the web yet.")) << "there is no server";
    robot.tap("btn_ok").tap("btn_back");
    EXPECT_EQ(left, 1);

    open<PrizewellScene>()->backSignal.addForever([&] { ++left; });
    robot.tap("btn_ok");
    EXPECT_EQ(left, 2);
}

TEST_F(ClosedRoomsTest, aDeveloperBeginsInAnyChapter)
{
    int chosen = 0;
    open<DeveloperScene>()->chosenSignal.addForever([&] { ++chosen; });
    gallery.show("room-developer");
    robot.tap("Chapter 3");
    EXPECT_EQ(GameManager::hack, 3);
    robot.tap("Normal");
    EXPECT_EQ(GameManager::hack, 0);
    EXPECT_EQ(chosen, 2);
}
