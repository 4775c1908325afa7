#pragma once
#include "base/Signal.h"
#include "base/Timer.h"

#include <string>

// Watches whether an address answers. Until the first answer it doesn't; an
// empty address never does.
class Reachability : public Listener {
public:
    explicit Reachability(std::string url)
        : _url(std::move(url))
    {
    }

    void start(); // one that runs goes on
    bool isReachable() const { return _isReachable; }

    Signal<> changedSignal;

private:
    void ask();

    std::string _url;
    bool _isReachable = false, _isRunning = false;
    Timer _timer;
};
