#include "tests/robot/Gallery.h"
#include "velos/FormOption.h"
#include "velos/MultipleChoiceSprite.h"
#include "velos/TickFormOption.h"

TEST(Form, looks)
{
    Gallery gallery;
    gallery.newPage("Answers to tick");
    const std::string LONG = "I would sell everything at once, before I lose still more of my savings.";
    int y = 26;
    for (const char* align : {"top", "center"}) {
        for (const std::string& text : {std::string{"Yes"}, LONG}) {
            const auto option
                = gallery.put(std::make_shared<FormOption>(0, FormButton::TYPE_CIRCLE, 220, 16, 2, 14), 10, y);
            option->setText(text);
            option->setVAlign(align);
            option->select(text == "Yes");
            const auto tick = gallery.put(std::make_shared<TickFormOption>(1, 220, 14), 245, y);
            tick->setVAlign(align);
            tick->setText(text);
            tick->select(text != "Yes");
            y += 40;
        }
    }
    const auto line = gallery.put(std::make_shared<TickFormOption>(1, 220, 14), 10, y);
    line->setText(LONG);
    line->setMaxLines(1);
    gallery.put(std::make_shared<FormButton>(0, FormButton::TYPE_SQUARE, 16, 2), 245, y);
    gallery.put(std::make_shared<FormButton>(0, FormButton::TYPE_SQUARE, 16, 2), 275, y)->select(true);

    gallery.put(std::make_shared<MultipleChoiceSprite>(MultipleChoiceSprite::TYPE_ROW, 270, 10, 14,
                    std::vector<std::string>{"10 years", "20 years", "Until I am 65 years old"}),
        10, y + 40);
    gallery
        .put(std::make_shared<MultipleChoiceSprite>(MultipleChoiceSprite::TYPE_COL, 150, 5, 16,
                 std::vector<std::string>{"Private hospital", "Restructured hospital, class A", "Class B1"}),
            320, y + 20)
        ->select(1);
    gallery.show("form");
}

TEST(Form, theScreenDecidesWhatIsSelected)
{
    Gallery gallery;
    int taps = 0;
    const auto option = gallery.put(std::make_shared<FormOption>(0, FormButton::TYPE_SQUARE, 200, 16, 2, 14), 100, 100);
    option->setText("Yes, I do");
    option->addForever(Event::TRIGGERED, [&](Event& event) { taps += event.bubbles() ? 100 : 1; });
    gallery.robot.tap("Yes, I do").press({110, 110}).moveTo({110, 200}).release();
    EXPECT_EQ(taps, 1);
    EXPECT_FALSE(option->isSelected());
}

TEST(Form, theBoxStandsLevelWithItsWords)
{
    Gallery gallery;
    FormOption option(0, FormButton::TYPE_SQUARE, 120, 16, 2, 14);
    const auto boxY = [&] { return option.childAt(0)->y(); };
    option.setText("Until I am sixty-five years old");
    option.setVAlign("center");
    EXPECT_EQ(boxY(), 6);
    option.setVAlign("top");
    EXPECT_EQ(boxY(), 0);
}

TEST(Form, oneAnswerIsAlwaysChosen)
{
    Gallery gallery;
    const auto choice = gallery.put(std::make_shared<MultipleChoiceSprite>(MultipleChoiceSprite::TYPE_ROW, 300, 10, 14,
                                        std::vector<std::string>{"10 years", "20 years", "Until 65"}),
        20, 100);
    int changes = 0;
    choice->addForever(Event::CHANGE, [&](Event&) { ++changes; });
    EXPECT_EQ(choice->selectedValue(), "10 years");
    gallery.robot.tap("20 years").tap("20 years");
    EXPECT_EQ(choice->selectedIndex(), 1);
    EXPECT_EQ(changes, 2);
    choice->selectValue("Never");
    choice->selectValue("Until 65");
    EXPECT_EQ(choice->selectedValue(), "Until 65");
    EXPECT_EQ(changes, 3);
    EXPECT_EQ(choice->childAt(2)->x(), 220);
}
