#pragma once
#include "base/Signal.h"
#include "stage/Http.h"

#include <optional>

// Asks a server once and tells how it went, at most once.
class APIRequest : public Listener {
public:
    static constexpr const char* GET = "GET";
    static constexpr const char* POST = "POST";
    static constexpr const char* PUT = "PUT";
    using Handler = std::function<void(const std::string& reply)>;

    explicit APIRequest(std::string url, std::string method = GET, Http::Fields variables = {});

    void setOnSuccessHandler(Handler handler) { _onSuccess = std::move(handler); }
    void setOnFailHandler(Handler handler) { _onFail = std::move(handler); } // with what came along, if anything did
    void load();

private:
    void finish(const Http::Reply& reply);

    std::string _url, _method;
    Http::Fields _variables;
    Handler _onSuccess, _onFail;
};
