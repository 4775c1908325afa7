#include "stage/NativeTextField.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "tests/robot/Gallery.h"
#include "velos/StageNativeText.h"

#include <cmath>

namespace {

constexpr uint32_t GREY = 0x999999;

struct TypingTest : testing::Test {
    std::shared_ptr<StageNativeText> add(double y, const std::string& placeholder = {})
    {
        const auto field = std::make_shared<StageNativeText>();
        field->setFontFamily("_sans");
        field->setFontSize(18);
        field->setWidth(200);
        field->setPosition(100, y);
        field->setClearOnFocus(true);
        field->setDefaultInputColor(GREY);
        field->setDefaultInput(placeholder);
        field->setText(placeholder);
        Stage::instance().nativeLayer().addChild(field);
        gallery.put(std::make_shared<Quad>(field->width(), field->height()), 100, y);
        return field;
    }
    ~TypingTest() override { Stage::instance().nativeLayer().removeChildren(); }

    Gallery gallery;
};

}

TEST_F(TypingTest, looks)
{
    add(30, "Email");
    const auto password = add(70, "Password (at least 6 characters)");
    password->setDisplayAsPassword(true);
    add(110)->setText("A text that is much longer than its field");
    const auto masked = add(150, "Password");
    masked->setDisplayAsPassword(true);
    masked->setText("secret");
    const auto name = add(190);
    name->setBorderThickness(1);
    name->setFontSize(24);
    gallery.put(std::make_shared<Quad>(name->width(), name->height()), 100, 190);
    gallery.robot.tap(150, 200).type("Nadia");
    gallery.show("typing");
}

TEST_F(TypingTest, aPlaceholderMakesRoomAndComesBack)
{
    const auto email = add(50, "Email"), other = add(100, "Name");
    EXPECT_EQ(email->color(), GREY);
    int changes = 0, returns = 0;
    email->setOnChange([&] { ++changes; });
    email->setOnReturnKey([&] { ++returns; });
    email->setReturnKeyLabel("next");
    gallery.robot.tap(150, 60);
    EXPECT_EQ(email->text(), "");
    gallery.robot.tap(150, 110);
    EXPECT_EQ(email->text(), "Email");
    gallery.robot.tap(150, 60).type("Email").key("Return").key("Left");
    EXPECT_EQ(changes, 1);
    EXPECT_EQ(returns, 1);
    gallery.robot.tap(150, 110).tap(150, 60);
    EXPECT_EQ(email->text(), "Email") << "the player typed it";
    EXPECT_EQ(email->color(), 0u);
    gallery.robot.tap(150, 110);
    email->reset();
    EXPECT_EQ(email->color(), GREY);
    other->setVisible(false);
    EXPECT_EQ(NativeTextField::focused(), nullptr) << "the keyboard goes away with its field";
}

TEST_F(TypingTest, aPasswordIsNeverReadable)
{
    const auto password = add(50, "Password");
    password->setDisplayAsPassword(true);
    const auto shown = [&] { return Stage::instance().snapshot(1, true).pixels; };
    const auto looksLike = [&](const std::string& one, const std::string& another) {
        password->setText(one);
        const auto first = shown();
        password->setText(another);
        return shown() == first;
    };
    EXPECT_TRUE(looksLike("secret", "terces")) << "also when it was filled in by the game";
    EXPECT_FALSE(looksLike("secrets!", "Password"));
}

TEST(Typing, aFieldLiesWhereItsPointsSay)
{
    Robot wide(1920, 1080);
    StageNativeText field;
    field.setPosition(10, 0);
    field.setWidth(228);
    EXPECT_DOUBLE_EQ(field.x(), 183.75);
    EXPECT_EQ(field.width(), 228);
    field.setBorderThickness(1);
    const DisplayObject& typed = *field.childAt(1);
    EXPECT_EQ(typed.x(), 1);
    EXPECT_EQ(typed.width(), std::round(std::floor(228 * 3.375) - 2.5));
}
