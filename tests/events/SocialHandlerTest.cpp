#include "events/SocialHandler.h"

#include "app/CutScene.h"
#include "app/Root.h"
#include "events/TopTray.h"
#include "life/GameManager.h"
#include "tests/robot/Friends.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

#include <gmock/gmock.h>

using testing::HasSubstr;

// A player who tells friends of a step in life.
struct SocialHandlerTest : Screen {
    SocialHandlerTest()
    {
        Root::build();
        gallery.newStreet();
    }
    ~SocialHandlerTest() override { SocialHandler::forgetShare(); }

    void share(const char* event, const std::vector<std::string>& details = {})
    {
        SocialHandler::shareEvent(event, details, [this] {
            EXPECT_FALSE(SocialHandler::isProcessing());
            ++shared;
        });
        robot.wait(0.1);
    }

    int shared = 0;
};

TEST_F(SocialHandlerTest, aStepInLifeIsPostedOnceThePlayerIsKnownAndHasAllowedIt)
{
    Friends friends;
    share(SocialHandler::EVENT_CHILD, {"Girl", "Wilhelmina", "Sun Jun 1 2014"});
    EXPECT_EQ(friends.asked, "login permission me permission me/feed ");
    EXPECT_EQ(friends.post,
        "name: It's a Girl!\n"
        "description: Wilhelmina was born in Fernwick on Sun Jun 1 2014. Nobody here has slept since.\n"
        "picture: https://fernwick.example/share/child.png\n"
        "caption: fernwick.example\n"
        "link: https://fernwick.example/get\n"
        "actions: [{\"link\":\"https://fernwick.example/get\",\"name\":\"fernwick.example\"}]\n");
    gallery.show("share-success");
    EXPECT_TRUE(SocialHandler::isProcessing());
    EXPECT_EQ(shared, 0) << "not before the player has read it";
    robot.tap("btn_ok");
    EXPECT_EQ(shared, 1);
    EXPECT_TRUE(SocialHandler::isLastShared(SocialHandler::EVENT_CHILD));

    friends.asked.clear();
    for (const char* event : {SocialHandler::EVENT_MARRIAGE, SocialHandler::EVENT_PREGNANT, SocialHandler::EVENT_CAR,
             SocialHandler::EVENT_HOUSE, SocialHandler::EVENT_FIND_NEW_JOB}) {
        share(event, {"it"});
        robot.tap("btn_ok");
        EXPECT_TRUE(SocialHandler::isLastShared(event));
    }
    EXPECT_EQ(friends.asked, "me/feed me/feed me/feed me/feed me/feed ") << "nothing is asked twice";
    EXPECT_EQ(shared, 6);
    SocialHandler::rejectShare(SocialHandler::EVENT_FIND_NEW_JOB);
    EXPECT_FALSE(SocialHandler::isLastShared(SocialHandler::EVENT_FIND_NEW_JOB));
}

TEST_F(SocialHandlerTest, whateverGoesWrongIsSaidAndTheGameGoesOn)
{
    const auto expectSaid = [this](const char* words, const char* picture) {
        share(SocialHandler::EVENT_CAR, {"Toyota"});
        EXPECT_TRUE(robot.sees(words)) << testing::PrintToString(robot.texts());
        gallery.show(picture);
        robot.tap("btn_ok");
        EXPECT_FALSE(SocialHandler::isProcessing());
        EXPECT_FALSE(PopupManager::instance().hasPopup());
        EXPECT_FALSE(SocialHandler::isLastShared(SocialHandler::EVENT_CAR));
    };
    expectSaid("Sharing is not available\non this platform.", "share-unavailable");

    Friends friends;
    friends.refusal = "You have logged out everywhere.";
    expectSaid("You have logged out everywhere.", "share-refused");
    friends.refusal = "";
    friends.allows = false;
    expectSaid("Facebook authentication failed.", "share-not-allowed");
    friends.allows = true;
    friends.profile = "?";
    friends.asked = "";
    const char* failed = "Sharing failed. Please ensure that internet connection is available and try again later. If "
                         "the problem persists, write to support@fernwick.example.";
    expectSaid(failed, "share-failed");
    EXPECT_EQ(friends.asked, "permission me me ") << "once more, and no further";
    friends.profile = "{}";
    friends.takesPosts = false;
    friends.allowed = "";
    expectSaid(failed, "share-failed");
    EXPECT_EQ(shared, 0);
}

TEST_F(SocialHandlerTest, aPictureOfTheGameIsShared)
{
    Friends friends;
    TopTray::clear();
    TopTray::instance().init();
    const auto scene = std::make_shared<CutScene>();
    scene->show();
    robot.wait(0.1);
    gallery.show("share-screenshot");
    for (const bool isPosted : {true, false}) {
        robot.tap("btn_screenshot").tap("btn_yes");
        EXPECT_EQ(friends.post, "Look what just happened to me in Fernwick! #fernwick");
        EXPECT_EQ(friends.picture.width, 960);
        EXPECT_TRUE(SocialHandler::isProcessing());
        friends.whenClosed(isPosted);
        EXPECT_FALSE(SocialHandler::isProcessing());
        robot.wait(0.1);
    }
    friends.hasComposer = false;
    robot.tap("btn_screenshot").tap("btn_yes");
    EXPECT_TRUE(robot.sees("Sharing is not available\non this platform."));
    robot.tap("btn_ok");
    scene->hide();
    TopTray::clear();
}
