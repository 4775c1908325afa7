#pragma once
#include "online/AutomaticRetryCall.h"

// Fetches what the ticker in the menus tells.
class News : public AutomaticRetryCall {
public:
    explicit News(Handler onResult, Handler onFail = {});

    static std::string address(); // empty when no server is set
};
