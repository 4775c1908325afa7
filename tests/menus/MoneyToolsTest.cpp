#include "menus/MoneyToolsScene.h"

#include "app/Root.h"
#include "base/LocalRecords.h"
#include "online/Parse.h"
#include "online/ParseAnalytics.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

#include <algorithm>

struct MoneyToolsTest : Screen {
    MoneyToolsTest()
    {
        LocalRecords::use(std::make_unique<LocalRecordsInMemory>());
        Root::build();
        ParseAnalytics::logout(); // whoever was here before
        Parse::signUp("mei@example.org", "secret", {{"name", "Mei"}}, [](const auto&) {});
        ParseAnalytics::startup();
        gallery.newPage();
        page = gallery.put(std::make_shared<MoneyToolsScene>(), 0, 0);
        robot.wait(0.1);
    }
    ~MoneyToolsTest() override
    {
        ParseAnalytics::logout();
        Root::close();
    }

    void open(const std::string& tool)
    {
        for (int swipes = 0; !robot.reaches(tool) && swipes < 10; ++swipes)
            robot.drag({240, 250}, {240, 210}, 1).wait(1); // slowly, or it flies past
        robot.tap(tool).wait(0.1);
    }
    static bool isOpen() { return PopupManager::instance().hasPopup(); }
    int counted(const char* counters, const char* tool)
    {
        robot.wait(0.1);
        int count = 0;
        Parse::getUser([&](const Parse::Answer& answer) { count = answer.record[counters].value(tool, 0); });
        return count;
    }
    void decideOnCar(double seconds)
    {
        robot.tap("Car").wait(seconds).tap("btn_toyota");
        while (isOpen())
            robot.tap("btn_ok");
    }

    std::shared_ptr<MoneyToolsScene> page;
};

TEST_F(MoneyToolsTest, aCalculatorCountsOnceItHasBeenUsed)
{
    gallery.show("tools");
    decideOnCar(1);
    EXPECT_EQ(counted("mtFlowComplete", "car"), 0) << "nobody decides in less than 5 seconds";

    robot.tap("Car").wait(5.1);
    gallery.show("tools-car");
    robot.tap("btn_back");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(counted("mtFlowIncomplete", "car"), 1);

    decideOnCar(5.1);
    EXPECT_EQ(counted("mtFlowComplete", "car"), 1);
    EXPECT_EQ(counted("mtFlowIncomplete", "car"), 1);
}

TEST_F(MoneyToolsTest, leavingClosesTheOpenToolAndCountsNothing)
{
    robot.tap("Car").wait(6);
    page->deinit();
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(counted("mtFlowIncomplete", "car"), 0);
}

TEST_F(MoneyToolsTest, productsAreOnlyReadAbout)
{
    open("Investment Products");
    EXPECT_TRUE(robot.sees("Fixed Deposits"));
    robot.tap("btn_close");
    EXPECT_FALSE(isOpen());
}

TEST_F(MoneyToolsTest, theAdvisersHaveAPageOnTheWebOnly)
{
    open("Trusted Financial Advisors");
    gallery.show("tools-advisers");
    EXPECT_TRUE(robot.sees("This page isn't on the web yet."));
    robot.tap("btn_ok");
    gallery.show("tools-end");
}

// Each is gone through to its end, like a player in a hurry.
TEST_F(MoneyToolsTest, noToolTouchesALife)
{
    constexpr const char* ANSWERS[]{"btn_ok", "btn_yes", "btn_apply", "Pay $", "btn_cancel", "Floating Rate",
        "Early Stage", "Level Term", "Term Life", "btn_close"};
    struct Case {
        std::string tool, choice;
    };
    for (const auto& [tool, choice] : {Case{"Tuition Fee Loan", ""}, Case{"Marriage", ""}, Case{"Housing", "btn_hdb"},
             Case{"Car", "btn_toyota"}, Case{"Credit Card", ""}, Case{"Integrated Shield", ""},
             Case{"Critical Illness", ""}, Case{"Life Insurance", ""}, Case{"Other Insurance Products", ""},
             Case{"Buy and Sell Shares", ""}, Case{"Investment Products", ""}}) {
        const Tree before = life.save();
        open(tool);
        gallery.show("tools-" + tool);
        for (int taps = 0; isOpen(); ++taps) {
            ASSERT_LT(taps, 40) << tool << " has no end";
            const bool isToChoose = robot.sees("Please choose a choice to proceed.");
            robot.tap(*std::ranges::find_if(ANSWERS, [&](const char* answer) { return robot.reaches(answer); }));
            if (isToChoose)
                robot.tap(choice);
        }
        EXPECT_EQ(Tree::diff(before, life.save()).dump(), "[]") << tool;
    }
}
