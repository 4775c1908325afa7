#include "stage/DeviceServices.h"
#include "stage/Fonts.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "tests/robot/Gallery.h"
#include "velos/DatePicker.h"
#include "velos/DropdownEvent.h"
#include "velos/Picker.h"
#include "velos/ScaledSprites.h"

namespace {

constexpr Point WHEEL{240, 267};

struct PickerTest : testing::Test {
    std::shared_ptr<Picker> add(std::vector<std::string> list)
    {
        const auto picker = gallery.put(
            Picker::make(Fonts::POETSEN, 24, ScaledSprites::getSprite(ScaledSprites::BTN_DROPDOWN)), 100, 60);
        picker->setDataProvider(std::move(list));
        picker->init();
        for (const char* type : {Event::CHANGE, DropdownEvent::PICKER_DONE, DropdownEvent::PICKER_CANCEL})
            picker->addForever(type, [this](Event& event) { told.push_back(event.type()); });
        return picker;
    }
    // By so many rows, then waits until it rests.
    void turn(int rows, double x = WHEEL.x)
    {
        gallery.robot.press({x, WHEEL.y}).wait(0.3);
        for (int i = 0; i < 10; ++i)
            gallery.robot.moveTo({x, WHEEL.y - 3.5 * rows * (i + 1)}).wait(1 / 60.0);
        gallery.robot.wait(0.3).release().wait(1);
    }

    Gallery gallery;
    std::vector<std::string> told;
};

using Told = std::vector<std::string>;

}

TEST_F(PickerTest, looks)
{
    const auto job
        = add({"Teacher", "Civil Servant", "Accountant", "Banking Executive", "Saint Vincent and the Grenadines"});
    gallery.put(std::make_shared<DatePicker>(248, Date(1990, 0, 1), Fonts::POETSEN, 35, 0xC7AE98), 100, 130)->init();
    gallery.show("picker-1");
    gallery.robot.tap(150, 75).wait(0.1).shot("picker-2");
    gallery.robot.wait(0.3);
    turn(3);
    gallery.robot.shot("picker-3").tap("Done").wait(0.4);
    job->setSelectedIndex(4);
    gallery.robot.tap(150, 150).wait(0.3);
    turn(1, 270);
    gallery.robot.shot("picker-4");
}

TEST_F(PickerTest, theSheetConfirmsOrForgets)
{
    const auto picker = add({"Low", "Medium", "High", "Highest"});
    EXPECT_EQ(picker->selectedItem(), "");
    gallery.robot.tap("Tap to enter").wait(0.3);
    turn(2);
    EXPECT_TRUE(told.empty()) << "turning is not choosing";
    gallery.robot.tap("Done");
    EXPECT_EQ(picker->selectedItem(), "High");
    EXPECT_EQ(told, (Told{"change", "picker_done"}));

    gallery.robot.wait(0.3).tap(150, 75).wait(0.3);
    turn(1);
    gallery.robot.tap("Cancel").wait(0.3).tap(150, 75).wait(0.3).tap(20, 20).wait(0.3);
    EXPECT_EQ(picker->selectedItem(), "High") << "what was cancelled is forgotten; a tap beside the sheet confirms";
    EXPECT_EQ(told, (Told{"change", "picker_done", "picker_cancel", "change", "picker_done"}));
    EXPECT_FALSE(gallery.robot.sees("Done"));

    gallery.robot.tap(150, 75).wait(0.3);
    turn(1);
    gallery.robot.drag({30, 204}, {30, 150}).wait(0.3).tap("Cancel").wait(0.3);
    EXPECT_EQ(picker->selectedItem(), "High") << "a finger that slips off \"Cancel\" confirms nothing";
}

TEST_F(PickerTest, aTapOnALineRollsThere)
{
    const auto picker = add({"Male", "Female"});
    gallery.robot.tap("Tap to enter").wait(0.3).tap("Female").tap("Done").wait(0.3);
    EXPECT_EQ(picker->selectedItem(), "Female") << "also while the wheel still rolls";
    gallery.robot.tap("Female").wait(0.3).press(WHEEL);
    Stage::instance().cancelTouch(); // by a phone call
    gallery.robot.tap("Done").wait(0.3);
    EXPECT_EQ(picker->selectedItem(), "Female");
    gallery.robot.tap("Female").wait(0.3).tap("Male").wait(0.5).shot("picker-tapped").tap("Done");
    EXPECT_EQ(picker->selectedItem(), "Male");
}

TEST_F(PickerTest, nothingIsTappedThroughTheSheet)
{
    int taps = 0;
    add({"Low", "High"});
    const auto below = gallery.put(std::make_shared<Quad>(100, 30), 0, 0);
    below->addForever(TouchEvent::TOUCH, [&](Event&) { ++taps; });
    gallery.robot.tap("Tap to enter").tap(50, 15).wait(0.3).tap(50, 15).wait(0.1).tap(240, 310);
    EXPECT_EQ(taps, 0);
    gallery.robot.wait(0.3).tap(50, 15);
    EXPECT_GT(taps, 0);
}

TEST_F(PickerTest, codeChoosesToo)
{
    const auto year = add({"2001", "2000", "1999"});
    year->setSelectedItem("1800");
    EXPECT_TRUE(told.empty());
    year->setSelectedItem("1999");
    year->setInitialText("Birth Year", 0x999999);
    EXPECT_TRUE(gallery.robot.sees("Birth Year"));
    EXPECT_EQ(year->selectedItem(), "1999");
    year->setSelectedIndex(-5);
    EXPECT_EQ(year->selectedItem(), "2001");
    year->setSelectedIndex(100);
    EXPECT_EQ(year->selectedIndex(), 2);
    EXPECT_EQ(told.size(), 3u);
}

TEST_F(PickerTest, anEmptyListOffersNothing)
{
    const auto picker = add({});
    picker->setSelectedIndex(3);
    gallery.robot.tap("Tap to enter").wait(0.3);
    EXPECT_FALSE(gallery.robot.sees("Done"));
    EXPECT_EQ(picker->selectedItem(), "");
    for (const std::vector<std::string>& list : {std::vector<std::string>{"Low"}, {}}) {
        picker->deinit();
        picker->setDataProvider(list);
        picker->init();
    }
    gallery.robot.tap("Tap to enter").wait(0.3);
    EXPECT_FALSE(gallery.robot.sees("Done")) << "what it held before is gone";
}

TEST_F(PickerTest, theSheetGoesWithItsPicker)
{
    const auto picker = add({"Low", "High"});
    gallery.robot.tap("Tap to enter").wait(0.3);
    picker->removeFromParent();
    EXPECT_FALSE(gallery.robot.sees("Done"));
}

TEST_F(PickerTest, theSystemsListComesFirst)
{
    struct Dialogs : NativeDialogs {
        void pick(const std::vector<std::string>&, int, std::function<void(int)> call) override { answer = call; }
        void askForPassword(
            const std::string&, const std::string&, const std::string&, std::function<void(int, std::string)>) override
        {
        }
        void showMessage(const std::string&, const std::string&, const std::string&) override {}
        std::function<void(int)> answer;
    };
    const auto dialogs = std::make_shared<Dialogs>();
    DeviceServices::instance().dialogs = dialogs;
    const auto picker = add({"Low", "High"});
    gallery.robot.tap("Tap to enter");
    dialogs->answer(-1);
    dialogs->answer(1);
    EXPECT_EQ(picker->selectedItem(), "High");
    EXPECT_EQ(told, (Told{"picker_cancel", "change", "picker_done"}));
    DeviceServices::instance().dialogs = nullptr;
}

TEST_F(PickerTest, aBirthdayKeepsToItsMonth)
{
    const auto birthday
        = gallery.put(std::make_shared<DatePicker>(248, Date(1990, 0, 1), Fonts::POETSEN, 35), 100, 100);
    birthday->init();
    constexpr double DAYS = 150, MONTHS = 270;
    gallery.robot.tap("1 January").wait(0.3);
    const auto turnToTheLastDay = [&] {
        for (int i = 0; i < 15; ++i)
            turn(2, DAYS);
    };
    turnToTheLastDay();
    turn(1, MONTHS);
    gallery.robot.tap("Cancel").wait(0.3).tap("1 January").wait(0.3);
    turnToTheLastDay();
    gallery.robot.tap("Done").wait(0.3);
    EXPECT_TRUE(gallery.robot.sees("31 January")) << "also after a look at February";

    gallery.robot.tap("31 January").wait(0.3);
    turn(1, MONTHS);
    gallery.robot.shot("birthday").tap("Done").wait(0.3);
    EXPECT_TRUE(gallery.robot.sees("29 February"));
    EXPECT_EQ(birthday->selectedDate(), Date(2012, 1, 29));
}

TEST_F(PickerTest, aWheelThatStillRollsLeadsIntoNoOtherMonth)
{
    const auto birthday
        = gallery.put(std::make_shared<DatePicker>(248, Date(1990, 0, 31), Fonts::POETSEN, 35), 100, 100);
    birthday->init();
    gallery.robot.tap("31 January").wait(0.3);
    gallery.robot.press({270, WHEEL.y}).wait(0.3).moveTo({270, WHEEL.y - 20}).wait(0.3).release().tap("Done");
    EXPECT_EQ(birthday->selectedDate(), Date(2012, 1, 29));
}
