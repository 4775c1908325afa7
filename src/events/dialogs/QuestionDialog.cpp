/*
 * Turns a question into the dialog that suits its kind of answer, and ties the buttons to the
 * question. make() opens the question before any dialog is built, since the constructors read
 * their text, look and choices from it. What the player does goes back to the question, and
 * dialogs with an OK button call onAnswered() after a change, so that the button follows
 * isReady().
 */
#include "events/dialogs/QuestionDialog.h"

#include "events/dialogs/AmountDialog.h"
#include "events/dialogs/DropdownDialog.h"
#include "events/dialogs/InputDialog.h"
#include "events/dialogs/McqDialog.h"
#include "events/dialogs/ParticularDialogs.h"
#include "life/questions/Question.h"
#include "life/story/Textures.h"
#include "stage/TextField.h"
#include "velos/ScaledSprites.h"
#include "velos/VeloButton.h"

std::shared_ptr<QuestionDialog> QuestionDialog::make(const std::shared_ptr<Question>& question)
{
    question->open();
    if (const auto dialog = makeParticularDialog(question))
        return dialog;
    switch (question->answer()) {
    case Question::CHOICE: return std::make_shared<McqDialog>(question);
    case Question::LIST: return std::make_shared<DropdownDialog>(question);
    case Question::WORD: return std::make_shared<InputDialog>(question);
    case Question::AMOUNT: return std::make_shared<AmountDialog>(question);
    default: return std::make_shared<QuestionDialog>(question);
    }
}

// A textLines of 0 means that the usual number holds. The base class is built first, so it reads
// the question before that is moved into the field.
QuestionDialog::QuestionDialog(std::shared_ptr<Question> question, const char* frame, int usualLines)
    : Dialog(frame, question->text(), question->look().textLines ? question->look().textLines : usualLines)
    , _question(std::move(question))
{
    setName(_question->name());
}

// The question is copied here, not moved, because the other arguments read it too and their order
// isn't fixed.
QuestionDialog::QuestionDialog(std::shared_ptr<Question> question)
    : QuestionDialog(question, question->look().isSpoken ? ScaledSprites::DIALOG_BUBBLE : ScaledSprites::POPUP,
        question->look().isSpoken ? 6 : 4)
{
    constexpr double TAIL = 20;
    if (isSpoken()) {
        _text->setVAlign(TextField::TOP);
        // Has to come before the buttons, which are placed by it.
        _buttonLift = TAIL;
    }
    // Either button is a full answer, so isReady() isn't asked for these two.
    if (_question->answer() == Question::YES_NO)
        addPair(
            Textures::BTN_YES, [this] { _question->yes(); }, Textures::BTN_NO, [this] { _question->no(); });
    else
        addOkButton();
}

bool QuestionDialog::isSpoken() const
{
    return _question->look().isSpoken;
}

void QuestionDialog::addOkButton()
{
    const auto ok = [this] { _question->ok(); };
    if (_question->hasBackButton())
        addPair(Textures::BTN_OK, ok, Textures::BTN_BACK, [this] { _question->back(); });
    else
        addButton(Textures::BTN_OK, ok);
    onAnswered();
}

void QuestionDialog::onAnswered()
{
    // Needs _positive, so a button must have been added before. A back button isn't held back, as
    // it is the second of its pair.
    _positive->setEnabled(_question->isReady());
}
