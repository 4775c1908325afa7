#include "stage/ColorMatrixFilter.h"
#include "stage/Drawing.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "stage/Lettering.h"
#include "stage/Painter.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "tests/robot/Robot.h"

#include <numbers>

TEST(Picture, isRecolouredExactlyAlsoFromPixelsThatOnlyTheRendererHas)
{
    Robot robot(480, 320);
    const Bitmap orange(20, 20, 0x80FF8000);
    for (const bool isReadAgain : {false, true}) {
        const Texture texture = isReadAgain ? Texture([&] { return orange; }, orange, 1) : Texture(orange, 1);
        const auto image = Stage::instance().addChild(std::make_shared<Image>(texture.region({5, 5, 10, 10})));
        Stage::instance().snapshot(); // by now it is uploaded
        image->setFilter(std::make_shared<ColorMatrixFilter>());
        image->filter()->adjustSaturation(-1);
        const int grey = int(Stage::instance().snapshot().at(5, 5) & 255);
        EXPECT_NEAR(grey, (0.299 * 255 + 0.587 * 128) / 2, 1.5);
        image->removeFromParent();
    }
}

TEST(Picture, looksTheSameWhetherOrNotItCouldBeSeenThrough)
{
    Robot robot(480, 320);
    Bitmap solid(20, 20, 0xFF3366CC), holed = solid;
    holed.at(0, 0) = 0;
    Stage::instance().addChild(std::make_shared<Quad>(480, 320, 0xFFFFFF));
    for (const Bitmap& bitmap : {solid, holed}) {
        const auto image = Stage::instance().addChild(std::make_shared<Image>(Texture(bitmap, 1)));
        for (const auto& [alpha, blue] : {std::pair{1.0, 0xCC}, {0.5, 0xE5}, {1.0, 0xCC}}) {
            image->setAlpha(alpha);
            EXPECT_NEAR(int(Stage::instance().snapshot().at(10, 10) & 255), blue, 1) << alpha;
        }
        image->removeFromParent();
    }
}

TEST(Picture, fillsAWindowThatWasEnlarged)
{
    Robot robot(960, 640);
    Stage& stage = Stage::instance();
    stage.addChild(std::make_shared<Quad>(480, 320, 0x00AA00));
    for (const int width : {480, 960}) {
        stage.setScreenSize(width, width / 1.5);
        stage.render();
        uint32_t corner = 0;
        const SDL_Rect last{width - 1, int(width / 1.5) - 1, 1, 1};
        SDL_RenderReadPixels(Painter::renderer(), &last, SDL_PIXELFORMAT_ARGB8888, &corner, 4);
        EXPECT_EQ(corner, 0xFF00AA00) << width;
    }
}

TEST(Picture, aThinLineShowsAtTheEdgeOfItsWindow)
{
    Robot robot(480, 320);
    const auto window = Stage::instance().addChild(std::make_shared<Container>());
    window->setClipRect(Rectangle{0, 100, 480, 50});
    window->addChild(std::make_shared<Quad>(480, 0.3))->setY(99.6);
    EXPECT_EQ(Stage::instance().snapshot().at(10, 100), 0xFFFFFFFF);
}

TEST(Picture, shapesCoverTheAreaTheyHave)
{
    const auto areaOf = [](const Drawing& drawing) {
        double area = 0;
        for (const uint32_t pixel : drawing.paint(200, 200, 2).pixels)
            area += (pixel >> 24) / 255.0 / 4;
        return area;
    };
    constexpr double PI = std::numbers::pi;
    EXPECT_NEAR(areaOf(Drawing().circle({50, 50}, 30, 0)), PI * 900, 3);
    EXPECT_NEAR(areaOf(Drawing().wedge({50, 50}, 30, -1, 1, 0)), 900, 2);
    EXPECT_NEAR(areaOf(Drawing().roundedRectangle({10.3, 10.6, 50, 20}, 10, 10, 0)), 1000 - (100 - 25 * PI), 2);
    EXPECT_NEAR(areaOf(Drawing().line({10, 10}, {70, 90}, 1.5, 0)), 150, 1);
    EXPECT_NEAR(areaOf(Drawing().outline({10, 10}, 0, 0, 0, 0)), 0, 1e-9);
    EXPECT_NEAR(areaOf(Drawing().outline({10, 10, 40, 40}, 0, 0, 2, 0)), 320, 1);
    EXPECT_NEAR(areaOf(Drawing().rectangle({-10, -10, 400, 400}, 0, 0.5)), 100 * 100 * 128 / 255.0, 1);
}

TEST(Picture, textIsAsWideInEveryWindow)
{
    Robot robot;
    const std::string text = "Paying early costs more";
    const double width = Lettering::width(text, Fonts::POETSEN, 18);
    for (const double scale : {1.0, 1.37, 2.0, 3.375})
        EXPECT_NEAR(Lettering::write(text, Fonts::POETSEN, 18, scale).width / scale, width, 1) << scale;
}

TEST(Picture, aTamilVowelIsWrittenBeforeTheLetterThatItFollows)
{
    Robot robot;
    const Bitmap word = Lettering::write("தே", Fonts::POETSEN, 40, 1);
    const auto lowest
        = std::find_if(word.pixels.rbegin(), word.pixels.rend(), [](uint32_t pixel) { return pixel >> 31; });
    ASSERT_NE(lowest, word.pixels.rend());
    const auto x = std::distance(lowest, word.pixels.rend() - 1) % word.width;
    EXPECT_GT(x, word.width / 2) << "only த reaches below the line";
}

TEST(Picture, textBreaksOrShrinksToFitItsBox)
{
    Robot robot;
    TextField text(100, 60, "Paying early costs more", Fonts::POETSEN, 18);
    EXPECT_EQ(text.textBounds().height, 3 * 20);
    text.setHeight(30);
    text.setAutoScale(true);
    EXPECT_LE(text.textBounds().height, 30);
    EXPECT_LE(text.textBounds().width, 100);
    text.setText("");
    EXPECT_TRUE(text.textBounds().isEmpty());
}
