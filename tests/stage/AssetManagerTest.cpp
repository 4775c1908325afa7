#include "stage/AssetManager.h"
#include "tests/robot/Robot.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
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
