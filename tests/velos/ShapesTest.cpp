#include "tests/robot/Gallery.h"
#include "velos/Circle.h"
#include "velos/RoundedQuad.h"
#include "velos/ScaledSprites.h"
#include "velos/Velos.h"

TEST(Shapes, areAsSharpAsAPhoneAllows)
{
    Gallery gallery; // two pixels a point
    EXPECT_EQ(RoundedQuad(100, 40, 10).texture().scale(), 2);
    const RoundedQuad wide(1100, 40, 10);
    EXPECT_NEAR(wide.texture().scale(), 1.8, 1e-9);
    EXPECT_EQ(wide.width(), 1100);
    EXPECT_EQ(wide.height(), 40);
    EXPECT_NEAR(RoundedQuad::getTexture(20, 10, 4, 0, 5).height(), 15, 0.5);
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
