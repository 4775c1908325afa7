#include "base/Signal.h"

#include <gtest/gtest.h>

namespace {

struct Ear : Listener {
    std::vector<int> heard;
    void hear(int value) { heard.push_back(value); }
};

TEST(Signal, callsInTheOrderOfAdding)
{
    Signal<> signal;
    std::string calls;
    for (const char name : {'a', 'b', 'c'})
        signal.addForever([&calls, name] { calls += name; });
    signal.dispatch();
    EXPECT_EQ(calls, "abc");
}

TEST(Signal, holdsAnOwnerAndItsMethodOnce)
{
    Signal<int> signal;
    Ear first, second;
    signal.add(&first, &Ear::hear);
    signal.add(&first, &Ear::hear);
    signal.add(&second, &Ear::hear);
    signal.dispatch(1);
    signal.remove(&first, &Ear::hear);
    signal.dispatch(2);
    EXPECT_EQ(first.heard, std::vector{1});
    EXPECT_EQ(second.heard, (std::vector{1, 2}));
}

TEST(Signal, aDispatchGoesByTheListAsItStood)
{
    Signal<int> signal;
    Ear removed, added;
    signal.addForever([&](int) {
        signal.remove(&removed, &Ear::hear);
        signal.add(&added, &Ear::hear);
    });
    signal.add(&removed, &Ear::hear);
    signal.dispatch(1);
    EXPECT_EQ(removed.heard, std::vector{1});
    EXPECT_TRUE(added.heard.empty());
    signal.dispatch(2);
    EXPECT_EQ(removed.heard, std::vector{1});
    EXPECT_EQ(added.heard, std::vector{2});
}

TEST(Signal, aDeadOwnerHearsNothing)
{
    Signal<int> signal;
    auto ear = std::make_unique<Ear>();
    signal.addForever([&](int) { ear.reset(); });
    signal.add(ear.get(), &Ear::hear);
    signal.dispatch(1);
    EXPECT_EQ(signal.numListeners(), 1);
}

TEST(Signal, aOnceListenerIsGoneBeforeItsCallAndMayComeBack)
{
    Signal<int> signal;
    Listener owner;
    int calls = 0;
    std::function<void(int)> again = [&](int) {
        if (++calls < 3)
            signal.addOnce(&owner, again);
    };
    signal.addOnce(&owner, again);
    for (int i = 0; i < 5; ++i)
        signal.dispatch(i);
    EXPECT_EQ(calls, 3);
}

TEST(Signal, aCallbackIsSilentAfterItsOwnersDeath)
{
    int calls = 0;
    auto owner = std::make_unique<Listener>();
    const std::function<void(int)> call = whileAlive(owner.get(), [&](int value) { calls += value; });
    call(1);
    owner.reset();
    call(10);
    EXPECT_EQ(calls, 1);
}

TEST(Signal, aListenerMayDestroyTheSender)
{
    auto signal = std::make_unique<Signal<int>>();
    Ear last;
    signal->addForever([&](int) { signal.reset(); });
    signal->add(&last, &Ear::hear);
    signal->dispatch(1);
    EXPECT_EQ(last.heard, std::vector{1});
}

}
