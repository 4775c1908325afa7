#include "online/Fenlow.h"

#include "base/LocalRecords.h"
#include "tests/online/Network.h"

namespace {

struct Maker : testing::Test {
    Maker()
    {
        LocalRecords::use(std::make_unique<LocalRecordsInMemory>());
        setenv("FERNWICK_WEB_SERVER", server.url.c_str(), 1);
        Network::connect(true);
    }
    ~Maker() override
    {
        unsetenv("FERNWICK_WEB_SERVER");
        unsetenv("FERNWICK_MONEY_TOOLS_KEY");
    }

    // The last line of a request says what was asked, the first one of whom.
    void expectSent(const std::string& head, const std::string& body)
    {
        Network::answer();
        ASSERT_FALSE(server.requests.empty()) << head;
        EXPECT_TRUE(server.requests.back().starts_with(head)) << server.requests.back();
        EXPECT_TRUE(server.requests.back().ends_with("\r\n\r\n" + body)) << server.requests.back();
        server.requests.clear();
    }

    std::string reply;
    Server server{[this](const std::string&) { return reply; }};
};

}

TEST_F(Maker, givesEachInstallationANumberAndTheSecretForIt)
{
    int given = 0;
    const Listener listener;
    Fenlow::userIdReceivedSignal().add(&listener, [&] { ++given; });
    EXPECT_EQ(Fenlow::getUserId(), -1);
    for (const char* nonsense : {"<html>", R"({"uid":77})", R"({"uid":"seven","hash":"Key"})"}) {
        reply = nonsense;
        Fenlow::startSession();
        expectSent("GET /tallyhub/site/create HTTP", "");
        EXPECT_EQ(Fenlow::getUserId(), -1) << nonsense;
    }
    reply = R"({"uid":"77","hash":"Key"})";
    Fenlow::startSession();
    expectSent("GET /tallyhub/site/create HTTP", "");
    EXPECT_EQ(Fenlow::getUserId(), 77);
    EXPECT_EQ(given, 1);

    setenv("FERNWICK_MONEY_TOOLS_KEY", "secret", 1);
    EXPECT_EQ(Fenlow::getMoneyToolsUrl(), server.url + "/tallyhub/site/moneyTools/77/0a8496a09ed2155c");
    // As another program enciphers it.
    for (const int status : {500, 200}) {
        reply = Server::reply(status, "");
        Fenlow::sendFacebookCustomAudienceId("ad");
        expectSent("POST /tallyhub/site/facebookCustomAudienceMobileAdID/77 HTTP",
            "kL0W8cdrvwHCaxVBA5R4t2w5bgpwfxrtEqAvzh/OKRysEP+rd0sLvuIr");
    }
    Fenlow::startSession();
    Fenlow::sendFacebookCustomAudienceId("ad");
    Network::answer();
    EXPECT_TRUE(server.requests.empty()) << "once is enough";

    Fenlow::clearSo();
    EXPECT_EQ(Fenlow::getUserId(), -1);
    Fenlow::startSession();
    expectSent("GET /tallyhub/site/create HTTP", "");
}

TEST_F(Maker, answersWhatThePlayerSendsByHand)
{
    const struct {
        std::string reply, error;
    } CASES[] = {
        {R"({"status":0})", ""},
        {R"({"status":1,"error":"We know you already."})", "We know you already."},
        {"<html>", "Error connecting to server."},
        {Server::reply(500, R"({"status":0})"), "Error connecting to server."},
    };
    std::string heard;
    for (const auto& test : CASES) {
        reply = test.reply;
        Fenlow::sendEmail("Mei@example.org", [&](const std::string& error) { heard = error; });
        expectSent("POST /tallyhub/site/addEmail HTTP", R"({"email":"Mei@example.org"})");
        EXPECT_EQ(heard, test.error) << test.reply;
    }
    reply = "Thank you";
    Fenlow::sendSavedGameData("pass", "{}", [&](bool isSent, const std::string& text) { heard = isSent ? text : ""; });
    expectSent("POST /tallyhub/site/sendSavedGameData HTTP", "password=pass&user_id=-1&data=%7B%7D");
    EXPECT_EQ(heard, "Thank you");
}

TEST_F(Maker, numbersLivesWithoutAnyServer)
{
    unsetenv("FERNWICK_WEB_SERVER");
    EXPECT_EQ(Fenlow::getNewGameId(), 1);
    EXPECT_EQ(Fenlow::getNewGameId(), 2);
}
