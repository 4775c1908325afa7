#include "stage/Http.h"

#include "base/Text.h"

#include <curl/curl.h>

#include <cstring>
#include <utility>

namespace {

struct Transfer {
    CURL* handle = nullptr;
    curl_slist* headers = nullptr;
    std::string body;
    Http::Reply reply;
    std::function<void(const Http::Reply&)> onReply;

    ~Transfer()
    {
        curl_easy_cleanup(handle);
        curl_slist_free_all(headers);
    }
};

std::vector<std::unique_ptr<Transfer>>& transfers()
{
    static auto& all = *new std::vector<std::unique_ptr<Transfer>>;
    return all;
}

CURLM* line()
{
    static CURLM* const multi = [] {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        return curl_multi_init();
    }();
    return multi;
}

std::size_t receive(char* bytes, std::size_t size, std::size_t count, void* text)
{
    constexpr std::size_t MOST = 1 << 20;
    auto& body = *static_cast<std::string*>(text);
    if (body.size() + size * count > MOST)
        return 0; // which ends the transfer
    body.append(bytes, size * count);
    return size * count;
}

// Tells curl what to ask. It reads from the transfer, and writes into it, until
// there is an answer.
void describe(const Http::Request& request, Transfer& transfer)
{
    CURL* handle = transfer.handle;
    curl_easy_setopt(handle, CURLOPT_URL, request.url.c_str());
    curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    // What is meant for this computer may be a password: no proxy gets to read it.
    if (!lowerCase(request.url).starts_with("https") && Http::isPrivate(request.url))
        curl_easy_setopt(handle, CURLOPT_PROXY, "");
    curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(handle, CURLOPT_TIMEOUT_MS, std::max(1L, long(request.timeout * 1000)));
    // Who gives up must not wait for a network that doesn't know the address.
    curl_easy_setopt(handle, CURLOPT_QUICK_EXIT, 1L);
    curl_easy_setopt(handle, CURLOPT_ACCEPT_ENCODING, "");
    curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, receive);
    curl_easy_setopt(handle, CURLOPT_WRITEDATA, &transfer.reply.body);
    // Headers may hold keys that are for this server only.
    curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, request.headers.empty() ? 1L : 0L);
    curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 5L);
    if (request.method == "HEAD") {
        curl_easy_setopt(handle, CURLOPT_NOBODY, 1L);
    } else if (request.method != "GET") {
        transfer.body = request.body;
        curl_easy_setopt(handle, CURLOPT_POSTFIELDS, transfer.body.data());
        curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(transfer.body.size()));
        if (request.method != "POST")
            curl_easy_setopt(handle, CURLOPT_CUSTOMREQUEST, request.method.c_str());
        transfer.headers = curl_slist_append(transfer.headers, "Expect:");
    }
    for (const auto& [name, value] : request.headers)
        transfer.headers = curl_slist_append(transfer.headers, (name + ": " + value).c_str());
    curl_easy_setopt(handle, CURLOPT_HTTPHEADER, transfer.headers);
}

}

bool Http::isWebAddress(const std::string& url)
{
    const std::string start = lowerCase(url.substr(0, 8));
    return start.starts_with("http://") || start.starts_with("https://");
}

bool Http::isPrivate(const std::string& url)
{
    const std::unique_ptr<CURLU, void (*)(CURLU*)> parts(curl_url(), curl_url_cleanup);
    const auto part = [&](CURLUPart which) {
        char* text = nullptr;
        curl_url_get(parts.get(), which, &text, 0);
        const std::string result = text ? text : "";
        curl_free(text);
        return result;
    };
    if (curl_url_set(parts.get(), CURLUPART_URL, url.c_str(), 0) != CURLUE_OK)
        return false;
    const std::string host = lowerCase(part(CURLUPART_HOST));
    return part(CURLUPART_SCHEME) == "https" || host == "localhost" || host == "127.0.0.1" || host == "[::1]";
}

void Http::send(const Request& request, std::function<void(const Reply&)> onReply)
{
    auto transfer = std::make_unique<Transfer>();
    transfer->onReply = std::move(onReply);
    // One that can't be sent has its answer ready; it is given with the others.
    if (!request.url.empty() && !isWebAddress(request.url)) {
        transfer->reply.result = Reply::SECURITY_ERROR;
    } else if (!request.url.empty() && (transfer->handle = curl_easy_init())) {
        describe(request, *transfer);
        if (curl_multi_add_handle(line(), transfer->handle) != CURLM_OK)
            curl_easy_cleanup(std::exchange(transfer->handle, nullptr));
    }
    transfers().push_back(std::move(transfer));
}

std::string Http::formBody(const Fields& fields)
{
    const auto escaped = [](const std::string& text) {
        std::string result;
        for (const unsigned char c : text) {
            constexpr auto HEX = "0123456789ABCDEF";
            if (std::isalnum(c) || std::strchr("-_.*", c))
                result += char(c);
            else if (c == ' ')
                result += '+';
            else
                result += {'%', HEX[c >> 4], HEX[c & 15]};
        }
        return result;
    };
    std::string body;
    for (const auto& [name, value] : fields)
        body += (body.empty() ? "" : "&") + escaped(name) + "=" + escaped(value);
    return body;
}

bool Http::isBusy()
{
    return !transfers().empty();
}

void Http::poll()
{
    if (!isBusy())
        return;
    int running = 0;
    curl_multi_perform(line(), &running);
    std::vector<std::unique_ptr<Transfer>> finished;
    const auto finish = [&](auto transfer) {
        finished.push_back(std::move(*transfer));
        return transfers().erase(transfer);
    };
    for (auto transfer = transfers().begin(); transfer != transfers().end();)
        transfer = (*transfer)->handle ? transfer + 1 : finish(transfer);
    int left = 0;
    while (CURLMsg* message = curl_multi_info_read(line(), &left)) {
        if (message->msg != CURLMSG_DONE)
            continue;
        const CURLcode result = message->data.result;
        const auto transfer = std::find_if(transfers().begin(), transfers().end(),
            [&](const auto& one) { return one->handle == message->easy_handle; });
        curl_multi_remove_handle(line(), message->easy_handle);
        if (transfer == transfers().end())
            continue;
        Reply& reply = (*transfer)->reply;
        long status = 0;
        curl_easy_getinfo((*transfer)->handle, CURLINFO_RESPONSE_CODE, &status);
        reply.status = int(status);
        reply.result = result == CURLE_OK && status >= 200 && status < 300 ? Reply::COMPLETED
            : result == CURLE_UNSUPPORTED_PROTOCOL                         ? Reply::SECURITY_ERROR
                                                                           : Reply::IO_ERROR;
        finish(transfer);
    }
    for (const auto& transfer : finished) {
        if (transfer->onReply)
            transfer->onReply(transfer->reply);
    }
}

void Http::close()
{
    for (const auto& transfer : transfers()) {
        if (transfer->handle)
            curl_multi_remove_handle(line(), transfer->handle);
    }
    transfers().clear();
}
