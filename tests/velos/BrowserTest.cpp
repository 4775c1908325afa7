#include "stage/Quad.h"
#include "stage/Stage.h"
#include "tests/robot/Gallery.h"
#include "tests/robot/WebPage.h"
#include "velos/InAppBrowser.h"

namespace {

struct BrowserTest : testing::Test {
    ~BrowserTest() override { DeviceServices::instance().makeWebView = nullptr; }
    std::shared_ptr<InAppBrowser> open(const std::string& url)
    {
        return gallery.put(std::make_shared<InAppBrowser>(url, [this] { ++answers; }), 0, 0);
    }

    Gallery gallery;
    int answers = 0;
};

}

TEST_F(BrowserTest, showsAPageAndSaysWhereItWasClosed)
{
    const auto page = std::make_shared<WebPage>();
    DeviceServices::instance().makeWebView = [&] { return page; };
    const auto browser = open("https://survey.example.org");
    EXPECT_EQ(page->area, (Rectangle{0, 0, 960, 570}));
    gallery.robot.wait(0.2).shot("browser-loading");
    gallery.robot.tap("browser_back");
    EXPECT_EQ(page->at.size(), 1u) << "nowhere to go back to";
    page->loadedSignal.dispatch();
    EXPECT_FALSE(gallery.robot.sees("browser_spinner"));
    page->go("https://survey.example.org/survey-complete");
    gallery.show("browser");
    EXPECT_TRUE(gallery.robot.sees("browser_spinner"));
    Stage::instance().setScreenSize(480, 320);
    gallery.robot.wait(0.1);
    EXPECT_EQ(page->area, (Rectangle{0, 0, 480, 285})) << "it follows the window";
    const auto question = gallery.put(std::make_shared<Quad>(480, 320), 0, 0);
    gallery.robot.wait(0.1);
    EXPECT_FALSE(page->isShown);
    question->removeFromParent();
    gallery.robot.wait(0.1);
    EXPECT_TRUE(page->isShown);
    gallery.robot.tap("browser_close");
    browser->destroy();
    EXPECT_EQ(answers, 1);
    EXPECT_EQ(browser->lastUrl(), "https://survey.example.org/survey-complete");
    EXPECT_FALSE(page->isShown);
}

TEST_F(BrowserTest, theCallerGetsOneAnswerInAnyCase)
{
    for (const char* url : {"https://example.org", "file:///etc/passwd", ""}) {
        answers = 0;
        const auto browser = open(url);
        EXPECT_EQ(answers, 0) << "not before the caller holds it";
        gallery.robot.wait(0.1);
        EXPECT_EQ(answers, 1);
        EXPECT_EQ(browser->lastUrl(), "");
    }
}
