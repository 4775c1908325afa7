#include "world/FireworksArea.h"

#include "stage/Quad.h"
#include "stage/Stage.h"
#include "tests/robot/Gallery.h"

TEST(FireworksAreaTest, burstsInTurnInsideItsArea)
{
    constexpr double WIDTH = 400, HEIGHT = 200, INSET = 50;
    Gallery gallery;
    gallery.newPage();
    gallery.put(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0x1B2340), 0, 0);
    const auto fireworks = gallery.put(std::make_shared<FireworksArea>(WIDTH, HEIGHT, INSET), 40, 60);
    fireworks->start();
    gallery.robot.wait(2).shot("fireworks");
    EXPECT_EQ(fireworks->numChildren(), 7);
    for (int i = 0; i < fireworks->numChildren(); ++i) {
        const DisplayObject& burst = *fireworks->childAt(i);
        EXPECT_TRUE(burst.x() >= INSET && burst.x() <= WIDTH - INSET) << burst.x();
        EXPECT_TRUE(burst.y() >= INSET && burst.y() <= HEIGHT - INSET) << burst.y();
    }
    fireworks->stop();
    gallery.robot.wait(1);
    EXPECT_EQ(fireworks->numChildren(), 0);
}
