#include "online/News.h"

#include "base/Constants.h"
#include "online/ConnectionUtil.h"

News::News(Handler onResult, Handler onFail)
    : AutomaticRetryCall(std::move(onResult), std::move(onFail), address())
{
}

std::string News::address()
{
    const bool isPublic = Constants::BUILD == Constants::BUILD_PRODUCTION;
    return ConnectionUtil::serverAddress(isPublic ? "/news_ticker_prod" : "/news_ticker_test");
}
