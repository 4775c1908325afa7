#include "app/Root.h"
#include "base/LocalRecords.h"
#include "base/Text.h"
#include "life/Outside.h"
#include "life/words/MiscText.h"
#include "menus/FeedbackScene.h"
#include "tests/robot/Screen.h"
#include "tests/robot/WebPage.h"

// The game asks for a few minutes, on the web.
struct FeedbackTest : Screen {
    FeedbackTest()
    {
        LocalRecords::use(std::make_unique<LocalRecordsInMemory>());
        Root::build();
        DeviceServices::instance().makeWebView = [this] { return page = std::make_shared<WebPage>(); };
        // The surveys have an address of their own only once the game is out.
        MiscText::parseLoadedData("", replaceAll(words, "fernwick.example", "fernwick.test"));
    }
    ~FeedbackTest() override
    {
        DeviceServices::instance().makeWebView = nullptr;
        MiscText::parseLoadedData("", words);
        Root::close();
    }

    void open(FeedbackScene::Survey survey)
    {
        gallery.newPage();
        gallery.put(std::make_shared<FeedbackScene>(survey), 0, 0)->backSignal.add(&listener, [this] { ++left; });
        robot.wait(0.1);
    }

    const std::string words = Outside::instance().readTable("MiscText");
    std::shared_ptr<WebPage> page;
    Listener listener;
    int left = 0;
};

TEST_F(FeedbackTest, aSurveyIsOfferedUntilItIsCompletedOrDeclinedThreeTimes)
{
    open(FeedbackScene::GAME);
    gallery.show("survey-game");
    open(FeedbackScene::INSURANCE);
    gallery.show("survey-insurance");
    for (int times = 0; times < 3; ++times) {
        EXPECT_TRUE(FeedbackScene::isWanted(FeedbackScene::INSURANCE));
        robot.tap("btn_later");
    }
    EXPECT_FALSE(FeedbackScene::isWanted(FeedbackScene::INSURANCE));
    EXPECT_EQ(left, 3);

    open(FeedbackScene::RETURN);
    gallery.show("survey-return");
    for (const bool isCompleted : {false, true}) {
        EXPECT_TRUE(FeedbackScene::isWanted(FeedbackScene::RETURN)) << "the other one has counters of its own";
        robot.tap("btn_help_feedback");
        EXPECT_EQ(page->location(), "https://fernwick.test/survey/return-test?c=-1");
        if (isCompleted)
            page->go("https://fernwick.test/survey-complete?thanks");
        robot.tap("browser_close");
    }
    EXPECT_EQ(left, 5);
    EXPECT_FALSE(FeedbackScene::isWanted(FeedbackScene::GAME)) << "both ask the same";
    EXPECT_EQ(recall("GlobalData", "survey_accept_count"), "2");
}

TEST_F(FeedbackTest, aPageThatLeavesTakesItsBrowserAlong)
{
    open(FeedbackScene::GAME);
    robot.tap("btn_help_feedback");
    gallery.newPage();
    EXPECT_FALSE(page->isShown);
    EXPECT_EQ(left, 0) << "it has left already";

    DeviceServices::instance().makeWebView = nullptr; // the system's browser opens instead
    open(FeedbackScene::GAME);
    robot.tap("btn_help_feedback").wait(0.1);
    EXPECT_EQ(left, 1);
    EXPECT_EQ(recall("GlobalData", "survey_accept_count"), "2");
}
