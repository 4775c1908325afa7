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
    static auto& monitor = *new Reachability(testAddress());
    return monitor;
}

void tell()
{
    if (ConnectionUtil::isConnected())
        ConnectionUtil::connectedSignal().dispatch();
}

}

void ConnectionUtil::startMonitor()
{
    if (isConnected()) {
        tell();
        return;
    }
    static const bool IS_HEARD = (monitor().changedSignal.add(tell), true);
    (void)IS_HEARD;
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
