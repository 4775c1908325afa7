#include "stage/AssetManager.h"
#include "stage/Device.h"
#include "stage/Mixer.h"
#include "tests/robot/Robot.h"

#include <thread>

TEST(Sounds, lastTheirLengthWithoutALoudspeaker)
{
    Robot robot;
    AssetManager assets;
    assets.enqueue("audio");
    assets.loadQueue({});
    robot.wait(0.1);
    const double seconds = assets.soundLength("UI_Button") / 1000;
    ASSERT_GT(seconds, 0.02);
    EXPECT_EQ(assets.playSound("sfx_none"), nullptr);

    int ends = 0;
    const auto twice = assets.playSound("UI_Button", 0, 1);
    twice->endedSignal.addForever([&] { ++ends; });
    const auto stopped = assets.playSound("UI_Button");
    stopped->endedSignal.addForever([&] { ends += 100; });
    stopped->stop();
    Device::instance().frame(seconds * 1.9);
    EXPECT_EQ(ends, 0);
    Device::instance().frame(seconds * 0.2);
    EXPECT_EQ(ends, 1);
}

// To give its thread a higher rank, SDL asks a service by a library that may leak.
extern "C" const char* __lsan_default_suppressions()
{
    return "leak:libdbus";
}

// SDL's own stand-in for a sound card: real threads, real time.
TEST(Sounds, endWhenTheSoundCardSaysSo)
{
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    Mixer& mixer = Mixer::instance();
    mixer.open();
    mixer.addSound("click", Device::gameFile("audio/UI_Button.ogg"));
    mixer.addSound("music", Device::gameFile("audio/BGM_Main.ogg"));
    mixer.addSound("place", Device::gameFile("audio/Amb_HDB.ogg")); // long: it begins when it is decoded
    int ends = 0;
    for (const bool isStopped : {true, false}) {
        for (const char* name : {"click", "music", "place"}) {
            const auto channel = mixer.play(name, mixer.length(name) - 50, 0, 0.5);
            ASSERT_NE(channel, nullptr);
            channel->endedSignal.addForever([&ends, isStopped] { ends += isStopped ? 100 : 1; });
            if (isStopped)
                channel->stop();
        }
    }
    for (int i = 0; i < 300 && ends < 3; ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        mixer.advance(0);
    }
    EXPECT_EQ(ends, 3);
    mixer.close();
}
