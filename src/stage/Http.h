#pragma once
#include <functional>
#include <string>
#include <utility>
#include <vector>

// Asks servers, several at once, while the game goes on. Only http and https.
class Http {
public:
    using Fields = std::vector<std::pair<std::string, std::string>>;

    struct Request {
        std::string url;
        std::string method = "GET"; // or HEAD, POST, PUT
        Fields headers = {}; // sent in this order
        std::string body = {};
        double timeout = 30; // seconds, for all of it
    };
    struct Reply {
        enum Result { COMPLETED, IO_ERROR, SECURITY_ERROR };
        Result result = IO_ERROR; // a status of 400 and above is an error too, and so is a body above 1 MB
        int status = 0; // 0: no server answered
        std::string body = {};
    };

    // Exactly one answer, always, and never before the call has returned.
    static void send(const Request& request, std::function<void(const Reply&)> onReply);

    static bool isWebAddress(const std::string& url); // http or https
    static bool isPrivate(const std::string& url); // encrypted, or never leaves this computer
    static std::string formBody(const Fields& fields); // a=1&b=two+words

    static bool isBusy(); // somebody waits for an answer
    static void poll(); // once a frame, by the device
    static void close(); // forgets what is still under way
};
