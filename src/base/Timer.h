#pragma once
#include <functional>
#include <memory>

class Tween;

// Ticks at the end of every interval of the animation clock: every delay and
// every repeated tick of the game. A count of 0 ticks until it is stopped.
class Timer {
public:
    explicit Timer(double seconds = 1, int count = 1);
    Timer(const Timer&) = delete;
    Timer& operator=(const Timer&) = delete;
    ~Timer();

    void reset(double seconds = 1, int count = 1); // forgets both callbacks
    void start(); // a running interval begins again; the count stays
    void pause();
    void resume();
    void stop();
    void destroy() { stop(); }
    bool isPlaying() const { return _isPlaying; }

    void setOnTick(std::function<void()> call) { _onTick = std::move(call); }
    // Called after the timer has cleared itself, so that it may be started anew.
    void setOnComplete(std::function<void()> call) { _onComplete = std::move(call); }

private:
    void clearTween();
    void schedule();
    void tick();

    double _seconds = 0;
    int _intervalsLeft = 0;
    bool _isEndless = false;
    bool _isPlaying = false;
    std::shared_ptr<Tween> _tween;
    std::function<void()> _onTick;
    std::function<void()> _onComplete;
    std::shared_ptr<void> _life = std::make_shared<char>();
};
