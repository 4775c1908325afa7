/*
 * Offers the choices of a question on a wheel and hands each change back to the question, which
 * then decides whether OK can be pressed.
 */
#include "events/dialogs/DropdownDialog.h"

#include "life/questions/Question.h"
#include "stage/Fonts.h"
#include "stage/TextField.h"
#include "velos/Picker.h"
#include "velos/ScaledSprites.h"

DropdownDialog::DropdownDialog(std::shared_ptr<Question> question)
    : QuestionDialog(question, ScaledSprites::POPUP, 3)
{
    constexpr double INDENT = 20, ABOVE_BUTTONS = 8;
    addOkButton();
    _picker = addChild(Picker::make(Fonts::POETSEN, 24, ScaledSprites::getSprite(ScaledSprites::BTN_DROPDOWN)));
    _picker->setPosition(_text->x() + INDENT, topOfButtons() - ABOVE_BUTTONS - _picker->height());
    std::vector<std::string> labels;
    for (const Question::Choice& choice : _question->choices())
        labels.push_back(choice.label);
    _picker->setDataProvider(std::move(labels));
    // The question counts from 1 and has 0 for no choice yet, while the wheel counts from 0:
    // choice 3 is index 2 here, and index 2 becomes choice 3 again below.
    if (_question->chosen() > 0)
        _picker->setSelectedIndex(_question->chosen() - 1);
    _picker->addEventListener(Event::CHANGE, this, [this] {
        _question->choose(_picker->selectedIndex() + 1);
        onAnswered();
    });
    _picker->init();
}
