#include "online/News.h"

#include "base/Constants.h"
#include "base/Text.h"
#include "life/save/ReadTree.h"
#include "life/save/Variables.h"
#include "online/ConnectionUtil.h"

namespace {

constexpr std::size_t MAX_REPLY = 1 << 17, MAX_ITEMS = 50, MAX_MESSAGE = 500, MAX_LINK = 2000;

// A bare host name will do; any other kind of address will not.
bool isLink(const std::string& link)
{
    const std::string host = link.substr(0, link.find('/'));
    const bool isBare = !host.empty() && std::all_of(host.begin(), host.end(), [](unsigned char c) {
        return std::isalnum(c) || c == '.' || c == '-';
    });
    return link.size() <= MAX_LINK && (isBare || Http::isWebAddress(link));
}

// The ticker has a single line.
std::string inOneLine(std::string message)
{
    std::replace_if(
        message.begin(), message.end(), [](unsigned char c) { return c < ' '; }, ' ');
    return trim(message);
}

}

News::News(Handler onResult, Handler onFail)
    : AutomaticRetryCall(std::move(onResult), std::move(onFail), address())
{
}

std::string News::address()
{
    const bool isPublic = Constants::BUILD == Constants::BUILD_PRODUCTION;
    return ConnectionUtil::serverAddress(isPublic ? "/news_ticker_prod" : "/news_ticker_test");
}

std::optional<std::vector<News::Item>> News::read(const std::string& reply)
{
    if (reply.size() > MAX_REPLY)
        return std::nullopt;
    const Tree feed = readTree(reply);
    const bool isFeed = feed.is_object() && feed.contains("error") && feed["error"] == 0 && feed.contains("data")
        && feed["data"].is_array() && feed["data"].size() <= MAX_ITEMS;
    if (!isFeed)
        return std::nullopt;
    std::vector<Item> items;
    for (const Tree& news : feed["data"]) {
        Item item{inOneLine(textOf(news, "message")), textOf(news, "link")};
        const bool isFit = !item.message.empty() && item.message.size() <= MAX_MESSAGE;
        if (!isFit || (!item.link.empty() && !isLink(item.link)))
            return std::nullopt;
        if (!item.link.empty() && !Http::isWebAddress(item.link))
            item.link = "http://" + item.link;
        items.push_back(std::move(item));
    }
    return items;
}
