#include "base/Timer.h"
#include "base/AnimationClock.h"

#include <gtest/gtest.h>

namespace {

struct TimerTest : testing::Test {
    void wait(int tenths)
    {
        for (int i = 0; i < tenths; ++i)
            AnimationClock::instance().advance(0.1000001);
    }
    int ticks = 0, completions = 0;
    void listen(Timer& timer)
    {
        timer.setOnTick([this] { ++ticks; });
        timer.setOnComplete([this] { ++completions; });
    }
};

TEST_F(TimerTest, ticksItsCountThenCompletes)
{
    Timer timer(0.5, 2);
    listen(timer);
    timer.start();
    EXPECT_EQ(ticks, 0);
    wait(5);
    EXPECT_EQ(ticks, 1);
    EXPECT_TRUE(timer.isPlaying());
    wait(20);
    EXPECT_EQ(ticks, 2);
    EXPECT_EQ(completions, 1);
    EXPECT_FALSE(timer.isPlaying());
}

TEST_F(TimerTest, aPauseKeepsTheTimeThatHasRun)
{
    Timer timer(1);
    listen(timer);
    timer.start();
    wait(6);
    timer.pause();
    wait(50);
    EXPECT_EQ(ticks, 0);
    timer.resume();
    wait(4);
    EXPECT_EQ(ticks, 1);
}

TEST_F(TimerTest, mayBeStoppedRestartedOrDestroyedFromItsOwnCallbacks)
{
    Timer stopped(0.1, 0);
    stopped.setOnTick([&] { ++ticks, stopped.stop(); });
    stopped.start();
    Timer again(0.1);
    again.setOnComplete([&] {
        again.reset(0.1);
        listen(again);
        again.start();
    });
    again.start();
    auto destroyed = std::make_unique<Timer>(0.1, 0);
    destroyed->setOnTick([&] { destroyed.reset(); });
    destroyed->start();
    wait(10);
    EXPECT_EQ(ticks, 2);
    EXPECT_EQ(completions, 1);
    EXPECT_FALSE(destroyed);
}

}
