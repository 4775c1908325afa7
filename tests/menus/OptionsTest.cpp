#include "app/Root.h"
#include "base/LocalRecords.h"
#include "life/save/SaveManager.h"
#include "menus/OptionsScene.h"
#include "menus/SaveSlotsScene.h"
#include "online/Parse.h"
#include "stage/AssetManager.h"
#include "stage/DeviceServices.h"
#include "stage/Image.h"
#include "tests/robot/Screen.h"

struct OptionsTest : Screen {
    OptionsTest()
    {
        LocalRecords::use(std::make_unique<LocalRecordsInMemory>());
        Root::build();
        Parse::signUp("mei@example.org", "secret", {{"name", "Mei"}}, [](const auto&) {});
    }
    ~OptionsTest() override
    {
        DeviceServices::instance().dialogs = nullptr;
        Root::close();
    }

    template <class Page, class... Values>
    std::shared_ptr<Page> open(const Values&... values)
    {
        gallery.newPage();
        gallery.put(std::make_shared<Image>(AssetManager::readAtlas("textures/start.xml")["start"]), 0, 0);
        const auto page = gallery.put(std::make_shared<Page>(values...), 0, 0);
        robot.wait(0.7);
        return page;
    }
};

TEST_F(OptionsTest, whoLogsOutIsAskedToLogInAgain)
{
    const auto page = open<OptionsScene>();
    gallery.show("options");
    int left = 0;
    page->backSignal.addForever([&] { ++left; });
    robot.tap(100, 100).tap("LOGOUT");
    EXPECT_EQ(left, 1);
    EXPECT_FALSE(Parse::isLoggedIn());
    open<OptionsScene>();
    EXPECT_FALSE(robot.sees("LOGOUT"));
}

TEST_F(OptionsTest, theNewsletterTakesAnAddressAndSaysWhatCameOfIt)
{
    open<OptionsScene>();
    robot.tap("GET UPDATES").wait(0.4);
    gallery.show("options-updates");
    robot.tap("I'm in!");
    EXPECT_TRUE(robot.sees("Please enter a valid email address."));
    robot.tap("btn_ok").tap("Enter your email address").type("mei@example.org").key("Return").wait(0.1);
    EXPECT_TRUE(robot.sees("Error connecting to server.")) << "there is none";
    robot.tap("btn_ok");
    gallery.show("options-updates-later");
    robot.tap("Close");
    EXPECT_FALSE(robot.sees("I'm in!"));
}

namespace {

struct Dialogs : NativeDialogs {
    void pick(const std::vector<std::string>&, int, std::function<void(int)>) override {}
    void askForPassword(
        const std::string&, const std::string&, const std::string&, std::function<void(int, std::string)> call) override
    {
        answer = std::move(call);
    }
    void showMessage(const std::string& title, const std::string& message, const std::string&) override
    {
        shown = title + " " + message;
    }
    std::function<void(int, std::string)> answer;
    std::string shown;
};

}

TEST_F(OptionsTest, aSaveIsSentOnlyOnPurposeAndWithThePassword)
{
    int asked = 0;
    const auto tapVersion = [&](std::vector<double> pauses) {
        const auto page = open<OptionsScene>();
        page->sendSaveSignal.addForever([&] { ++asked; });
        for (const double pause : pauses)
            robot.tap("2.3.4").wait(pause);
    };
    tapVersion({0.3, 0.3, 0});
    EXPECT_FALSE(robot.sees("btn_ok")) << "nobody could ask for the password";

    const auto dialogs = std::make_shared<Dialogs>();
    DeviceServices::instance().dialogs = dialogs;
    tapVersion({0.3, 0.6, 0});
    EXPECT_FALSE(robot.sees("btn_ok"));
    tapVersion({0.3, 0.3, 0});
    gallery.show("options-send");
    robot.tap("btn_ok");
    EXPECT_EQ(asked, 1);

    life.gameTimeline().startGame();
    SaveManager::setSelectedSlot(1);
    SaveManager::save(SaveManager::AUTOSAVE_SLOT);
    const auto slots = open<SaveSlotsScene>(SaveSlotsScene::SEND_SAVE);
    int left = 0;
    slots->backSignal.addForever([&] { ++left; });
    robot.tap("Auto Save");
    dialogs->answer(1, "typed");
    EXPECT_EQ(left, 0) << "cancelled";
    dialogs->answer(0, "typed");
    EXPECT_EQ(left, 1);
    robot.wait(0.1);
    EXPECT_TRUE(dialogs->shown.starts_with("Error: data was not sent. Please try again later."))
        << "there is no server";
}
