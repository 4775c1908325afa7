#include "app/MenuConfirmPopup.h"
#include "app/NewsTicker.h"
#include "app/Root.h"
#include "app/SaveFeedback.h"
#include "base/LocalRecords.h"
#include "game/PauseMenu.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Player.h"
#include "life/save/SaveManager.h"
#include "menus/SaveSlot.h"
#include "online/Parse.h"
#include "online/ParseAnalytics.h"
#include "stage/Device.h"
#include "stage/DeviceServices.h"
#include "stage/Mixer.h"
#include "stage/Sight.h"
#include "stage/Stage.h"
#include "start/ExternalCommand.h"
#include "start/Main.h"
#include "tests/robot/Robot.h"
#include "velos/ButtonCustom.h"
#include "velos/PopupManager.h"
#include "velos/SoundManager.h"

#include <gmock/gmock.h>
#include <optional>
#include <random>

// The whole program, played without a window.
struct Program : testing::Test {
    Robot robot;
    std::optional<Main> game;

    Program()
    {
        LocalRecords::use(std::make_unique<LocalRecordsInMemory>()); // a new player, who has an account
        Parse::signUp("mei@example.org", "secret", {{"name", "Mei"}}, [](const auto&) {});
        game.emplace();
    }
    void restart()
    {
        game.reset();
        game.emplace();
        robot.waitFor("MainMenuScene").wait(0.1);
    }
    std::string page()
    {
        const Scene* scene = game->roads().activeScene();
        return scene ? scene->name() : "";
    }
    void enter() { robot.waitFor("I Accept").tap("I Accept"); }
    void logIn()
    {
        robot.tap("LOGIN").wait(0.3).tap("Email").type("mei@example.org").key("Return").type("secret").key("Return");
    }
    // From the main menu to the first day.
    void beginLife()
    {
        robot.tap("Play").tap("New Game").tap("Empty").tap("btn_ok_big").tap("btn_ok_big").waitFor("GameScene");
    }
    void send(const std::string& command) { ExternalCommand::run(game->roads(), command); }
};

TEST_F(Program, opensWithItsPictureAndAsksForTheNoticeOnce)
{
    EXPECT_TRUE(robot.sees("start"));
    robot.shot("start").wait(1 / 60.0).shot("start-loading");
    robot.waitFor("I Accept").shot("start-disclaimer").tap("I Accept");
    EXPECT_EQ(page(), "MainMenuScene");
    EXPECT_FALSE(Root::newsTicker().stage()) << "nobody has news";
    robot.wait(0.5).shot("start-menu").tap("Play").wait(0.5).shot("start-select");
    SaveFeedback::show(SaveFeedback::AUTO_SAVE);
    robot.shot("start-toast");

    restart();
    EXPECT_FALSE(robot.sees("I Accept"));
}

TEST_F(Program, soundSwitchesSurviveARestart)
{
    enter();
    SoundManager::setIsMusicEnabled(false);
    SoundManager::loadMuteSettings(true, true);
    restart();
    EXPECT_FALSE(SoundManager::isMusicEnabled());
    EXPECT_TRUE(SoundManager::isSfxEnabled());
    SoundManager::setIsMusicEnabled(true);
}

TEST_F(Program, theBackKeyLeavesAtOnceWhileItLoads)
{
    robot.wait(1 / 60.0).back();
    EXPECT_TRUE(Device::instance().isExiting());
}

TEST_F(Program, theBackKeyAsksOnAMenu)
{
    enter();
    robot.back().shot("start-exit");
    EXPECT_TRUE(GameManager::instance().isPaused());
    robot.back();
    EXPECT_FALSE(PopupManager::instance().hasPopup()) << "the second press takes it back";

    bool isOpened = false;
    Root::confirmPopup().setData("Open?", [&] { isOpened = true; });
    robot.back();
    EXPECT_FALSE(PopupManager::instance().hasPopup());
    EXPECT_FALSE(isOpened);
    robot.back().tap("btn_ok");
    EXPECT_TRUE(Device::instance().isExiting());
}

TEST_F(Program, theBackKeyLosesNoQuestionOfTheGame)
{
    enter();
    beginLife();
    bool isAnswered = false;
    Root::confirmPopup().setData("Sell the car?", [&] { isAnswered = true; });
    robot.back().back().tap("btn_back");
    EXPECT_TRUE(robot.sees("Sell the car?"));
    robot.tap("btn_ok");
    EXPECT_TRUE(isAnswered);
    EXPECT_FALSE(robot.sees("Sell the car?"));
    EXPECT_FALSE(Device::instance().isExiting());
}

TEST_F(Program, aLifeIsSavedLeftAndGoneOnWith)
{
    enter();
    robot.tap("Play")
        .tap("New Game")
        .tap("Empty")
        .wait(0.5)
        .tap("avatar_female_chinese")
        .wait(0.5)
        .tap("thumbnail_female_20_malay");
    robot.tap("btn_ok_big").wait(0.5).tap("Tessa").type("nadia").tap("btn_ok_big").waitFor("GameScene");
    for (int taps = 0; GameManager::instance().isPaused() && taps < 100; ++taps)
        robot.tap(240, 200).wait(0.2);
    const Date day = today();
    robot.back().shot("start-exit-game").tap("btn_back");
    robot.tap("btn_pause").tap("Save Game").tap("Main Menu").shot("start-leave-game").tap("btn_ok");
    robot.waitFor("MainMenuScene")
        .wait(0.5)
        .tap("Play")
        .tap("Load Game")
        .wait(0.5)
        .shot("start-load")
        .tap("Manual Save")
        .waitFor("GameScene");
    EXPECT_EQ(GameManager::instance().player().name(), "Nadia");
    EXPECT_EQ(GameManager::instance().player().race(), Player::RACE_MALAY);
    EXPECT_EQ(today(), day);
}

TEST_F(Program, aCommandRunsWhereverThePlayerIs)
{
    send("format_the_disk");
    send(ExternalCommand::CMD_SHOW_INSURANCE_SURVEY);
    enter();
    EXPECT_EQ(page(), "FeedbackInsuranceScene") << "came before there was a page";
    robot.tap("btn_later").shot("start-hint").tap("btn_ok").tap("btn_money_tools");
    EXPECT_EQ(page(), "");
    send(ExternalCommand::CMD_SHOW_INSURANCE_SURVEY);
    robot.waitFor("FeedbackInsuranceScene").tap("btn_help_feedback").tap("btn_ok").tap("btn_ok"); // it isn't on the web

    beginLife();
    send(ExternalCommand::CMD_SHOW_INSURANCE_SURVEY);
    EXPECT_EQ(page(), "GameScene") << "it lies over the game";
    EXPECT_TRUE(GameManager::instance().isPaused());
    robot.wait(0.1).shot("start-survey");
    EXPECT_FALSE(robot.reaches("btn_pause"));
    robot.tap("btn_later");
    EXPECT_FALSE(robot.sees("FeedbackInsuranceScene"));
}

namespace {

struct Notes : LocalNotifications {
    std::map<int, std::string> toCome;
    void add(
        int id, double, const std::string&, const std::string& message, const std::string&, const std::string&) override
    {
        EXPECT_TRUE(toCome.emplace(id, message).second) << "two of one kind";
    }
    void cancel(int id) override { toCome.erase(id); }
    void cancelAll() override { toCome.clear(); }
};

}

TEST_F(Program, whoComesBackByANoteIsAskedWhyUntilTheyHaveDeclinedThreeTimes)
{
    const auto notes = std::make_shared<Notes>();
    notes->schedule(1, 60, "Fernwick", "Where are you?");
    notes->schedule(1, 60, "Fernwick", "Come back!");
    EXPECT_EQ(notes->toCome[1], "Come back!");

    DeviceServices::instance().localNotifications = notes;
    enter();
    restart();
    for (int times = 0; times < 3; ++times) {
        notes->resumedSignal.dispatch(ExternalCommand::CMD_SHOW_SURVEY);
        notes->resumedSignal.dispatch(ExternalCommand::CMD_SHOW_SURVEY);
        robot.tap("btn_later").wait(0.1);
        EXPECT_FALSE(PopupManager::instance().hasPopup()) << "there was one";
    }
    notes->resumedSignal.dispatch(ExternalCommand::CMD_SHOW_SURVEY);
    EXPECT_FALSE(PopupManager::instance().hasPopup());
    EXPECT_EQ(page(), "MainMenuScene");
    DeviceServices::instance().localNotifications = nullptr;
}

TEST_F(Program, theMoneyToolsHaveAllTheirPictures)
{
    enter();
    robot.tap("btn_money_tools").waitFor("MoneyToolsScene").shot("start-tools");
    for (const char* tool : {"Tuition Fee Loan", "Marriage", "Car"}) {
        robot.tap(tool).wait(0.2);
        EXPECT_THAT(robot.faults(), testing::IsEmpty()) << tool;
        robot.tap("btn_back");
    }
    robot.tap("btn_close").waitFor("MainMenuScene");
}

TEST_F(Program, pagesWithoutAButtonLeadBackToo)
{
    enter();
    EXPECT_FALSE(game->roads().open("GameScene"));
    const std::map<std::string, std::string> ways{{"BucketListScene", "btn_back"}, {"ChallengesScene", "btn_back_big"},
        {"CoinhavenScene", "btn_back"}, {"PrizewellScene", "btn_ok"}};
    for (const auto& [name, back] : ways) {
        ASSERT_TRUE(game->roads().open(name));
        robot.waitFor(name).tap(back);
        EXPECT_EQ(page(), "MainMenuScene") << name;
    }
    ASSERT_TRUE(game->roads().open("LoadGameScene"));
    robot.waitFor("LoadGameScene").tap("Back");
    EXPECT_EQ(page(), "SaveSlotsScene");
    if (!game->roads().open("DeveloperScene"))
        return; // players have none
    robot.waitFor("Chapter 3").tap("Chapter 3").tap("Empty").tap("btn_ok_big").tap("btn_ok_big").waitFor("GameScene");
    EXPECT_EQ(life().gameTimeline().chapterId(), 2);
    EXPECT_GT(life().player().age(), 30);
    robot.wait(1).shot("start-chapter-3");
    GameManager::hack = 0;
}

TEST_F(Program, theEndOfALifeLeadsBackToTheMenu)
{
    enter();
    for (const bool isTold : {false, true}) {
        beginLife();
        robot.waitFor("speech_bubble");
        SaveManager::save(SaveManager::MANUAL_SLOT);
        Outside::Scene end;
        end.name = isTold ? "PlayerVisitDoctorCutScene" : "OverspendCutScene";
        Outside::instance().playScene(end);
        for (int taps = 0; page() == "GameScene"; ++taps) {
            ASSERT_LT(taps, 1000) << "no way on";
            const char* answer = robot.reaches("btn_no") ? "btn_no" : "btn_ok";
            if (robot.sees("Would you like to save")) {
                EXPECT_TRUE(robot.sees("It would replace what you saved by hand."));
                robot.shot("start-save-told-life");
            }
            robot.reaches(answer) ? robot.tap(answer) : robot.tap(240, 200).wait(0.1);
        }
        robot.waitFor("Play");
        if (isTold)
            robot.tap("btn_ok"); // there is more to see
    }
    EXPECT_FALSE(PopupManager::instance().hasPopup());
}

TEST_F(Program, theCreditsRollOverTheOptions)
{
    enter();
    robot.tap("btn_settings").wait(1).tap("Credits").waitFor("credits_logos").wait(2).shot("program-credits");
    robot.tap(240, 200).wait(1.2).tap("Back").waitFor("MainMenuScene");
    EXPECT_FALSE(PopupManager::instance().hasPopup());
}

TEST_F(Program, isSilentAndStandsStillInTheBackground)
{
    enter();
    SaveFeedback::show(SaveFeedback::SAVE);
    Device::instance().deactivatedSignal.dispatch();
    EXPECT_TRUE(SoundManager::muteAll());
    robot.wait(5);
    EXPECT_TRUE(robot.sees("Data Saved!"));
    Device::instance().activatedSignal.dispatch();
    EXPECT_FALSE(SoundManager::muteAll());
    robot.wait(2.1);
    EXPECT_FALSE(robot.sees("Data Saved!"));
}

namespace {

struct Messenger : PushNotifications {
    std::string id, tags;
    void init(const std::string& appId, const std::string&) override { id = appId; }
    void setTags(const std::vector<std::pair<std::string, std::string>>& given) override
    {
        tags.clear();
        for (const auto& [name, value] : given)
            tags += name + "=" + value + " ";
    }
};

}

TEST_F(Program, tellsThePushServiceWhoPlaysAndListensToIt)
{
    const auto messenger = std::make_shared<Messenger>();
    DeviceServices::instance().push = messenger;
    robot.waitFor("I Accept").tap("I Accept");
    restart();
    Main::updatePushTags();
    EXPECT_EQ(messenger->id + messenger->tags, "") << "no id: off";
    setenv("FERNWICK_GAMETHRIVE_APP_ID", "app", 1);
    restart();
    EXPECT_EQ(messenger->tags, "completed_act_1=false completed_act_2=false ");
    SaveManager::setCompletedAct(1);
    EXPECT_EQ(messenger->tags, "completed_act_1=true completed_act_2=false ");
    remember("Parse", "location", "Ang Mo Kio Avenue 3");
    ParseAnalytics::locationSignal().dispatch();
    EXPECT_TRUE(messenger->tags.starts_with("location=Ang Mo Kio Avenue 3 from_singapore=true ")) << messenger->tags;
    messenger->receivedSignal.dispatch(ExternalCommand::CMD_SHOW_INSURANCE_SURVEY);
    EXPECT_EQ(page(), "FeedbackInsuranceScene");
    unsetenv("FERNWICK_GAMETHRIVE_APP_ID");
    DeviceServices::instance().push = nullptr;
}

TEST(Links, carryACommandOnlyForThisGame)
{
    setenv("FERNWICK_FACEBOOK_APP_ID", "123456789012345", 1);
    EXPECT_EQ(ExternalCommand::inLink("fb123456789012345://show_insurance_survey"), "show_insurance_survey");
    EXPECT_EQ(ExternalCommand::inLink("fb123456789012345://a/b?c=d"), "b?c=d");
    EXPECT_EQ(ExternalCommand::inLink("fb123456789012345://a/"), "");
    EXPECT_EQ(ExternalCommand::inLink("http://fb123456789012345://a/b"), "");
    unsetenv("FERNWICK_FACEBOOK_APP_ID");
    EXPECT_EQ(ExternalCommand::inLink("fb://show_insurance_survey"), "") << "no id: off";
}

namespace {

int countObjects(const DisplayObject& object)
{
    int count = 1;
    if (const auto* container = dynamic_cast<const Container*>(&object)) {
        for (int i = 0; i < container->numChildren(); ++i)
            count += countObjects(*container->childAt(i));
    }
    return count;
}

}

TEST_F(Program, aHundredWalksOnAllRoadsLeaveNothingBehind)
{
    testing::internal::CaptureStderr();
    enter();
    robot.wait(3);
    const int objects = countObjects(Stage::instance());
    std::vector<std::weak_ptr<DisplayObject>> pages;
    std::mt19937 chance(1);
    for (int walks = 0;;) {
        robot.wait(1 / 60.0);
        Scene* scene = game->roads().activeScene();
        if (!scene)
            continue;
        if (page() == "GameScene") {
            pages.push_back(scene->weak_from_this());
            robot.wait(1).tap(240, 200).wait(1); // somebody has something to say
            PauseMenu::btnBackToMenuSignal.dispatch();
            continue;
        }
        if (robot.sees("btn_ok")) {
            robot.tap("btn_ok");
            continue;
        }
        if (robot.sees("LOGIN")) { // has logged out on the way
            logIn();
            continue;
        }
        if (page() == "MainMenuScene" && ++walks > 100)
            break;
        pages.push_back(scene->weak_from_this());
        std::vector<Rectangle> ways;
        lookAround([&](const DisplayObject& way) {
            if (dynamic_cast<const VeloButton*>(&way) || dynamic_cast<const SaveSlot*>(&way))
                ways.push_back(way.bounds(Stage::instance()));
        });
        const Rectangle way = ways.at(chance() % ways.size());
        robot.tap(way.x + way.width / 2, way.y + way.height / 2);
    }
    robot.wait(3);
    EXPECT_EQ(countObjects(Stage::instance()), objects);
    const auto isLeft
        = [&](const auto& old) { return !old.expired() && old.lock().get() != game->roads().activeScene(); };
    EXPECT_EQ(std::count_if(pages.begin(), pages.end(), isLeft), 0);
    EXPECT_EQ(Mixer::instance().numPlaying(), 1) << "the music";
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "") << "no picture is missing";
}
