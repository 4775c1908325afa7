#include "stage/NativeTextField.h"
#include "stage/Accents.h"
#include "stage/Stage.h"
#include "tests/robot/Robot.h"

class Typing : public testing::Test {
public:
    Typing()
    {
        field->setWidth(200);
        field->setHeight(40);
        field->setFontSize(30);
    }
    Robot robot;
    std::shared_ptr<NativeTextField> field = Stage::instance().addChild(std::make_shared<NativeTextField>());
};

TEST_F(Typing, takesOnlyWhatMayBeTyped)
{
    struct Case {
        const char* restrict, *typed, *text;
        int maxChars;
    };
    for (const Case& c : {Case{"", "Mei Ling", "Mei Ling", 0}, {"", "Muhammad Faizal", "Muhammad F", 10},
             {"^ ", "mei @example.org", "mei@example.org", 0}, {"0-9", "12a3-4", "1234", 0}, {"a-z^m", "mei", "ei", 0},
             {"", "two\nlines", "twolines", 0}, {"", "Jose\u0301", "José", 4}, {"", "李美玲😀", "李美玲", 0},
             {"", "மோகன்ராஜ்", "மோகன்", 3}}) {
        field->setText("");
        field->setRestrict(c.restrict);
        field->setMaxChars(c.maxChars);
        field->assignFocus();
        field->type(c.typed);
        EXPECT_EQ(field->text(), c.text);
    }
}

TEST_F(Typing, editsAroundTheCaret)
{
    int changes = 0;
    field->addForever(Event::CHANGE, [&](Event&) { ++changes; });
    robot.tap(10, 10).type("Nadja").key("Left").key("Backspace").type("i").key("Home").key("Delete").type("n");
    EXPECT_EQ(field->text(), "nadia");
    EXPECT_EQ(changes, 5);
    field->press("Right", true);
    field->press("End", true);
    field->press("X", false, true);
    field->press("V", false, true);
    field->press("V", false, true);
    EXPECT_EQ(field->text(), "nadiaadia");
}

TEST_F(Typing, takesAwayALetterWithItsSigns)
{
    field->assignFocus();
    field->type("தேவி");
    field->press("Backspace");
    EXPECT_EQ(field->text(), "தே");
    field->press("Left");
    field->press("Delete");
    EXPECT_EQ(field->text(), "");
}

TEST_F(Typing, aTextThatIsTooLongOnlyGetsShorter)
{
    field->assignFocus();
    field->setText("Maximilian");
    field->setMaxChars(5);
    field->setRestrict("a-z");
    field->type("x");
    field->press("Backspace");
    EXPECT_EQ(field->text(), "Maximilia");
    field->selectRange(0, 9);
    field->type("7");
    EXPECT_EQ(field->text(), "Maximilia") << "a refused letter replaces nothing";
    field->type("max");
    EXPECT_EQ(field->text(), "max");
}

TEST_F(Typing, isOverWithATapElsewhereOrWhenTheFieldIsHidden)
{
    std::string heard;
    field->addForever(NativeTextField::FOCUS_IN, [&](Event&) { heard += "in "; });
    field->addForever(NativeTextField::FOCUS_OUT, [&](Event&) { heard += "out "; });
    robot.tap(10, 10).tap(300, 300).tap(10, 10);
    EXPECT_EQ(heard, "in out in ");
    EXPECT_EQ(NativeTextField::focused(), field.get());
    field->setVisible(false);
    EXPECT_EQ(NativeTextField::focused(), nullptr);
    field->setVisible(true);
}

TEST(Accents, joinTheLetterBeforeThem)
{
    EXPECT_EQ(composed(U"Nguye\u0302\u0303n"), U"Nguyễn");
    EXPECT_EQ(composed(U"\u0301x"), U"\u0301x") << "there is none";
}
