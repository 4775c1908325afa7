#pragma once
#include "base/AnimationClock.h"
#include "online/ConnectionUtil.h"
#include "stage/Http.h"
#include "tests/robot/Server.h"

#include <atomic>
#include <gtest/gtest.h>

// The way to the servers, which comes and goes.
struct Network {
    static void answer() // all that is under way
    {
        for (; Http::isBusy(); std::this_thread::sleep_for(std::chrono::milliseconds(1)))
            Http::poll();
    }
    static void connect(bool isUp)
    {
        static std::atomic<bool> isThere;
        static const Server& signpost
            = *new Server([](const std::string&) { return isThere ? "here" : "HTTP is no answer"; });
        isThere = isUp;
        setenv("FERNWICK_TEST_ADDRESS", signpost.url.c_str(), 1);
        ConnectionUtil::startMonitor();
        AnimationClock::instance().advance(60); // when it looks again
        answer();
        ASSERT_EQ(ConnectionUtil::isConnected(), isUp);
    }
};
