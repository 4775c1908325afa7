#include "online/AutomaticRetryCall.h"
#include "tests/robot/Server.h"

#include <thread>

namespace {

// What a call with one retry reports when the server answers like this, and how
// often it asked.
std::string report(const std::vector<std::string>& answers, bool isForgotten = false)
{
    std::size_t asked = 0;
    Server server([&](const std::string&) { return answers.at(asked++); });
    std::string report;
    AutomaticRetryCall call([&](const std::string& reply) { report += "+" + reply; },
        [&](const std::string& reply) { report += "-" + reply; }, server.url);
    if (isForgotten)
        call.destroy();
    while (Http::isBusy()) {
        Http::poll();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return report + " " + std::to_string(asked);
}

}

TEST(AutomaticRetryCall, triesAgainOnceBeforeItGivesUp)
{
    EXPECT_EQ(report({"news"}), "+news 1");
    EXPECT_EQ(report({Server::reply(500, "a"), "news"}), "+news 2");
    EXPECT_EQ(report({Server::reply(500, "a"), Server::reply(500, "b")}), "-b 2");
    EXPECT_EQ(report({Server::reply(500, "a")}, true), " 1");
}
