#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/save/SaveManager.h"
#include "life/story/Sounds.h"
#include "stage/AssetManager.h"
#include "stage/SoundChannel.h"
#include "tests/robot/Gallery.h"
#include "velos/SoundManager.h"

namespace {

struct SoundTest : testing::Test {
    SoundTest()
    {
        AssetManager& assets = AssetManager::instance();
        assets.enqueue("audio");
        assets.loadQueue([](double) {});
        gallery.robot.wait(0.1);
        SoundManager::loadMuteSettings(true, true);
    }
    ~SoundTest() override
    {
        SoundManager::stopBgm();
        SoundManager::stopAmbient();
    }
    double seconds(const char* name) const { return AssetManager::instance().soundLength(name) / 1000; }

    Gallery gallery;
    Robot& robot = gallery.robot;
};

}

TEST_F(SoundTest, aChaptersMusicPausesBeforeItComesAgain)
{
    const auto first = SoundManager::playBgm(Sounds::BGM_20);
    ASSERT_TRUE(first);
    EXPECT_EQ(SoundManager::playBgm(Sounds::BGM_20), first) << "it goes on";
    robot.wait(seconds(Sounds::BGM_20) + 14);
    EXPECT_EQ(SoundManager::playBgm(Sounds::BGM_20), first);
    robot.wait(2);
    EXPECT_NE(SoundManager::playBgm(Sounds::BGM_20), first);

    const auto menu = SoundManager::playBgm(Sounds::BGM_MAIN);
    robot.wait(seconds(Sounds::BGM_MAIN) * 2.5);
    EXPECT_EQ(SoundManager::playBgm(Sounds::BGM_MAIN), menu) << "the sound card itself repeats it, without a gap";
}

TEST_F(SoundTest, aSpecialSoundSoftensTheOthers)
{
    const auto music = SoundManager::playBgm(Sounds::BGM_MAIN), place = SoundManager::playAmbient(Sounds::AMBIENT_CITY);
    robot.wait(1.5);
    EXPECT_EQ(place->volume(), 1);
    SoundManager::playSpecial(Sounds::SFX_BANKRUPT);
    robot.wait(0.6);
    EXPECT_NEAR(music->volume(), 0.05, 1e-9);
    EXPECT_NEAR(place->volume(), 0.1, 1e-9);
    SoundManager::playSpecial(Sounds::SFX_CAR);
    robot.wait(seconds(Sounds::SFX_CAR) - 0.2);
    EXPECT_NEAR(music->volume(), 0.05, 1e-9) << "the first one's end says nothing any more";
    robot.wait(1.5);
    EXPECT_EQ(music->volume(), 0.5);
    EXPECT_EQ(place->volume(), 1);
}

TEST_F(SoundTest, aPlaceFadesInAndOutOfItsLoop)
{
    const auto place = SoundManager::playAmbient(Sounds::AMBIENT_BANK);
    const double length = seconds(Sounds::AMBIENT_BANK);
    EXPECT_EQ(place->volume(), 0);
    robot.wait(length - 0.5);
    EXPECT_GT(place->volume(), 0);
    EXPECT_LT(place->volume(), 1);
    robot.wait(0.7);
    EXPECT_NE(SoundManager::playAmbient(Sounds::AMBIENT_BANK), place);
    EXPECT_EQ(SoundManager::ambientName(), Sounds::AMBIENT_BANK);
    SoundManager::playAmbient("");
    EXPECT_EQ(SoundManager::ambientName(), "");
    robot.wait(length + 1);
    EXPECT_EQ(SoundManager::ambientName(), "");
}

TEST_F(SoundTest, theSwitchesActAtOnceAndAreRemembered)
{
    const auto music = SoundManager::playBgm(Sounds::BGM_MAIN), place = SoundManager::playAmbient(Sounds::AMBIENT_CITY);
    robot.wait(1.5);
    SoundManager::playSpecial(Sounds::SFX_BANKRUPT);
    robot.wait(0.6);
    SoundManager::setIsSfxEnabled(false);
    EXPECT_EQ(music->volume(), 0.5) << "the special sound is over";
    EXPECT_EQ(place->volume(), 0);
    EXPECT_FALSE(SoundManager::playSound(Sounds::SFX_PARTY) || SoundManager::playSpecial(Sounds::SFX_PARTY));
    SoundManager::setIsMusicEnabled(false);
    EXPECT_EQ(music->volume(), 0);
    const auto remembered = SaveManager::loadMuteSettings();
    ASSERT_TRUE(remembered);
    EXPECT_FALSE(remembered->isMusicEnabled || remembered->isSfxEnabled);
    SoundManager::setIsSfxEnabled(true);
    SoundManager::setIsMusicEnabled(true);
    SoundManager::setMuteAll(true);
    EXPECT_EQ(music->volume() + place->volume(), 0);
    EXPECT_EQ(SoundManager::playSound(Sounds::SFX_PARTY)->volume(), 0);
    SoundManager::setMuteAll(false);
    EXPECT_EQ(music->volume() + place->volume(), 1.5);
}

TEST_F(SoundTest, moneyGetsQuieterAfterTheFirstChapter)
{
    GameTimeline& timeline = GameManager::instance().gameTimeline();
    const int chapter = timeline.chapterId();
    timeline.setChapterId(GameTimeline::CHAPTER_1);
    EXPECT_EQ(SoundManager::playSound(Sounds::SFX_EARN)->volume(), 1);
    timeline.setChapterId(GameTimeline::CHAPTER_2);
    EXPECT_EQ(SoundManager::playSound(Sounds::SFX_EARN)->volume(), 0.1);
    timeline.setChapterId(chapter);
    EXPECT_FALSE(SoundManager::playSound(Sounds::SFX_NONE));
}
