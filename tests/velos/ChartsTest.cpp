#include "stage/Stage.h"
#include "tests/robot/Gallery.h"
#include "velos/BarChart.h"
#include "velos/LineChart.h"
#include "velos/PieChart.h"
#include "velos/SpinDisk.h"
#include "velos/VeloEvent.h"
#include "velos/WalletConstants.h"

#include <cmath>
#include <numbers>

TEST(Charts, looks)
{
    Gallery gallery;
    gallery.newPage("Charts");
    const std::vector<double> income{3200, 3200, 0, 8000, 4100, 12000, 600, 3300},
        expenses{1200, 7900, 300, 0, 2200, 5000, 8000, 1};
    gallery.put(std::make_shared<BarChart>(income, Constants::CHART_POSITIVE, 8000, 70), 10, 100);
    gallery.put(std::make_shared<BarChart>(expenses, Constants::CHART_NEGATIVE, 8000, 70), 10, 100)
        ->setIsNegative(true);
    gallery.put(
        std::make_shared<LineChart>(LineChart::getDataDifference(income, expenses), 0x274373, 8000, 70), 10, 100);
    const auto pie = [&](std::vector<PieChart::Slice> slices, double x, int outline = -1) {
        gallery.put(std::make_shared<PieChart>(std::move(slices), 50, outline), x, 190);
    };
    pie({{40000}, {25000}, {9000}, {3000}, {70000}, {1}}, 10);
    pie({{1, -1, "Car"}, {3, 0x00AA00, "Home"}}, 130, 0x333333);
    pie({{0}, {5}}, 250);
    pie({{0}, {0}}, 370);
    gallery.show("charts");
}

TEST(Charts, barsStandWhereTheirLabelsAre)
{
    Gallery gallery;
    const auto chart = gallery.put(
        std::make_shared<BarChart>(std::vector<double>{8000, 4000, 0, 99999}, 0xFF0000, 8000, 80), 100, 100);
    EXPECT_EQ(chart->numChildren(), 0);
    gallery.robot.wait(0.05);
    EXPECT_EQ(chart->bounds(), (Rectangle{100, 20, 180, 80}));
    const Bitmap picture = Stage::instance().snapshot();
    const auto isBar = [&](double x, double y) {
        return (picture.at(int((100 + x) * 2), int((100 - y) * 2)) & 0xFFFFFF) == 0xFF0000;
    };
    for (int i = 0; i < 4; ++i)
        EXPECT_EQ(isBar(12.5 + 45 * i, 5), i != 2) << i;
    EXPECT_TRUE(isBar(57, 39) && !isBar(57, 40.5)) << "half of the scale";
    EXPECT_FALSE(isBar(30, 5));
    chart->setIsNegative(true);
    EXPECT_EQ(chart->bounds(), (Rectangle{100, 100, 180, 80}));
}

TEST(Charts, thePointerFindsItsSlice)
{
    const double QUARTER = std::numbers::pi / 2;
    using Slices = std::vector<PieChart::Slice>;
    const PieChart pie(Slices{{1}, {3}}), late(Slices{{0}, {5}}), empty(Slices{{0}}), none(Slices{});
    EXPECT_EQ(pie.getDataAtAngle(0), 0);
    EXPECT_EQ(pie.getDataAtAngle(QUARTER), 1);
    EXPECT_EQ(pie.getDataAtAngle(-QUARTER), 1) << "on the line between two the later one counts";
    EXPECT_EQ(pie.getDataAtAngle(-QUARTER + 0.01), 0);
    EXPECT_EQ(pie.getDataAtAngle(1e-17), 0) << "there and back again";
    EXPECT_EQ(late.getDataAtAngle(0), 1);
    EXPECT_EQ(empty.getDataAtAngle(0), -1);
    EXPECT_EQ(none.getDataAtAngle(1), -1);
}

TEST(Charts, aPieIsToldOnceAndMayBeDroppedThen)
{
    Gallery gallery;
    int told = 0;
    auto pie = std::make_shared<PieChart>(std::vector<PieChart::Slice>{{1}, {2}}, 93.5);
    pie->setOnComplete([&](Chart& chart) {
        ++told;
        EXPECT_EQ(chart.texture().width(), 187);
        pie.reset();
    });
    gallery.robot.wait(0.1);
    EXPECT_EQ(told, 1);
}

TEST(Charts, aPieNamesItsSlices)
{
    Gallery gallery;
    using Slices = std::vector<PieChart::Slice>;
    const auto pie = gallery.put(std::make_shared<PieChart>(Slices{{5, -1, "Home"}, {5, -1, "Car"}}), 200, 100);
    const auto nothing = gallery.put(std::make_shared<PieChart>(Slices{{0, -1, "Home"}}), 350, 100);
    gallery.robot.wait(0.05);
    ASSERT_EQ(pie->numChildren(), 3);
    const Rectangle home = pie->childAt(1)->bounds(), car = pie->childAt(2)->bounds();
    EXPECT_NEAR(home.x, 105, 1e-9) << "at three o'clock, off the circle";
    EXPECT_NEAR(car.right(), -5, 1e-9) << "at nine";
    EXPECT_NEAR(home.y + home.height / 2, 50, 1e-9);
    EXPECT_EQ(nothing->numChildren(), 1);
}

struct SpinTest : testing::Test {
    SpinTest()
    {
        disk = gallery.put(std::make_shared<SpinDisk>(Texture(Bitmap(120, 120, 0xFF00AA00))), 200, 150);
        disk->addForever(VeloEvent::SPIN, [this](Event& event) { turns.push_back(*event.data<double>()); });
    }
    // Degrees clockwise from the top.
    static Point at(double degrees, double distance)
    {
        const double angle = degrees * std::numbers::pi / 180;
        return {200 + distance * std::sin(angle), 150 - distance * std::cos(angle)};
    }

    Gallery gallery;
    std::shared_ptr<SpinDisk> disk;
    std::vector<double> turns;
};

TEST_F(SpinTest, tellsHowFarTheFingerTurnsIt)
{
    gallery.robot.press(at(350, 40)).moveTo(at(10, 40)).moveTo(at(355, 61)).release();
    ASSERT_EQ(turns.size(), 2u);
    EXPECT_NEAR(turns[0], 20, 1e-9);
    EXPECT_NEAR(turns[1], -15, 1e-9);
}

TEST_F(SpinTest, neitherTheMiddleNorTheOutsideTurnsIt)
{
    gallery.robot.press(at(45, 61)).moveTo(at(60, 40)).release();
    gallery.robot.press(at(0, 40)).moveTo(at(20, 63)).moveTo(at(90, 10)).release().moveTo(at(0, 40));
    EXPECT_TRUE(turns.empty());
    gallery.robot.press(at(0, 40)).moveTo(at(90, 10)).moveTo(at(100, 40)).release();
    ASSERT_EQ(turns.size(), 1u);
    EXPECT_NEAR(turns[0], 10, 1e-9) << "from where it came back";
}
