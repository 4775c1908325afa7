#include "online/ConnectionUtil.h"

#include "base/Settings.h"
#include "base/Text.h"
#include "stage/Reachability.h"

namespace {

// One that is always there, or else the maker's server itself.
std::string testAddress()
{
    const std::string address = setting("TEST_ADDRESS");
    return address.empty() ? ConnectionUtil::serverAddress("/") : address;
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
    const std::string server = setting("WEB_SERVER");
    if (server.empty())
        return {};
    return (contains(server, "://") ? server : "https://" + server) + path;
}
