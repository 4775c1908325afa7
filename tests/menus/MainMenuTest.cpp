#include "app/Root.h"
#include "base/LocalRecords.h"
#include "menus/MainMenuScene.h"
#include "online/Parse.h"
#include "stage/AssetManager.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "tests/robot/Friends.h"
#include "tests/robot/Screen.h"

// The door of the game, and the forms that open it.
struct MainMenuTest : Screen {
    MainMenuTest()
    {
        LocalRecords::use(std::make_unique<LocalRecordsInMemory>());
        Root::build();
        open();
    }
    ~MainMenuTest() override { Root::close(); }
    void open()
    {
        gallery.newPage();
        gallery.put(std::make_shared<Image>(AssetManager::readAtlas("textures/start.xml")["start"]), 0, 0);
        menu = gallery.put(std::make_shared<MainMenuScene>(), 0, 0);
        robot.wait(0.5);
    }

    // What the form says to what it was given, once that is read.
    std::string answerTo(const std::string& button)
    {
        robot.tap(button);
        if (!robot.sees("btn_ok"))
            return "";
        const std::string answer = robot.texts().back();
        robot.tap("btn_ok");
        return answer;
    }
    static void addAccount(const std::string& email, const std::string& name = "Mei")
    {
        Parse::signUp(email, "secret", {{"name", name}}, [](const auto&) {});
        Parse::logout();
    }

    std::shared_ptr<MainMenuScene> menu;
};

TEST_F(MainMenuTest, looks)
{
    gallery.show("door-out");
    robot.tap("SIGN UP").wait(0.5);
    gallery.show("door-sign-up");
    robot.tap("Email")
        .type("mei-ling.tan.boon.keng@long-company-name.example.org")
        .key("Tab")
        .type("secret")
        .key("Return")
        .type("Mei Ling Tan Boon Keng")
        .key("Return")
        .wait(0.4);
    gallery.show("door-gender");
    robot.tap("Done").wait(0.4).tap("Location").wait(0.4);
    gallery.show("door-country");
    robot.tap("Done").wait(0.4);
    gallery.show("door-signed");
    robot.tap("Back").tap("LOGIN").wait(0.4);
    gallery.show("door-login");
    robot.tap("Login");
    gallery.show("door-login-warning");
    robot.tap("btn_ok").tap("Forgot Password?").wait(0.4);
    gallery.show("door-forgot");
    robot.tap("Back").tap("Back");
    addAccount("mei@example.org", "Mei Ling Tan Boon Keng Elizabeth");
    Parse::login("mei@example.org", "secret", [](const auto&) {});
    open();
    gallery.show("door-home");
}

TEST_F(MainMenuTest, theTabulatorLeadsThroughAFormAndWithShiftBack)
{
    constexpr bool SHIFT = true;
    robot.tap("SIGN UP")
        .wait(0.5)
        .tap("Email")
        .type("mei@exampel.org")
        .key("Tab")
        .type("secret")
        .key("Tab")
        .type("Mei");
    robot.key("Tab", SHIFT).key("Tab", SHIFT).type("mei@example.org").key("Tab", SHIFT).type(".sg");
    EXPECT_TRUE(robot.sees("mei@example.org.sg")) << "there is no field before the first";
    robot.key("Tab").type("secrets");
    EXPECT_TRUE(robot.sees("secrets") && robot.sees("Mei"));
}

TEST_F(MainMenuTest, aNewPlayerIsToldWhatIsMissingAndThenGreeted)
{
    addAccount("tan@example.org");
    robot.tap("SIGN UP").wait(0.5);
    EXPECT_EQ(answerTo("Sign Up"), "Error: Please enter a valid email.");
    robot.tap("Email").type("Tan@Example.org");
    EXPECT_EQ(answerTo("Sign Up"), "Error: Please enter at least 6 characters for your password.");
    robot.tap("Password (at least 6 characters)").type("secret");
    EXPECT_EQ(answerTo("Sign Up"), "Error: Please enter your name.");
    robot.tap("Name").type("M ei");
    EXPECT_EQ(answerTo("Sign Up"), "Error: Please select your gender.");
    robot.tap("Gender").wait(0.4).tap("Done").wait(0.4);
    EXPECT_EQ(answerTo("Sign Up"), "Error: Please select your location") << "Singapore is only proposed";
    robot.tap("Location").wait(0.4).tap("Done").wait(0.4);
    EXPECT_EQ(answerTo("Sign Up"), "Tan@Example.org\nhas already been taken.");
    robot.tap("Tan@Example.org").key("End").type(".sg");
    EXPECT_EQ(answerTo("Sign Up"), "");
    EXPECT_TRUE(robot.sees("Hello, M ei!") && robot.sees("Play"));
    Parse::getUser([](const Parse::Answer& answer) {
        EXPECT_EQ(answer.record.at("email"), "tan@example.org.sg");
        EXPECT_EQ(answer.record.at("gender"), "Male");
        EXPECT_EQ(answer.record.at("location"), "Singapore");
        EXPECT_EQ(answer.record.at("subscribeNewsletter"), true);
        EXPECT_FALSE(answer.record.contains("birthYear"));
    });
    int played = 0;
    menu->playSignal.addForever([&] { ++played; });
    robot.tap("Play");
    EXPECT_EQ(played, 1);
}

TEST_F(MainMenuTest, aPlayerLogsInAndMayTryAgain)
{
    addAccount("mei@example.org");
    robot.tap("LOGIN").wait(0.5);
    EXPECT_EQ(answerTo("Login"), "Please enter your email address.");
    robot.tap("Email").type("mei@example");
    EXPECT_EQ(answerTo("Login"), "Email address is not valid.");
    robot.tap("mei@example").key("End").type(".org");
    EXPECT_EQ(answerTo("Login"), "Please enter your password.");
    robot.tap("mei@example.org").key("Return").type("wrong!");
    for (int i = 0; i < 3; ++i)
        EXPECT_EQ(answerTo("Login"), "Invalid username/password.");
    setenv("FERNWICK_ACCOUNTS_SERVER", "http://127.0.0.1:1", 1);
    setenv("FERNWICK_ACCOUNTS_APP_ID", "app", 1);
    setenv("FERNWICK_ACCOUNTS_KEY", "key", 1);
    EXPECT_EQ(answerTo("Login"), "Error connecting to server.");
    unsetenv("FERNWICK_ACCOUNTS_SERVER");
    robot.tap("wrong!").key("Home");
    for (int i = 0; i < 6; ++i)
        robot.key("Delete");
    robot.type("secret").key("Return");
    EXPECT_TRUE(robot.sees("Hello, Mei!"));
}

TEST_F(MainMenuTest, aForgottenPasswordLeadsBackToTheLogin)
{
    addAccount("mei@example.org");
    robot.tap("LOGIN").wait(0.5).tap("Forgot Password?").wait(0.5);
    EXPECT_EQ(answerTo("Reset Password"), "Please enter a valid email.");
    robot.tap("Email").type("mei@example.org").key("Return");
    gallery.show("door-forgotten");
    robot.tap("btn_ok").tap("Back");
    EXPECT_TRUE(robot.sees("Forgot Password?"));
    robot.tap("Back");
    EXPECT_FALSE(robot.sees("Forgot Password?"));
}

TEST_F(MainMenuTest, aPageOnFacebookOpensTheDoorToo)
{
    EXPECT_EQ(answerTo("LOGIN WITH FACEBOOK"), "Facebook Login is not supported on this platform.");
    Friends friends;
    friends.refusal = "No network.";
    EXPECT_EQ(answerTo("LOGIN WITH FACEBOOK"), "Facebook Login Error: No network. Please try again later.");
    friends.refusal = "";
    friends.profile = "?";
    EXPECT_EQ(answerTo("LOGIN WITH FACEBOOK"), "Facebook Login failed. Please try again later.");

    friends.profile = R"({"id": "7", "name": "Mei Tan", "first_name": "Mei", "gender": "female", "birthday": "06/01"})";
    robot.tap("LOGIN WITH FACEBOOK").wait(0.5);
    gallery.show("door-missing");
    EXPECT_FALSE(robot.sees("Birth Year")) << "she has told her birthday";
    EXPECT_EQ(answerTo("Continue"), "Error: Please enter a valid email.");
    robot.tap("Email").type("Mei@Example.org").key("Return").wait(0.4).tap("Done").wait(0.4).tap("Continue");
    EXPECT_TRUE(robot.sees("Hello, Mei!"));
    Parse::getUser([](const Parse::Answer& answer) {
        EXPECT_EQ(answer.record.at("email"), "mei@example.org");
        EXPECT_EQ(answer.record.at("name"), "Mei Tan");
        EXPECT_EQ(answer.record.at("location"), "Singapore");
        EXPECT_FALSE(answer.record.contains("birthYear")) << "a birthday without a year";
    });

    Parse::logout();
    open();
    robot.tap("LOGIN WITH FACEBOOK");
    EXPECT_TRUE(robot.sees("Hello, Mei!")) << "nothing is asked twice";
}
