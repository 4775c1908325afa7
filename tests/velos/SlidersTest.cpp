#include "life/story/Textures.h"
#include "stage/TextField.h"
#include "tests/robot/Gallery.h"
#include "velos/MonthScrubber.h"
#include "velos/ScrubberCustom.h"
#include "velos/ScrubberDecimal.h"

namespace {

constexpr double TRACK = 264; // points of the game's bar
constexpr double X = 100, Y = 100;

std::string caption(const Container& slider, int index)
{
    return static_cast<const TextField&>(*slider.childAt(index)).text();
}

}

TEST(Sliders, looks)
{
    Gallery gallery;
    gallery.newPage("Amounts to choose");
    gallery.put(std::make_shared<Slider>(0, 10, 1, 3), 20, 50)->setRangeWidth(120);
    const auto budget = gallery.put(std::make_shared<Scrubber>(0, 1250000, 1000, 250000), 180, 50);
    budget->setPrefix("$");
    budget->setShowValuesWithCommas(true);
    budget->setShift(20);
    gallery.put(std::make_shared<Scrubber>(0, 100, 1, 100), 180, 115)->setEnabled(false);
    gallery.put(std::make_shared<MonthScrubber>(1, 239, 1, 60, 16, 20), 180, 165);
    const auto rate = gallery.put(std::make_shared<ScrubberDecimal>(2, 0.05, 12, 0.05, 0.05), 20, 170);
    rate->setSuffix("%");
    rate->setRangeWidth(120);

    const auto zones = [](const char* knob, int point1, int point2, const std::string& title3) {
        return std::make_shared<ScrubberCustom>(
            Gallery::picture(knob), 100, point1, point2, 1500, 25, 400, 16, 10, "Budget", "Mid-Priced", title3);
    };
    gallery.put(zones(Textures::SCRUBBER_CIRCLE_FOOD, 300, 800, "Fine Dining"), 10, 215);
    gallery.put(zones(Textures::SCRUBBER_CIRCLE_TRANSPORT, 600, 1300, "Taxis, every day"), 10, 270)->setValue(1500);
    gallery.put(zones(Textures::SCRUBBER_CIRCLE_SHOPPING, 120, 140, ""), 300, 270)->setRangeWidth(160);
    gallery.show("sliders");
}

TEST(Sliders, aFingerChoosesOnTheGrid)
{
    struct Case {
        int min, max, step;
        double at;
        int value;
    };
    Gallery gallery;
    const auto slider = gallery.put(std::make_shared<Scrubber>(0, 10, 1, 0), X, Y);
    for (const Case& c : {Case{0, 10, 3, 0.7 * TRACK, 6}, {0, 10, 3, TRACK + 0.1, 10}, {0, 10, 3, 500, 10},
             {0, 100, 1, -0.4, 0}, {0, 100, 1, -90, 0}, {1000, 9000, 500, TRACK / 2, 5000}}) {
        slider->init(c.min, c.max, c.step, c.min);
        // Pressed beside the knob, where the value follows the finger.
        gallery.robot.press({X + TRACK / 3, Y}).moveTo({X + c.at, 10}).release();
        EXPECT_EQ(slider->value(), c.value) << c.at;
    }
}

TEST(Sliders, theKnobDoesNotJumpUnderTheFinger)
{
    Gallery gallery;
    const auto food = gallery.put(
        std::make_shared<ScrubberCustom>(Gallery::picture(Textures::SCRUBBER_CIRCLE), 0, 300, 800, 2580, 1, 1290), X,
        Y);
    const double middle = food->childAt(4)->bounds(*food).x + 16; // of the knob
    gallery.robot.press({X + middle + 9, Y + 10});
    EXPECT_EQ(food->value(), 1290);
    gallery.robot.moveTo({X + middle + 19.05, Y + 10}).release();
    EXPECT_EQ(food->value(), 1390) << "ten points of 258";
}

TEST(Sliders, oneWithoutARangeStandsStill)
{
    Gallery gallery;
    for (const int max : {500, 100}) {
        const auto slider = gallery.put(std::make_shared<Scrubber>(500, max, 10, 500), X, Y);
        gallery.robot.tap(X + 200, Y);
        EXPECT_EQ(slider->value(), 500);
        EXPECT_EQ(slider->childAt(1)->x(), 0);
        gallery.put(
            std::make_shared<ScrubberCustom>(Gallery::picture(Textures::SCRUBBER_CIRCLE), 500, max, max, max, 10, 500),
            X, Y);
        gallery.robot.tap(X + 200, Y);
    }
}

TEST(Sliders, keepsToTheOfferedAmounts)
{
    Gallery gallery;
    const auto coverage = std::make_shared<Scrubber>(100, 400, 1, 100);
    coverage->addLimit({400, 100, 200});
    std::vector<int> told;
    coverage->addForever(Event::CHANGE, [&](Event&) { told.push_back(coverage->value()); });
    for (const int value : {300, 301, 50, 900})
        coverage->setValue(value);
    EXPECT_EQ(told, (std::vector{200, 400, 100, 400})) << "no amount between them is ever told";

    ScrubberDecimal rate(2, 0.05, 12, 0.05, 0.05);
    rate.setSuffix("%");
    rate.addLimit({5, 300, 500, 700, 1000, 1200});
    rate.setValue(3.3);
    EXPECT_EQ(rate.getValue(), 3);
    rate.setValue(0.29);
    EXPECT_EQ(caption(rate, 2) + " " + caption(rate, 3) + " " + caption(rate, 4), "0.05% 12% 0.05%");
    EXPECT_THROW(rate.init(1, 2, 3, 4), std::logic_error);
}

TEST(Sliders, writesAmountsAsPeopleDo)
{
    Gallery gallery;
    Scrubber scrubber(1, 250000, 1, 1);
    scrubber.setPrefix("$");
    scrubber.setShowValuesWithCommas(true);
    scrubber.setSuffix(" shares", true);
    EXPECT_EQ(caption(scrubber, 2), "$1 share");
    EXPECT_EQ(caption(scrubber, 3), "$250,000 shares");
    for (const auto& [months, text] :
        {std::pair{0, ""}, {1, "1 mth"}, {5, "5 mths"}, {13, "1 yr 1 mth"}, {24, "2 yrs "}, {120, "10 yrs "}})
        EXPECT_EQ(MonthScrubber::getValueToText(months), text);
    scrubber.setRangeWidth(200);
    EXPECT_EQ(scrubber.rangeWidth(), 200);
}

TEST(Sliders, aZoneSaysWhatKindOfSpendingItIs)
{
    Gallery gallery;
    ScrubberCustom wedding(
        Gallery::picture(Textures::SCRUBBER_CIRCLE), 1000, 3000, 5000, 10000, 1, 1000, 16, 0, "Simple");
    for (const auto& [value, zone] : {std::pair{3000, ScrubberCustom::ORANGE}, {3001, ScrubberCustom::GREEN},
             {5000, ScrubberCustom::GREEN}, {5001, ScrubberCustom::PINK}, {0, ScrubberCustom::PINK}}) {
        wedding.setValue(value);
        EXPECT_EQ(wedding.getCurrentPartition(), zone) << value;
    }
    EXPECT_EQ(wedding.title1() + wedding.title2(), "Simple");
    EXPECT_EQ(wedding.barWidth(), 266);
    EXPECT_NEAR(wedding.childAt(2)->x() - wedding.childAt(1)->x(), 258 * 2 / 9.0, 1e-9);
}
