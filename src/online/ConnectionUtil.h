#pragma once
#include "base/Signal.h"

#include <string>

// Can the servers of the game be reached? Not before the first answer, and
// never when no address is set.
class ConnectionUtil {
public:
    ConnectionUtil() = delete;

    static void startMonitor();
    static bool isConnected();
    static Signal<>& connectedSignal(); // reached, again or for the first time

    // The address of a page on the maker's server, and on the one that keeps the
    // accounts; empty when there is none.
    static std::string serverAddress(const std::string& path);
    static std::string accountsAddress(const std::string& path);
};
