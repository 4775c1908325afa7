#include "online/Parse.h"

#include "base/LocalRecords.h"

#include "tests/online/Network.h"

namespace {

// Keeps every text that is written to the device.
struct Disk : LocalRecordsInMemory {
    static inline std::string written;
    bool write(const std::string& record, const std::string& key, const std::string& text) override
    {
        written += text + "\n";
        return LocalRecordsInMemory::write(record, key, text);
    }
};

struct AccountOnTheDevice : testing::Test {
    AccountOnTheDevice()
    {
        Disk::written.clear();
        LocalRecords::use(std::make_unique<Disk>());
        Parse::signUp("Mei@Example.org", "Secret1", {{"email", "Mei@Example.org"}, {"name", "Mei"}}, hear);
    }
    ~AccountOnTheDevice() override { LocalRecords::use(std::make_unique<LocalRecordsInMemory>()); }

    Parse::Answer answer;
    Parse::Handler hear = [this](const Parse::Answer& given) { answer = given; };
};

}

TEST_F(AccountOnTheDevice, isOpenedOnceAndThenWithItsPasswordOnly)
{
    EXPECT_TRUE(answer.isGood);
    EXPECT_TRUE(Parse::isLoggedIn());
    EXPECT_EQ(Parse::getName(), "Mei");

    Parse::logout();
    EXPECT_FALSE(Parse::isLoggedIn());
    Parse::signUp("MEI@example.org", "Another1", {}, hear);
    EXPECT_EQ(answer.error, "Account already exists for this username.");
    Parse::signUp("other@example.org", "Another1", {{"email", "mei@example.org"}}, hear);
    EXPECT_EQ(answer.error, "Account already exists for this email address.");
    for (const char* password : {"secret1", "", "Another1"}) {
        Parse::login("mei@example.org", password, hear);
        EXPECT_EQ(answer.error, "Invalid username/password.");
    }
    EXPECT_FALSE(Parse::isLoggedIn());

    Parse::login("mei@EXAMPLE.org", "Secret1", hear);
    EXPECT_TRUE(answer.isGood);
    EXPECT_TRUE(Parse::isLoggedIn());
    EXPECT_EQ(Parse::getName(), "Mei");
    EXPECT_EQ(Disk::written.find("Secret1"), std::string::npos);
}

TEST_F(AccountOnTheDevice, keepsARecordForItsOwnerAlone)
{
    Parse::updateUser({{"location", "Singapore"}, {"name", nullptr}, {"password", "Secret2"}}, hear);
    EXPECT_TRUE(answer.isGood) << answer.error;
    Parse::getUser(hear);
    EXPECT_EQ(answer.record["location"], "Singapore");
    EXPECT_EQ(answer.record["email"], "mei@example.org");
    EXPECT_FALSE(answer.record.contains("name"));
    EXPECT_FALSE(answer.record.contains("password"));
    EXPECT_EQ(Disk::written.find("Secret2"), std::string::npos);

    ASSERT_TRUE(LocalRecords::instance().write("Parse", "sessionToken", "of yesterday"));
    Parse::updateUser({{"location", "Johor"}}, hear);
    EXPECT_EQ(answer.error, "Invalid session token");
    Parse::logout();
    Parse::updateUser({{"location", "Johor"}}, hear);
    EXPECT_EQ(answer.error, "Permission denied");
    Parse::getUser(hear);
    EXPECT_EQ(answer.error, "Object not found.");
}

TEST_F(AccountOnTheDevice, saysThatItCantSendAMail)
{
    Parse::requestPasswordReset("mei@example.org", hear);
    EXPECT_FALSE(answer.isGood);
    EXPECT_NE(answer.error.find("can't send mail"), std::string::npos);
}

namespace {

struct AccountOnAServer : testing::Test {
    AccountOnAServer()
    {
        LocalRecords::use(std::make_unique<LocalRecordsInMemory>());
        setenv("FERNWICK_ACCOUNTS_SERVER", (server.url + "/").c_str(), 1);
        setenv("FERNWICK_ACCOUNTS_APP_ID", "app", 1);
        setenv("FERNWICK_ACCOUNTS_KEY", "key", 1);
        Network::connect(true);
    }
    ~AccountOnAServer() override
    {
        for (const char* name : {"SERVER", "APP_ID", "KEY"})
            unsetenv((std::string{"FERNWICK_ACCOUNTS_"} + name).c_str());
    }

    std::string reply;
    Server server{[this](const std::string&) { return reply; }};
    Parse::Answer answer;
    Parse::Handler hear = [this](const Parse::Answer& given) { answer = given; };
};

constexpr const char* NO_CONNECTION = "Error connecting to server.";

}

TEST_F(AccountOnAServer, isOpenedAndReadWithTheKeysOfTheGameAndTheSessionOfThePlayer)
{
    reply = Server::reply(201, R"({"objectId":"o1","createdAt":"2014-06-01T08:30:00Z","sessionToken":"t1"})");
    Parse::signUp("Mei@Example.org", "Secret1", {{"email", "Mei@Example.org"}, {"name", "Mei"}}, hear);
    Network::answer();
    EXPECT_TRUE(answer.isGood) << answer.error;
    EXPECT_EQ(Parse::getName(), "Mei");
    reply = R"({"objectId":"o1","location":"Singapore"})";
    Parse::getUser(hear);
    Network::answer();
    EXPECT_EQ(answer.record["location"], "Singapore");
    Parse::act1Complete();
    Network::answer();

    const std::string &signUp = server.requests.at(0), &read = server.requests.at(1);
    EXPECT_TRUE(signUp.starts_with("POST /1/users HTTP")) << signUp;
    EXPECT_NE(signUp.find("X-Parse-Application-Id: app\r\nX-Parse-REST-API-Key: key\r\n"), std::string::npos);
    EXPECT_TRUE(signUp.ends_with(
        R"({"email":"mei@example.org","name":"Mei","password":"Secret1","username":"mei@example.org"})"))
        << signUp;
    EXPECT_TRUE(read.starts_with("GET /1/users/o1 HTTP")) << read;
    EXPECT_NE(read.find("X-Parse-Session-Token: t1\r\n"), std::string::npos) << read;
    EXPECT_TRUE(server.requests.at(2).starts_with("POST /1/functions/act1Complete HTTP"));
    EXPECT_TRUE(server.requests.at(2).ends_with(R"({"id":"o1"})"));
}

TEST_F(AccountOnAServer, saysWhyNobodyGotIn)
{
    const std::string endless = R"({"error":")" + std::string(10000, '?') + R"("})";
    const std::string bottomless = R"({"error":)" + std::string(100000, '[') + std::string(100000, ']') + "}";
    const struct {
        int status;
        const char* body;
        const char* error;
    } CASES[] = {
        {404, R"({"code":101,"error":"Invalid username/password."})", "Invalid username/password."},
        {403, R"({"error":"unauthorized"})", "unauthorized"},
        {200, R"({"error":"no session, but good news"})", NO_CONNECTION},
        {200, R"([{"sessionToken":"t1"}])", NO_CONNECTION},
        {200, "<html>", NO_CONNECTION},
        {200, "", NO_CONNECTION},
        {302, R"({"sessionToken":"t1"})", NO_CONNECTION},
        {500, R"({"error":{"text":"?"}})", NO_CONNECTION},
        {500, endless.c_str(), NO_CONNECTION},
        {500, bottomless.c_str(), NO_CONNECTION},
    };
    for (const auto& test : CASES) {
        reply = Server::reply(test.status, test.body);
        Parse::login("mei@example.org", "Secret1", hear);
        Network::answer();
        EXPECT_FALSE(answer.isGood) << test.body;
        EXPECT_EQ(answer.error, test.error) << test.body;
        EXPECT_FALSE(Parse::isLoggedIn());
    }
    Network::connect(false);
    answer = {};
    Parse::login("mei@example.org", "Secret1", hear);
    EXPECT_EQ(answer.error, NO_CONNECTION) << "at once";
}

TEST_F(AccountOnAServer, greetsNobodyByAnOlderName)
{
    reply = Server::reply(500, "");
    Parse::signUp("mei@example.org", "Secret1", {{"name", "Mei"}}, hear);
    Network::answer();
    reply = R"({"objectId":"o1","sessionToken":"t1"})";
    Parse::login("mei@example.org", "Secret1", hear);
    Network::answer();
    EXPECT_TRUE(Parse::isLoggedIn());
    EXPECT_EQ(Parse::getName(), "");
}
