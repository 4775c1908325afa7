#include "stage/Reachability.h"

#include "stage/Http.h"

void Reachability::start()
{
    if (_isRunning || _url.empty())
        return;
    _isRunning = true;
    ask();
}

void Reachability::ask()
{
    const std::weak_ptr<void> alive = lifetime();
    Http::send({.url = _url, .method = "HEAD"}, [this, alive](const Http::Reply& reply) {
        if (alive.expired())
            return;
        const bool isReachable = reply.status != 0; // whatever it says, it is there
        _timer.reset(isReachable ? 60 : 5);
        _timer.setOnTick([this] { ask(); });
        _timer.start();
        if (std::exchange(_isReachable, isReachable) != isReachable)
            changedSignal.dispatch();
    });
}
