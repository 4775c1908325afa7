/*
 * Stacks a button for each choice and answers the question as soon as one is tapped, so there is
 * no OK. The constructor makes the buttons, gives their labels one common size, and then centres
 * the stack in the room between the text and what lies below. That room is smaller with a back
 * button, which therefore has to be added before the stack is placed.
 */
#include "events/dialogs/McqDialog.h"

#include "life/questions/Question.h"
#include "life/story/Textures.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/ScaledSprites.h"

namespace {

// The more there is to choose from, the less may be said about it.
int linesFor(std::size_t choices)
{
    return choices < 3 ? 4 : choices == 3 ? 3 : 1;
}

}

McqDialog::McqDialog(std::shared_ptr<Question> question)
    : QuestionDialog(question, ScaledSprites::POPUP_BIG, linesFor(question->choices().size()))
{
    constexpr double SPACING = 5, LOWEST = 18;
    constexpr double AIR = 2; // above and below two lines
    const Question::Look& look = _question->look();
    _buttons = addChild(std::make_shared<Container>());
    std::vector<TextField*> titles;
    int choice = 0;
    for (const auto& [label, isOpen] : _question->choices()) {
        const std::shared_ptr<ButtonCustom> button = look.isUrgent
            ? std::shared_ptr<ButtonCustom>(std::make_shared<ButtonRed>(label))
            : std::make_shared<ButtonGreen>(label);
        if (look.choiceSize > 0)
            button->title().setFontSize(look.choiceSize);
        button->title().setAutoScale(true);
        button->title().setY(AIR);
        button->title().setHeight(button->title().height() - 2 * AIR);
        button->setEnabled(isOpen);
        // The place uses the number before it goes up, the listener the one after: the first
        // button stands at 0 and answers 1, the second stands one step lower and answers 2.
        button->setY(choice++ * (button->height() + SPACING));
        button->addEventListener(Event::TRIGGERED, this, [this, choice] { _question->onChoice(choice); });
        _buttons->addChild(button);
        titles.push_back(&button->title());
    }
    double size = FONT_SIZE; // no choice is written larger than another
    // With labels written at 18, 14 and 16, all end up at 14. Starting from FONT_SIZE also brings
    // a larger choiceSize down to 18.
    for (const TextField* title : titles)
        size = std::min(size, title->writtenSize());
    for (TextField* title : titles)
        title->setFontSize(size);
    if (_question->hasBackButton())
        addButton(Textures::BTN_BACK, [this] { _question->back(); });
    const double top = bottomOfText() + SPACING;
    // Here _positive can only be the back button, and it is null without one.
    const double bottom = _positive ? topOfButtons() - SPACING : _frame->height() - LOWEST;
    _buttons->setPosition(center() - _buttons->width() / 2, top + (bottom - top - _buttons->height()) / 2);
}
