#pragma once
#include <arpa/inet.h>
#include <functional>
#include <string>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>
#include <vector>

// A server on this computer. It answers every request with what `answer` makes
// of it (a body, or a whole reply that begins with "HTTP"), and keeps what it
// was sent.
class Server {
public:
    using Answer = std::function<std::string(const std::string& request)>;

    explicit Server(Answer answer)
        : _answer(std::move(answer))
        , _socket(socket(AF_INET, SOCK_STREAM, 0))
    {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        bind(_socket, reinterpret_cast<sockaddr*>(&address), size);
        listen(_socket, 8);
        getsockname(_socket, reinterpret_cast<sockaddr*>(&address), &size);
        url = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
        _thread = std::thread([this] { serve(); });
    }
    explicit Server(const std::string& answer)
        : Server([answer](const std::string&) { return answer; })
    {
    }
    ~Server()
    {
        shutdown(_socket, SHUT_RDWR);
        _thread.join();
        ::close(_socket);
    }

    static std::string reply(int status, const std::string& body)
    {
        return "HTTP/1.1 " + std::to_string(status)
            + " As it is\r\nConnection: close\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
    }

    std::string url;
    std::vector<std::string> requests; // read them once the answer is there

private:
    void serve()
    {
        for (int client; (client = accept(_socket, nullptr, nullptr)) >= 0; ::close(client)) {
            char buffer[8192];
            const auto count = read(client, buffer, sizeof buffer);
            requests.emplace_back(buffer, std::size_t(std::max<ssize_t>(count, 0)));
            std::string reply = _answer(requests.back());
            if (!reply.starts_with("HTTP"))
                reply = Server::reply(200, reply);
            send(client, reply.data(), reply.size(), MSG_NOSIGNAL);
        }
    }

    Answer _answer;
    int _socket;
    std::thread _thread;
};
