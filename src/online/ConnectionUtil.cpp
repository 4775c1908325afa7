#include "online/ConnectionUtil.h"

#include "base/Settings.h"
#include "base/Text.h"
#include "stage/Reachability.h"

namespace {

std::string addressOf(const char* server, const std::string& path)
{
    const std::string address = setting(server);
    if (address.empty())
        return {};
    return (contains(address, "://") ? address : "https://" + address) + path;
}

// One that is always there, or else a server of the game itself.
std::string testAddress()
{
    for (const char* server : {"TEST_ADDRESS", "WEB_SERVER", "ACCOUNTS_SERVER"}) {
        if (const std::string address = addressOf(server, "/"); !address.empty())
            return address;
    }
    return {};
}

Reachability& monitor()
{
    static Reachability& monitor = []() -> Reachability& {
        auto& made = *new Reachability(testAddress());
        made.changedSignal.addForever([] {
            if (ConnectionUtil::isConnected())
                ConnectionUtil::connectedSignal().dispatch();
        });
        return made;
    }();
    return monitor;
}

}

void ConnectionUtil::startMonitor()
{
    if (isConnected())
        connectedSignal().dispatch();
    else
        monitor().start();
}

bool ConnectionUtil::isConnected()
{
    return monitor().isReachable();
}

Signal<>& ConnectionUtil::connectedSignal()
{
    static auto& signal = *new Signal<>;
    return signal;
}

std::string ConnectionUtil::serverAddress(const std::string& path)
{
    return addressOf("WEB_SERVER", path);
}

std::string ConnectionUtil::accountsAddress(const std::string& path)
{
    return addressOf("ACCOUNTS_SERVER", path);
}
