#pragma once
#include "online/AutomaticRetryCall.h"

// Fetches what the ticker in the menus tells.
class News : public AutomaticRetryCall {
public:
    struct Item {
        std::string message, link; // a whole web address, or empty
    };

    explicit News(Handler onResult, Handler onFail = {});

    static std::string address(); // empty when no server is set
    // What a reply tells; nothing at all where any of it isn't fit to be shown.
    static std::optional<std::vector<Item>> read(const std::string& reply);
};
