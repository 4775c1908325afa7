#include "stage/Http.h"
#include "stage/Reachability.h"
#include "tests/robot/Server.h"

#include <chrono>
#include <netdb.h>
#include <thread>

// The network of these tests takes its time to say that it knows nobody.
extern "C" int getaddrinfo(const char*, const char*, const addrinfo*, addrinfo**)
{
    std::this_thread::sleep_for(std::chrono::seconds(4));
    return EAI_AGAIN;
}

static Http::Reply ask(const Http::Request& request)
{
    int answers = 0;
    Http::Reply reply;
    Http::send(request, [&](const Http::Reply& given) {
        ++answers;
        reply = given;
    });
    EXPECT_EQ(answers, 0) << "never before the call has returned";
    while (Http::isBusy()) {
        Http::poll();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    EXPECT_EQ(answers, 1);
    return reply;
}

TEST(Requests, carryTheirHeadersAndBodyAndBringTheReply)
{
    Http::Reply reply;
    std::string request;
    {
        Server server("HTTP/1.1 201 Created\r\nContent-Length: 2\r\n\r\n{}");
        reply = ask({server.url + "/1/users", "PUT", {{"X-Key", "k"}, {"Content-Type", "application/json"}},
            "{\"name\":\"Mei\"}"});
        request = server.requests.at(0);
    }
    EXPECT_EQ(reply.result, Http::Reply::COMPLETED);
    EXPECT_EQ(reply.status, 201);
    EXPECT_EQ(reply.body, "{}");
    EXPECT_TRUE(request.starts_with("PUT /1/users HTTP/1.1\r\n")) << request;
    EXPECT_NE(request.find("X-Key: k\r\nContent-Type: application/json\r\n"), std::string::npos) << request;
    EXPECT_TRUE(request.ends_with("\r\n\r\n{\"name\":\"Mei\"}")) << request;
}

TEST(Requests, thatFailSaySoOnceAndStillBringWhatTheServerSaid)
{
    {
        Server server("HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\nnone");
        const Http::Reply reply = ask({server.url});
        EXPECT_EQ(reply.result, Http::Reply::IO_ERROR);
        EXPECT_EQ(reply.status, 404);
        EXPECT_EQ(reply.body, "none");
    }
    {
        Server silent([](const std::string&) {
            std::this_thread::sleep_for(std::chrono::milliseconds(400));
            return "";
        });
        EXPECT_EQ(ask({.url = silent.url, .timeout = 0.1}).result, Http::Reply::IO_ERROR);
    }
    EXPECT_EQ(ask({"http://127.0.0.1:1/"}).status, 0);
    EXPECT_EQ(ask({"http://"}).result, Http::Reply::IO_ERROR);
    EXPECT_EQ(ask({""}).result, Http::Reply::IO_ERROR);
    EXPECT_EQ(ask({"file:///etc/passwd"}).result, Http::Reply::SECURITY_ERROR);
}

TEST(Requests, holdNobodyUpWhereTheNetworkIsDead)
{
    const auto started = std::chrono::steady_clock::now();
    EXPECT_EQ(ask({.url = "http://example.org/", .timeout = 0}).result, Http::Reply::IO_ERROR);
    EXPECT_EQ(ask({.url = "http://example.org/", .timeout = 0.1}).result, Http::Reply::IO_ERROR);
    EXPECT_LT(std::chrono::steady_clock::now() - started, std::chrono::seconds(3));
}

TEST(Requests, tellWhenAnAddressCanBeReached)
{
    const std::string tooLong(2'000'000, ' ');
    for (const std::string& answer : {std::string{"HTTP/1.1 503 Busy\r\nContent-Length: 0\r\n\r\n"}, tooLong}) {
        Server server(answer);
        Reachability reachability(server.url);
        int changes = 0;
        reachability.changedSignal.addForever([&] { ++changes; });
        reachability.start();
        reachability.start();
        EXPECT_FALSE(reachability.isReachable());
        while (Http::isBusy())
            Http::poll();
        EXPECT_TRUE(reachability.isReachable());
        EXPECT_EQ(changes, 1);
        EXPECT_TRUE(server.requests.at(0).starts_with("HEAD ")) << "nobody pays for a page every minute";
    }
    Server server(tooLong);
    const Http::Reply reply = ask({server.url});
    EXPECT_EQ(reply.result, Http::Reply::IO_ERROR);
    EXPECT_LE(reply.body.size(), 1u << 20);
}

TEST(Requests, toThisComputerDontLeaveIt)
{
    Server server("{}"), proxy("{}");
    setenv("http_proxy", proxy.url.c_str(), 1);
    ask({server.url + "/1/login", "POST", {}, "a password"});
    unsetenv("http_proxy");
    EXPECT_EQ(server.requests.size(), 1u);
    EXPECT_TRUE(proxy.requests.empty());
}

TEST(Requests, canBeReadOnTheirWayUnlessTheyAreEncrypted)
{
    for (const char* url : {"https://example.org", "HTTPS://example.org/a", "http://localhost:80/1", "http://127.0.0.1",
             "http://[::1]:1337/1"})
        EXPECT_TRUE(Http::isPrivate(url)) << url;
    for (const char* url :
        {"http://example.org", "http://localhost@example.org", "http://127.0.0.1.example.org", "", "x"})
        EXPECT_FALSE(Http::isPrivate(url)) << url;
}

TEST(Requests, formsAreEscaped)
{
    EXPECT_EQ(Http::formBody({{"email", "mei+1@example.org"}, {"name", "Mei & José"}}),
        "email=mei%2B1%40example.org&name=Mei+%26+Jos%C3%A9");
}
