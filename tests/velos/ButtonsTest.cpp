#include "life/story/Textures.h"
#include "tests/robot/Gallery.h"
#include "velos/ButtonArrow.h"
#include "velos/ButtonCustom.h"
#include "velos/ButtonIconTitle.h"
#include "velos/ButtonSfx.h"
#include "velos/ToggleButton.h"
#include "velos/VeloEvent.h"

TEST(Buttons, looksAndWords)
{
    Gallery gallery;
    gallery.newPage("Buttons");
    const std::string LONG = "Early Critical Illness Insurance";
    const auto inAllStates = [&](const auto& make, double y) {
        gallery.put(make("Buy"), 10, y);
        gallery.put(make(LONG), 165, y);
        gallery.put(make("Not now"), 320, y)->setEnabled(false);
    };
    inAllStates([](auto text) { return std::make_shared<ButtonGreen>(text); }, 24);
    inAllStates([](auto text) { return std::make_shared<ButtonRed>(text); }, 66);
    inAllStates([](auto text) { return std::make_shared<ButtonRed>(text, true); }, 108);
    inAllStates([](auto text) { return std::make_shared<ButtonBlue>(text); }, 144);
    gallery.put(std::make_shared<ButtonMenu>(LONG), 10, 180);
    gallery.put(std::make_shared<ButtonMenu>("Not now"), 190, 180)->setEnabled(false);
    gallery.put(std::make_shared<ButtonSfx>(Gallery::picture(Textures::BTN_MUSIC)), 355, 180);
    gallery.put(std::make_shared<ButtonSfx>(Gallery::picture(Textures::BTN_SOUND)), 417, 180)->setIsEnabled(false);
    gallery.put(std::make_shared<ButtonArrow>(), 10, 230);
    gallery.put(std::make_shared<ButtonArrow>(), 60, 230)->setEnabled(false);
    const auto toggle = [](bool isOn) {
        auto button = std::make_shared<ToggleButton>(Gallery::picture("toggle_list"), Gallery::picture("toggle_graph"));
        button->select(isOn);
        return button;
    };
    gallery.put(toggle(false), 10, 282);
    gallery.put(toggle(true), 90, 282);

    const Texture icon = Gallery::picture(Textures::ICON_TICK);
    gallery.put(std::make_shared<ButtonIconTitle>(90, 30, icon, "Housing"), 260, 248);
    const auto push = [](auto button) {
        button->setUseAsToggle(false);
        return button;
    };
    gallery.put(push(std::make_shared<ButtonIconTitle>(90, 30, icon, "Housing and a good education")), 360, 248);
    gallery.put(push(std::make_shared<ButtonIconTitle>(90, 30, icon)), 260, 285)->setIconColor(0xAB371E);
    gallery.put(push(std::make_shared<ButtonIconTitle>(90, 30, Texture{}, "Education savings")), 360, 285);
    gallery.show("buttons");
}

struct ButtonTest : testing::Test {
    // Writes down what it tells, and whether it was on then.
    template <class Widget>
    std::shared_ptr<Widget> note(
        std::shared_ptr<Widget> widget, std::initializer_list<const char*> types, bool (Widget::*isOn)() const)
    {
        gallery.put(widget, 100, 100);
        for (const char* type : types) {
            widget->addForever(type, [this, isOn, button = widget.get()](Event& event) {
                told.push_back(event.type() + ((button->*isOn)() ? " on" : " off"));
            });
        }
        return widget;
    }
    std::vector<std::string> take() { return std::exchange(told, {}); }

    using Told = std::vector<std::string>;
    Gallery gallery;
    Told told;
};

TEST_F(ButtonTest, aToggleFlipsWithEachTap)
{
    const auto button
        = note(std::make_shared<ToggleButton>(Gallery::picture("toggle_list"), Gallery::picture("toggle_graph")),
            {VeloEvent::TOGGLE}, &ToggleButton::isSelected);
    gallery.robot.tap(110, 110).tap(110, 110);
    EXPECT_EQ(take(), (Told{"toggle on", "toggle off"}));
    button->select(false);
    EXPECT_EQ(take(), Told{"toggle off"}) << "also when nothing changed";
    button->setEnabled(false);
    button->select(true);
    gallery.robot.tap(110, 110);
    EXPECT_TRUE(take().empty());
}

TEST_F(ButtonTest, oneOfSeveralIsChosenOnce)
{
    const auto button
        = note(std::make_shared<ToggleButton>(Gallery::picture("btn_condo"), Gallery::picture("btn_condo_down")),
            {VeloEvent::PRESSED}, &ToggleButton::isSelected);
    gallery.robot.tap(110, 110).tap(110, 110);
    EXPECT_EQ(take(), Told{"pressed on"});
    button->select(false);
    gallery.robot.tap(110, 110);
    EXPECT_EQ(take(), Told{"pressed on"});
}

TEST_F(ButtonTest, aFramedButtonFeelsTheFinger)
{
    const auto button = note(
        std::make_shared<ButtonIconTitle>(90, 30, Texture{}, "Buy"), {Event::TRIGGERED}, &ButtonIconTitle::isDown);
    EXPECT_TRUE(button->isDown());
    gallery.robot.tap("Buy");
    EXPECT_EQ(take(), Told{"triggered off"});

    button->setUseAsToggle(false);
    gallery.robot.press({110, 110});
    EXPECT_TRUE(button->isDown());
    gallery.robot.moveTo({300, 110});
    EXPECT_FALSE(button->isDown());
    gallery.robot.release();
    EXPECT_TRUE(take().empty()) << "slid off";
    gallery.robot.press({110, 110}).moveTo({300, 110}).moveTo({120, 110}).release();
    EXPECT_EQ(take(), Told{"triggered on"});
    EXPECT_FALSE(button->isDown());
}

TEST_F(ButtonTest, theSoundSwitchTellsEachTime)
{
    const auto button = note(
        std::make_shared<ButtonSfx>(Gallery::picture(Textures::BTN_MUSIC)), {Event::CHANGE}, &ButtonSfx::isEnabled);
    button->setIsEnabled(true);
    gallery.robot.tap(Textures::BTN_MUSIC);
    EXPECT_EQ(take(), (Told{"change on", "change off"}));
}

TEST_F(ButtonTest, aGreyButtonStillCoversWhatIsBelow)
{
    gallery.put(std::make_shared<ButtonGreen>("Below"), 100, 100)->addForever(Event::TRIGGERED, [](Event&) { FAIL(); });
    const auto button = gallery.put(std::make_shared<ButtonGreen>("Above"), 100, 100);
    button->addForever(Event::TRIGGERED, [](Event&) { FAIL(); });
    button->setEnabled(false);
    EXPECT_TRUE(button->filter());
    gallery.robot.tap(120, 110);
    button->setEnabled(true);
    EXPECT_FALSE(button->filter());
}
