#include "base/AnimationClock.h"
#include "stage/AssetManager.h"
#include "stage/Button.h"
#include "stage/ColorMatrixFilter.h"
#include "stage/Drawing.h"
#include "stage/Fonts.h"
#include "stage/MovieClip.h"
#include "stage/NativeTextField.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "stage/ThreeSlice.h"
#include "tests/robot/Robot.h"

#include <numbers>

// Everything that a screen can be made of, on one picture: build/shots/stage.png
// (and at the size of a small window) is for looking at.
class Demonstration : public testing::TestWithParam<int> {
public:
    template <class Object, class... Arguments>
    static std::shared_ptr<Object> put(double x, double y, Arguments&&... arguments)
    {
        auto object = Stage::instance().addChild(std::make_shared<Object>(std::forward<Arguments>(arguments)...));
        object->setPosition(x, y);
        return object;
    }
};

TEST_P(Demonstration, showsEverythingAtOnce)
{
    const int width = GetParam();
    Robot robot(width, width * 2 / 3);
    AssetManager assets;
    for (const char* folder : {"atlas/shared", "atlas/game", "atlas/bg", "atlas/avatar-walk/girl_walk_20_malay"})
        assets.enqueue(folder);
    double loaded = 0;
    assets.loadQueue([&](double ratio) { loaded = ratio; });
    robot.wait(0.1);
    ASSERT_EQ(loaded, 1);

    put<Image>(0, 0, assets.getTexture("background_hdb"));
    const auto walk = put<MovieClip>(20, 120, assets.getTextures("avatar-walk"), 10);
    AnimationClock::instance().add(walk);
    const Texture frame = assets.getTexture("popup");
    put<ThreeSlice>(170, 10, frame, 21, 0.5)->setWidth(294.5);
    put<TextField>(190, 20, 254, 22, "Housing loan: Nguyễn, Łukasz, José", Fonts::POETSEN, 18, 0x6B513B);
    const auto wrapped = put<TextField>(190, 44, 120, 60,
        "Paying early costs more than players expect: that is the lesson.", Fonts::POETSEN, 12, 0x333333);
    wrapped->setHAlign(TextField::LEFT);
    const auto small
        = put<TextField>(320, 44, 120, 20, "Shrinks until it fits into its box", Fonts::POETSEN, 16, 0xAA3333);
    small->setAutoScale(true);
    const auto right = put<TextField>(320, 66, 120, 40, "right\nbottom", Fonts::CRIMSON, 14, 0x333333);
    right->setHAlign(TextField::RIGHT);
    right->setVAlign(TextField::BOTTOM);
    const auto link = put<TextField>(320, 66, 60, 20, "privacy", Fonts::ARIAL, 12, 0x2255AA);
    link->setUnderline(true);
    put<TextField>(10, 90, 150, 30, "+$1,234", Fonts::SHAG, 24, 0x7CFC5A)->setGlow(0, 0.9, 2);

    put<Button>(190, 110, assets.getTexture("btn_green"), "Pay")->title().setColor(0xFFFFFF);
    const auto grey = put<Button>(290, 110, assets.getTexture("btn_green"), "Pay");
    grey->setFilter(std::make_shared<ColorMatrixFilter>());
    grey->filter()->adjustSaturation(-1);
    const auto bright = put<Button>(380, 110, assets.getTexture("btn_red_small"), "Late");
    bright->setFilter(std::make_shared<ColorMatrixFilter>());
    bright->filter()->adjustBrightness(0.3);
    put<Image>(10, 10, assets.getTexture("btn_arrow"));
    const auto mirrored = put<Image>(90, 10, assets.getTexture("btn_arrow"));
    mirrored->setScaleX(-1);
    const auto turned = put<Image>(120, 30, assets.getTexture("icon_hdb"));
    turned->setPivot(turned->width() / 2, turned->height() / 2);
    turned->setRotation(0.4);

    Drawing pie;
    pie.circle({30, 30}, 29, 0xFFF9E6).wedge({30, 30}, 27, -1.5, 0.6, 0x6BAF4B).wedge({30, 30}, 27, 0.6, 2.9, 0xE8883A);
    pie.wedgeOutline({30, 30}, 27, -1.5, 0.6, 0, 0x333333).outline({66, 4, 60, 24}, 12, 12, 1, 0x6B513B);
    pie.roundedRectangle({66, 34, 60, 24}, 12, 12, 0x6B513B, 0.6).line({66, 58}, {126, 4}, 2, 0xCC2222);
    const double scale = Stage::instance().contentScale();
    put<Image>(190, 170, Texture(pie.paint(int(130 * scale), int(60 * scale), scale), scale));

    const auto gradient = put<Quad>(330, 170, 60, 30, 0xFF0000);
    gradient->setVertexColor(1, 0xFFFF00);
    gradient->setVertexColor(3, 0x00FF00);
    gradient->setVertexAlpha(2, 0);
    for (int i = 0; i < 6; ++i) {
        const auto ray = put<Quad>(420, 195, 40, 1.5, 0x222266);
        ray->setRotation(i * std::numbers::pi / 12);
    }
    const auto window = put<Container>(330, 210);
    window->setClipRect(Rectangle{0, 0, 60, 40});
    const auto peeping = window->addChild(std::make_shared<Image>(assets.getTexture("background_hdb")));
    peeping->setX(-100);
    peeping->setAlpha(0.8);

    put<Quad>(190, 260, 150, 26);
    const auto field = put<NativeTextField>(190, 260);
    field->setWidth(150);
    field->setHeight(26);
    field->setFontSize(18);
    robot.tap(200, 270).type("Nadia").wait(0.25);
    EXPECT_EQ(field->text(), "Nadia");
    field->selectRange(1, 3);
    robot.shot("stage-" + std::to_string(width));
}

INSTANTIATE_TEST_SUITE_P(Windows, Demonstration, testing::Values(480, 960, 1620));
