#include "events/dialogs/ScrubberDialog.h"

#include "base/Constants.h"
#include "life/questions/Question.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"
#include "velos/Scrubber.h"

ScrubberDialog::ScrubberDialog(std::shared_ptr<Question> question)
    : QuestionDialog(question, question->band().empty() ? ScaledSprites::POPUP : ScaledSprites::POPUP_BIG, 3)
{
    constexpr double SCALE = 0.88, ROOM_FOR_AMOUNT = 16, ROOM_FOR_ENDS = 12, BAND_SIZE = 20, BAND_BELOW = 45;
    const Budget& budget = _question->budget();
    _scrubber = addChild(std::make_shared<Scrubber>(budget.lowest, budget.highest, budget.step, _question->chosen()));
    if (const std::string& unit = _question->look().unit; unit == "$")
        _scrubber->setPrefix(unit);
    else
        _scrubber->setSuffix(unit, true);
    _scrubber->setShowValuesWithCommas(true);
    _scrubber->setScale(SCALE);
    _scrubber->setPosition(center() - _scrubber->rangeWidth() / 2.0, bottomOfText() + ROOM_FOR_AMOUNT);
    _scrubber->addEventListener(Event::CHANGE, this, &ScrubberDialog::onChange);
    _band = addChild(
        makeText("", _frame->width() - 2 * PADDING, BAND_SIZE + 2, BAND_SIZE, Constants::SCRUBBER_FONT_COLOR));
    _band->setPosition(PADDING, _scrubber->y() + BAND_BELOW);
    _buttonLift = -ROOM_FOR_ENDS;
    addOkButton();
    onChange();
}

void ScrubberDialog::onChange()
{
    _question->choose(_scrubber->value());
    _band->setText(_question->band());
}
