#include "online/APIRequest.h"

APIRequest::APIRequest(std::string url, std::string method, Http::Fields variables)
    : _url(std::move(url))
    , _method(std::move(method))
    , _variables(std::move(variables))
{
}

void APIRequest::load()
{
    Http::Request request{.url = _url, .method = _method};
    const std::string variables = Http::formBody(_variables);
    if (_method != GET) {
        request.body = variables;
        request.headers = {{"Content-Type", "application/x-www-form-urlencoded"}};
    } else if (!variables.empty()) {
        request.url += (_url.find('?') == std::string::npos ? "?" : "&") + variables;
    }
    Http::send(request, [this, alive = lifetime()](const Http::Reply& reply) {
        if (!alive.expired())
            finish(reply);
    });
}

void APIRequest::finish(const Http::Reply& reply)
{
    const Handler onSuccess = std::exchange(_onSuccess, nullptr);
    const Handler onFail = std::exchange(_onFail, nullptr);
    // Whoever is told may let go of the request.
    if (const Handler& handler = reply.result == Http::Reply::COMPLETED ? onSuccess : onFail)
        handler(reply.body);
}
