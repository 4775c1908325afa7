#pragma once
#include "online/APIRequest.h"

#include <memory>

// A request that tries again, at once, before it gives up. It begins when it
// is made, and must live until it has an answer: nobody hears one that died.
class AutomaticRetryCall {
public:
    using Handler = APIRequest::Handler;

    AutomaticRetryCall(Handler onResult, Handler onFail, std::string url, std::string method = APIRequest::GET,
        Http::Fields variables = {}, int maxRetries = 1);
    virtual ~AutomaticRetryCall() = default;

    void destroy(); // nobody wants the answer any more

private:
    void attempt();
    void finish(Handler handler, const std::string& reply);

    Handler _onResult, _onFail;
    std::string _url, _method;
    Http::Fields _variables;
    int _retriesLeft;
    std::unique_ptr<APIRequest> _request;
};
