#include "stage/AssetManager.h"
#include "stage/Device.h"
#include "stage/Mixer.h"
#include "stage/SoundChannel.h"
#include "tests/robot/Robot.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <thread>
#include <unistd.h>

TEST(Assets, areLoadedWhileFramesGoOn)
{
    Robot robot;
    AssetManager assets;
    std::vector<double> ratios;
    const auto note = [&](double ratio) { ratios.push_back(ratio); };
    assets.enqueue("atlas/no-such-folder");
    assets.loadQueue(note);
    EXPECT_TRUE(ratios.empty()) << "never inside the call";
    robot.wait(0.1);
    EXPECT_EQ(ratios, std::vector{1.0}) << "also for nothing";

    ratios.clear();
    for (const std::string& file : AssetManager::filesIn("atlas/shared"))
        assets.enqueue("atlas/shared/" + file);
    assets.loadQueue(note);
    robot.wait(0.1);
    EXPECT_TRUE(std::is_sorted(ratios.begin(), ratios.end()));
    EXPECT_EQ(std::count(ratios.begin(), ratios.end(), 1.0), 1);

    const Texture green = assets.getTexture("btn_green");
    EXPECT_GT(green.width(), 20);
    EXPECT_EQ(green.name(), "btn_green");
    EXPECT_GE(assets.getTextures("btn_red").size(), 2u);
    EXPECT_FALSE(assets.getTexture("no_such_picture"));

    EXPECT_EQ(assets.getTexture("background_night").width(), 720) << "read alone, when asked for";

    EXPECT_NE(assets.getTextureAtlas("panels"), nullptr);
    assets.disposeUnneededTextures({"buttons"});
    EXPECT_EQ(assets.getTextureAtlas("panels"), nullptr);
    EXPECT_EQ(assets.getTexture("btn_green"), green);
}

TEST(Assets, soundsLastTheirLengthWithoutALoudspeaker)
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
    twice->endedSignal.add([&] { ++ends; });
    const auto stopped = assets.playSound("UI_Button");
    stopped->endedSignal.add([&] { ends += 100; });
    stopped->stop();
    Device::instance().frame(seconds * 1.9);
    EXPECT_EQ(ends, 0);
    Device::instance().frame(seconds * 0.2);
    EXPECT_EQ(ends, 1);
}

// SDL's own stand-in for a sound card: real threads, real time.
TEST(Assets, endsOfSoundsArriveFromTheSoundCard)
{
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    Mixer& mixer = Mixer::instance();
    mixer.open();
    mixer.addSound("click", Device::gameFile("audio/UI_Button.ogg"));
    mixer.addSound("music", Device::gameFile("audio/BGM_Main.ogg"));
    int ends = 0;
    for (const bool isStopped : {true, false}) {
        for (const char* name : {"click", "music"}) {
            const auto channel = mixer.play(name, mixer.length(name) - 50, 0, 0.5);
            ASSERT_NE(channel, nullptr);
            channel->endedSignal.add([&ends, isStopped] { ends += isStopped ? 100 : 1; });
            if (isStopped)
                channel->stop();
        }
    }
    for (int i = 0; i < 300 && ends < 2; ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        mixer.advance(0);
    }
    EXPECT_EQ(ends, 2);
    mixer.close();
}

TEST(Assets, onlyHarmlessAddressesAreOpened)
{
    Robot robot;
    for (const char* good : {"https://example.org", "HTTP://example.org", "mailto:mei@example.org"})
        EXPECT_TRUE(Device::openAddress(good)) << good;
    for (const char* bad : {"file:///etc/passwd", "javascript:alert(1)", "/bin/sh", ""})
        EXPECT_FALSE(Device::openAddress(bad)) << bad;
}

TEST(Assets, aDamagedPictureIsReplacedByOneThatIsSeen)
{
    Robot robot;
    const std::string folder = testing::TempDir() + "fernwick-album-" + std::to_string(getpid()) + "/";
    std::filesystem::create_directories(folder);
    std::ofstream(folder + "album.xml") << R"(<atlas image="album.png" scale="2">
  <picture name="wedding" x="2" y="2" width="80" height="60"/>
</atlas>)";
    std::ofstream(folder + "album.png") << "not a picture";
    AssetManager assets;
    double ratio = 0;
    assets.enqueue(folder);
    assets.loadQueue([&](double now) { ratio = now; });
    robot.wait(0.1);
    EXPECT_EQ(ratio, 1);
    EXPECT_EQ(assets.getTexture("wedding").width(), 40);
    std::filesystem::remove_all(folder);
}
