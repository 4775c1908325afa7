#include "stage/Stage.h"
#include "stage/TexturePixels.h"
#include "tests/robot/Gallery.h"
#include "velos/ButtonCustom.h"
#include "velos/Circle.h"
#include "velos/FilterUtils.h"
#include "velos/PieChart.h"
#include "velos/RoundedQuad.h"
#include "velos/ScaledSprites.h"
#include "velos/SpinDisk.h"
#include "velos/Velos.h"

TEST(Shapes, areAsSharpInAWindowThatWasEnlarged)
{
    const auto pictureIn = [](double firstWidth) {
        Gallery gallery;
        Stage& stage = Stage::instance();
        stage.setScreenSize(firstWidth, firstWidth / 1.5);
        gallery.put(std::make_shared<RoundedQuad>(100, 40, 10), 20, 20)->setShadowColor(0x333333);
        gallery.put(std::make_shared<Circle>(30), 20, 80)->setFilter(FilterUtils::tint(0xC62828));
        gallery.put(std::make_shared<ButtonCustom>(RoundedQuad::getTexture(90, 30, 12, 0xC62828)), 20, 160);
        const auto pie = gallery.put(std::make_shared<PieChart>(std::vector<PieChart::Slice>{{1}, {2}}), 200, 20);
        gallery.robot.wait(0.1);
        gallery.put(std::make_shared<SpinDisk>(pie->texture()), 300, 200);
        stage.snapshot();
        stage.setScreenSize(960, 640);
        return stage.snapshot().pixels;
    };
    EXPECT_TRUE(pictureIn(480) == pictureIn(960));
}

TEST(Shapes, measureWhatTheyWereMadeFor)
{
    Gallery gallery; // two pixels a point
    const RoundedQuad wide(1100, 40, 10);
    EXPECT_EQ(wide.width(), 1100);
    EXPECT_EQ(wide.height(), 40);
    wide.texture().pixels()->drawFor(2);
    EXPECT_NEAR(wide.texture().pixels()->density(), 1.8, 1e-9) << "phones refuse wider pictures";
}

TEST(Shapes, giveBackTheirOldPicture)
{
    Gallery gallery;
    RoundedQuad quad(20, 20, 8);
    Circle circle(10);
    const std::weak_ptr<TexturePixels> first = quad.texture().pixels(), second = circle.texture().pixels();
    quad.setColor(0xFF0000);
    circle.setRadius(15);
    EXPECT_TRUE(first.expired());
    EXPECT_TRUE(second.expired());
    EXPECT_EQ(circle.width(), 30);
}

TEST(Shapes, framesHaveTheirUsualWidth)
{
    Gallery gallery;
    EXPECT_EQ(ScaledSprites::getSprite(ScaledSprites::POPUP)->width(), 294.5);
    EXPECT_EQ(ScaledSprites::getSprite(ScaledSprites::LIFECARDS_DECK)->width(), 480);
    EXPECT_FALSE(ScaledSprites::getSprite("btn_green"));
    for (const char* name : {Velos::SLIDER_CIRCLE, Velos::SLIDER_BG, Velos::ARROW})
        EXPECT_TRUE(Velos::getTexture(name)) << name;
}
