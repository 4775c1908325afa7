#include "online/ParseAnalytics.h"

#include "base/LocalRecords.h"
#include "life/save/SaveManager.h"
#include "online/Parse.h"
#include "tests/online/Network.h"

namespace {

struct Statistics : testing::Test {
    Statistics()
    {
        LocalRecords::use(std::make_unique<LocalRecordsInMemory>());
        signUp("mei@example.org");
    }
    ~Statistics() override { ParseAnalytics::logout(); }

    static void signUp(const std::string& email)
    {
        Parse::signUp(email, "Secret1", {{"location", "Singapore"}}, [](const auto&) {});
        ParseAnalytics::startup();
    }
    // What the player's record says once a moment has passed.
    static Tree record()
    {
        AnimationClock::instance().advance(0.06);
        Tree record;
        Parse::getUser([&](const Parse::Answer& answer) { record = answer.record; });
        return record;
    }
    static std::string minutesAgo(int minutes)
    {
        const std::time_t then = std::time(nullptr) - minutes * 60;
        char text[32];
        std::strftime(text, sizeof text, "%Y/%m/%d %H:%M", std::localtime(&then));
        return text;
    }
};

}

TEST_F(Statistics, beginWithNothingAndCountOn)
{
    EXPECT_EQ(record()["returnVisits"], 0);
    EXPECT_EQ(record()["OS"], "Android");
    EXPECT_EQ(record()["facebookShare"].size(), 7);
    EXPECT_EQ(record()["playStats"].size(), 6);
    ParseAnalytics::count(ParseAnalytics::MT_FLOW_COMPLETE, ParseAnalytics::FLOW_BUY_SELL_STOCKS);
    ParseAnalytics::count(ParseAnalytics::MT_FLOW_COMPLETE, ParseAnalytics::FLOW_BUY_SELL_STOCKS);
    ParseAnalytics::update("playStats", {2, 1, 3, 4, 500, 60, 0});
    const Tree after = record();
    EXPECT_EQ(after["mtFlowComplete"]["buySellStocks"], 2);
    EXPECT_EQ(after["playStats"]["5"], Tree::parse(R"({"gameplayDuration":500,"endAct1Duration":60,"endAct2Duration":0,
                        "currentGamePoint":{"chapter":3,"episode":4}})"));
}

TEST_F(Statistics, countAVisitAfterTwoHours)
{
    record();
    for (const auto& [minutes, visits] : {std::pair{119, 0}, {121, 1}, {5, 1}}) {
        remember("Parse", "lastExit", minutesAgo(minutes));
        ParseAnalytics::startup();
        EXPECT_EQ(record()["returnVisits"], visits) << minutes;
    }
}

TEST_F(Statistics, takeOverTheLargerCountAndOnlyWholeNumbers)
{
    SaveManager::setCompleteActCount(1, 5);
    SaveManager::setPlaysCount(5);
    Parse::updateUser({{"act1CompletedCount", 2}, {"playsCount", 7}, {"act2CompletedCount", "many"},
        {"facebookShare", {{"car", 3}, {"house", "3"}, {"marriage", 1.5}}}});
    ParseAnalytics::startup();
    ParseAnalytics::count(ParseAnalytics::FACEBOOK_SHARE, ParseAnalytics::FB_CAR);
    const Tree after = record();
    EXPECT_EQ(after["act1CompletedCount"], 5);
    EXPECT_EQ(after["act2CompletedCount"], 0);
    EXPECT_EQ(after["facebookShare"], (Tree{{"car", 4}}));
    EXPECT_EQ(SaveManager::getPlaysCount(), 7);
}

TEST_F(Statistics, areThoseOfOnePlayer)
{
    record();
    SaveManager::setPlaysCount(5);
    ParseAnalytics::update("playsCount");
    ParseAnalytics::logout();
    Parse::logout();
    ParseAnalytics::update("playsCount");
    EXPECT_EQ(ParseAnalytics::getLocation(), "");
    signUp("ravi@example.org");
    EXPECT_EQ(record()["playsCount"], 0);
    EXPECT_EQ(ParseAnalytics::getLocation(), "Singapore");

    Parse::login("mei@example.org", "Secret1", [](const auto&) {});
    ParseAnalytics::startup();
    EXPECT_EQ(record()["playsCount"], 5);
}

TEST_F(Statistics, waitForTheNetworkAndLeaveTogether)
{
    record();
    Server server(R"({"updatedAt":"now"})");
    setenv("FERNWICK_ACCOUNTS_SERVER", server.url.c_str(), 1);
    setenv("FERNWICK_ACCOUNTS_APP_ID", "app", 1);
    setenv("FERNWICK_ACCOUNTS_KEY", "key", 1);
    Network::connect(false);
    ParseAnalytics::update("playsCount");
    AnimationClock::instance().advance(0.06);
    ParseAnalytics::update("act1CompletedCount");
    ParseAnalytics::recordExit();
    Network::connect(true);
    ASSERT_EQ(server.requests.size(), 1);
    for (const char* field : {"playsCount", "act1CompletedCount", "lastExit"})
        EXPECT_NE(server.requests[0].find(field), std::string::npos) << field;
    unsetenv("FERNWICK_ACCOUNTS_SERVER");
}
