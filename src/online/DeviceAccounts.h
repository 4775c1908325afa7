#pragma once
#include "stage/Http.h"

// The accounts of a game without a server: kept on this device, where they
// answer the requests of Parse just as a server would.
class DeviceAccounts {
public:
    DeviceAccounts() = delete;

    static Http::Reply answer(const Http::Request& request);
};
