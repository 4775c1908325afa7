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
        field->setClearOnFocus(true);
        field->setDefaultInputColor(GREY);
        field->setDefaultInput(placeholder);
        field->setText(placeholder);
        field->layOn(gallery.put(std::make_shared<Quad>(200, 30), 100, y));
        return field;
    }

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
    add(190)->setFontSize(24);
    gallery.robot.tap(150, 200).type("தேவி 李美玲");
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
    const auto shown = [&] { return Stage::instance().snapshot().pixels; };
    const auto looksLike = [&](const std::string& one, const std::string& another) {
        password->setText(one);
        const auto first = shown();
        password->setText(another);
        return shown() == first;
    };
    EXPECT_TRUE(looksLike("secret", "terces")) << "also when it was filled in by the game";
    EXPECT_FALSE(looksLike("secrets!", "Password"));
}

TEST_F(TypingTest, theKeyboardGoesWhenSomethingComesUp)
{
    add(50)->assignFocus();
    gallery.robot.type("a").wait(0.1);
    EXPECT_TRUE(NativeTextField::focused());
    gallery.put(std::make_shared<Quad>(480, 320), 0, 0);
    gallery.robot.wait(0.1);
    EXPECT_FALSE(NativeTextField::focused());
}
