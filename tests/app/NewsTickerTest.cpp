#include "app/NewsTicker.h"
#include "app/AssetLoader.h"
#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "online/ConnectionUtil.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "tests/life/Life.h"
#include "tests/robot/Robot.h"
#include "tests/robot/Server.h"

struct NewsStrip : Life {
    Robot robot;

    NewsStrip()
    {
        AssetLoader::updateAssets(AssetLoader::ID_INIT, {});
        robot.wait(0.3);
    }
    ~NewsStrip() override
    {
        unsetenv("FERNWICK_COMMUNITY_HOST");
        unsetenv("FERNWICK_WEB_SERVER");
        Root::close();
    }
    void build()
    {
        Root::build();
        Root::newsTicker().show();
    }
};

TEST_F(NewsStrip, thereIsNoStripWithoutAnyAddress)
{
    build();
    EXPECT_EQ(Root::newsTicker().stage(), nullptr);
}

TEST_F(NewsStrip, aSingleItemComesInFromTheRightAgainAndAgain)
{
    setenv("FERNWICK_COMMUNITY_HOST", "hearth.example.org", 1);
    build();
    DisplayObject* item = robot.find("Check out our upcoming Hearth Room");
    ASSERT_TRUE(item);
    const auto x = [&] { return item->localToGlobal({}).x; };
    EXPECT_DOUBLE_EQ(x(), 480);
    robot.wait(4);
    EXPECT_NEAR(x(), 280, 1);
    Root::newsTicker().hide();
    robot.wait(4);
    Root::newsTicker().show();
    EXPECT_NEAR(x(), 280, 1) << "it waited";
    robot.shot("news").press({300, 310}).wait(0.3).release(); // as slow as some fingers are
    EXPECT_TRUE(robot.sees("This action will open up your native browser. Continue?"));
    robot.wait((x() + item->width()) / NewsTicker::SCROLL_SPEED + 0.02);
    EXPECT_NEAR(x(), 480, 2);
}

TEST_F(NewsStrip, liesBelowEveryQuestion)
{
    setenv("FERNWICK_COMMUNITY_HOST", "hearth.example.org", 1);
    Stage::instance().addChild(std::make_shared<Quad>(480, 320)); // the page
    build();
    Root::newsTicker().hide();
    Root::confirmPopup().setData("Do you want to leave?");
    Root::newsTicker().show();
    robot.wait(4).tap(300, 310);
    EXPECT_TRUE(robot.sees("Do you want to leave?"));
}

TEST_F(NewsStrip, comeFromTheServerIfTheyAreFitToBeShown)
{
    std::string feed;
    Server server([&](const std::string&) { return feed; });
    setenv("FERNWICK_WEB_SERVER", server.url.c_str(), 1);
    setenv("FERNWICK_COMMUNITY_HOST", "hearth.example.org", 1);
    ConnectionUtil::startMonitor();

    const auto feedOf = [](const std::string& items, int error = 0) {
        return "{\"error\":" + std::to_string(error) + ",\"data\":[" + items + "]}";
    };
    const std::string good = R"({"message":"CPF rates rise","link":"https://example.org"})";
    const std::string script = R"({"message":"Click","link":"javascript:'http://'"})";
    const struct {
        std::string feed;
        const char* shown;
    } CASES[] = {
        {feedOf(good + R"(,{"message":"No link"},{"message":"A bare one","link":"example.org/a"})"), "CPF rates rise"},
        {feedOf(R"({"message":"Two\nlines"})"), "Two lines"},
        {feedOf("{\"message\":\"Wide " + std::string(490, 'W') + "\"}"), "Wide W"},
        {feedOf(good, 1), "Hearth"},
        {feedOf(good + "," + script), "Hearth"},
        {feedOf(R"({"message":7})"), "Hearth"},
        {feedOf("{\"message\":\"" + std::string(9999, 'x') + "\"}"), "Hearth"},
        {R"({"error":0,"data":"news"})", "Hearth"},
        {"<html>", "Hearth"},
        {feedOf(good) + std::string(200000, ' '), "Hearth"},
        {"HTTP/1.1 500 Error\r\nConnection: close\r\nContent-Length: 0\r\n\r\n", "Hearth"},
    };
    for (const auto& test : CASES) {
        feed = test.feed;
        build();
        ASSERT_NO_THROW(robot.waitFor(test.shown, 6)) << test.feed.substr(0, 200);
        EXPECT_LE(robot.find(test.shown)->width(), 1080) << "a phone can't draw it";
        Root::newsTicker().hide();
        Root::close();
    }
    EXPECT_TRUE(server.requests.back().starts_with("GET /news_ticker_test ")) << server.requests.back();
}

TEST_F(NewsStrip, severalItemsFlowWithoutAJump)
{
    Server server(R"({"error":0,"data":[{"message":"One"},{"message":"Two"},{"message":"Three"}]})");
    setenv("FERNWICK_WEB_SERVER", server.url.c_str(), 1);
    ConnectionUtil::startMonitor();
    build();
    robot.waitFor("Two", 6);
    for (const char* name : {"Two", "Three", "One"}) {
        const DisplayObject* item = robot.find(name);
        double last = item->localToGlobal({}).x;
        while (last > 0) {
            robot.wait(1 / 60.0);
            const double x = item->localToGlobal({}).x;
            ASSERT_NEAR(last - x, NewsTicker::SCROLL_SPEED / 60.0, 0.9) << name << " at " << x;
            last = x;
        }
    }
}
