#include "online/ConnectionUtil.h"

#include "base/Log.h"
#include "base/Settings.h"
#include "base/Text.h"
#include "stage/Http.h"
#include "stage/Reachability.h"

namespace {

std::string addressOf(const char* server, const std::string& path)
{
    std::string address = setting(server);
    if (address.empty())
        return {};
    if (!contains(address, "://"))
        address = "https://" + address;
    if (!Http::isPrivate(address)) {
        logWarning(std::string{server} + " is off: everybody could read what is sent there without https");
        return {};
    }
    while (address.ends_with('/'))
        address.pop_back();
    return address + path;
}

// One that is always there, or else a server of the game itself.
std::string testAddress()
{
    std::string address = setting("TEST_ADDRESS");
    for (const char* server : {"WEB_SERVER", "ACCOUNTS_SERVER"}) {
        if (address.empty())
            address = addressOf(server, "/");
    }
    return address;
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
