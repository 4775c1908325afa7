#include "stage/Fonts.h"
#include "stage/Quad.h"
#include "stage/SoundChannel.h"
#include "stage/TextField.h"
#include "tests/robot/Gallery.h"
#include "velos/AngelEffect.h"
#include "velos/BlinkEffect.h"
#include "velos/FilterUtils.h"
#include "velos/FlashEffect.h"
#include "velos/HoldHandler.h"
#include "velos/MultiTapHandler.h"
#include "velos/SoundFade.h"

namespace {

constexpr double FRAME = 1 / 60.0;

struct EffectsTest : testing::Test {
    Gallery gallery;
    std::shared_ptr<Quad> target = gallery.put(std::make_shared<Quad>(100, 50, 0x3366AA), 100, 100);
    int calls = 0;
    std::function<void()> count = [this] { ++calls; };
};

struct Channel : SoundChannel {
    double volume() const override { return now; }
    void setVolume(double volume) override { now = volume; }
    void stop() override {}
    double now = 1;
};

}

TEST_F(EffectsTest, looks)
{
    FlashEffect flash;
    flash.init(*target, 20, 0.3, 0, 0xFFFF66);
    AngelEffect gain("+$12,500", Fonts::POETSEN, 24, 0x9BDE00, TextField::LEFT),
        loss("-$1,250,000,000", Fonts::POETSEN, 24, 0xE72222);
    gallery.newPage("Effects");
    gallery.put(target, 100, 100);
    const auto layer = gallery.put(std::make_shared<Container>(), 0, 0);
    gain.init(*layer, 250, 100);
    loss.init(*layer, 350, 100);
    gallery.show("effects-1");
    gallery.robot.wait(1.4).shot("effects-2");
}

TEST_F(EffectsTest, fourFlashesEndOnTheTwentyFirstFrame)
{
    FlashEffect flash;
    flash.setOnComplete(count);
    flash.init(*target, 6, 0.3, 4);
    gallery.robot.wait(2 * FRAME);
    EXPECT_TRUE(target->filter());
    gallery.robot.wait(18 * FRAME);
    EXPECT_EQ(calls, 0);
    gallery.robot.wait(FRAME);
    EXPECT_EQ(calls, 1);
    EXPECT_FALSE(flash.isPlaying());
    flash.init(*target, 20);
    gallery.robot.wait(5);
    EXPECT_TRUE(flash.isPlaying());
    flash.stop();
    EXPECT_FALSE(target->filter());
}

TEST(Effects, aGreyIsLightenedOnlyWhereThereIsSomething)
{
    struct Case {
        double value;
        uint32_t from, to;
    };
    for (const auto& [value, from, to] : std::vector<Case>{{0, 0xFFFFFFFF, 0xFFFFFFFF}, {0, 0xFFFF0000, 0xFF393939},
             {0, 0x8000FF00, 0x80B7B7B7}, {0.5, 0xFF000000, 0xFF808080}, {0.5, 0x00000000, 0x00000000}})
        EXPECT_EQ(ColorMatrixFilter(FilterUtils::getGrayScaleColorMatrix(value)).apply(from), to);
}

TEST_F(EffectsTest, blinksOnceASecond)
{
    BlinkEffect blink;
    blink.init(*target);
    for (const auto& [frames, visible] : {std::pair{29, true}, {1, false}, {29, false}, {1, true}}) {
        gallery.robot.wait(frames * FRAME);
        EXPECT_EQ(target->visible(), visible);
    }
}

TEST_F(EffectsTest, aFloatingAmountRisesFadesAndIsGone)
{
    AngelEffect amount("+$100", Fonts::POETSEN, 24, 0);
    const auto layer = gallery.put(std::make_shared<Container>(), 0, 0);
    amount.setOnFade(count);
    amount.init(*layer, 50, 200);
    gallery.robot.wait(0.5);
    EXPECT_NEAR(amount.feedback()->y(), 195, 0.01);
    EXPECT_FALSE(amount.isFading());
    gallery.robot.wait(1);
    EXPECT_TRUE(amount.isFading());
    EXPECT_NEAR(amount.feedback()->alpha(), 0.5, 0.05);
    gallery.robot.wait(0.6);
    EXPECT_FALSE(amount.isPlaying());
    EXPECT_EQ(layer->numChildren(), 0);
    EXPECT_EQ(calls, 1);
}

TEST_F(EffectsTest, tapsCountOnlyInQuickSuccession)
{
    MultiTapHandler taps;
    taps.init(*target, count);
    gallery.robot.tap(120, 120).wait(0.25).tap(120, 120);
    EXPECT_EQ(calls, 1);
    gallery.robot.tap(120, 120).wait(0.4).tap(120, 120);
    EXPECT_EQ(calls, 1);
    gallery.robot.tap(120, 120);
    EXPECT_EQ(calls, 2) << "the late one began a new pair";
    taps.init(*target, count, 3, 0.5);
    gallery.robot.tap(120, 120).tap(120, 120);
    EXPECT_EQ(calls, 2);
    gallery.robot.tap(120, 120);
    EXPECT_EQ(calls, 3);
}

TEST_F(EffectsTest, hearsAFingerThatStaysDown)
{
    HoldHandler hold;
    hold.init(*target, 1, count);
    gallery.robot.press({120, 120}).wait(0.5).release().wait(1);
    EXPECT_EQ(calls, 0);
    gallery.robot.press({120, 120}).wait(1.1);
    EXPECT_EQ(calls, 1);
    gallery.robot.release();
    hold.init(*target, 1, count, true);
    gallery.robot.tap(120, 120).press({120, 120}).wait(1.1);
    EXPECT_EQ(calls, 1) << "it listened to one touch only";
}

TEST_F(EffectsTest, aSoundFadesInSteps)
{
    const auto channel = std::make_shared<Channel>();
    SoundFade::start(channel, 0.1, 0.5, count);
    for (const double volume : {0.7, 0.4, 0.1}) {
        gallery.robot.wait(0.2);
        EXPECT_NEAR(channel->now, volume, 1e-9);
    }
    EXPECT_EQ(calls, 1);
    SoundFade::start(channel, 0.1, 1, count);
    EXPECT_EQ(calls, 2) << "there is nothing to do";
    SoundFade::start(channel, 1, 0.1, count);
    EXPECT_EQ(channel->now, 1) << "shorter than a step";
}
