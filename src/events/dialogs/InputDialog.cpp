/*
 * Takes a typed word for a question: a change in the field is written to the question and may
 * enable OK, and the return key answers as that button does.
 */
#include "events/dialogs/InputDialog.h"

#include "life/questions/Question.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/ScaledSprites.h"
#include "velos/StageNativeText.h"

InputDialog::InputDialog(std::shared_ptr<Question> question)
    : QuestionDialog(question, ScaledSprites::POPUP, 3)
    , _input(std::make_shared<StageNativeText>())
{
    constexpr double INDENT = 20, HEIGHT = 34;
    constexpr uint32_t PALE = 0xAAAAAA;
    addOkButton();
    const auto paper = addChild(makePlate(_text->width() - 2 * INDENT, HEIGHT));
    paper->setPosition(_text->x() + INDENT, topOfButtons() - GAP - HEIGHT);
    _input->setFontSize(24);
    // At 0 no limit is set.
    if (_question->longestWord() > 0)
        _input->setMaxChars(_question->longestWord());
    _input->setDefaultInputColor(PALE);
    _input->invite();
    // A word that the question holds already is put back into the field. The change handler is set
    // later, so this doesn't count as typing.
    if (!_question->word().empty())
        _input->setText(_question->word());
    _input->setOnChange([this] {
        _question->write(_input->typed());
        onAnswered();
    });
    _input->setOnReturnKey([this] { _question->ok(); });
    _input->layOn(paper);
}
