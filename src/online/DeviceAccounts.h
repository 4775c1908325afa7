#pragma once
#include "stage/Http.h"

// The accounts of a game without a server: kept on this device, where they
// answer the requests of Parse just as a server would.
class DeviceAccounts {
public:
    DeviceAccounts() = delete;

    static constexpr const char* NOT_KEPT
        = "Nothing can be kept on this device. It is full, or the game may not write to its folder.";

    static Http::Reply answer(const Http::Request& request);
};
