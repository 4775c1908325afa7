#include "online/AutomaticRetryCall.h"

AutomaticRetryCall::AutomaticRetryCall(
    Handler onResult, Handler onFail, std::string url, std::string method, Http::Fields variables, int maxRetries)
    : _onResult(std::move(onResult))
    , _onFail(std::move(onFail))
    , _url(std::move(url))
    , _method(std::move(method))
    , _variables(std::move(variables))
    , _retriesLeft(maxRetries)
{
    attempt();
}

void AutomaticRetryCall::destroy()
{
    _onResult = nullptr;
    _onFail = nullptr;
    _retriesLeft = 0;
}

void AutomaticRetryCall::attempt()
{
    _request = std::make_unique<APIRequest>(_url, _method, _variables);
    _request->setOnSuccessHandler([this](const std::string& reply) { finish(_onResult, reply); });
    _request->setOnFailHandler([this](const std::string& reply) {
        if (_retriesLeft > 0) {
            --_retriesLeft;
            attempt();
        } else {
            finish(_onFail, reply);
        }
    });
    _request->load();
}

void AutomaticRetryCall::finish(Handler handler, const std::string& reply)
{
    destroy();
    if (handler)
        handler(reply);
}
