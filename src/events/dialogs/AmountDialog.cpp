/*
 * Lets the player set an amount on a slider and writes out what it stands for. The constructor
 * lays out the lines from top to bottom, with y as the running height, and ends with a first
 * onChange(). From then on a move of the slider goes the same way: its value is handed to the
 * question, and amount, band and effect are read back from there.
 */
#include "events/dialogs/AmountDialog.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "life/questions/Question.h"
#include "stage/AssetManager.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"
#include "velos/ScrubberCustom.h"

namespace {

// If the plain zone reaches up to the highest amount, there is nothing to divide and an ordinary
// slider will do.
bool hasZones(const Question& question)
{
    return question.budget().plainUpTo < question.budget().highest;
}

}

AmountDialog::AmountDialog(std::shared_ptr<Question> question)
    : QuestionDialog(question, ScaledSprites::POPUP_BIG, 3)
{
    constexpr double LOWER = 12, AMOUNT = 24, END = 14, END_WIDTH = 70, BAND = 20, EFFECT = 15;
    // Has to be set before the button is added, since addButton() reads it: -12 puts OK 12 lower
    // than usual.
    _buttonLift = -LOWER;
    addOkButton();

    const double width = _text->width(), left = center() - width / 2;
    double y = bottomOfText() + 2;
    const auto addEnd = [&](int amount, const char* align) {
        const auto end = addChild(makeLabel(write(amount), END_WIDTH, END, Constants::SUBTITLE_FONT_COLOR));
        end->setHAlign(align);
        end->setPosition(align == TextField::LEFT ? left : left + width - END_WIDTH, y + AMOUNT - END - 2);
    };
    addEnd(_question->budget().lowest, TextField::LEFT);
    addEnd(_question->budget().highest, TextField::RIGHT);
    const auto addLine = [&](double room, double size, uint32_t color) {
        const auto line = addChild(makeText("", room, size + 2, size, color));
        line->setPosition(center() - room / 2, y);
        y += line->height();
        return line;
    };
    _amount = addLine(width - 2 * END_WIDTH, AMOUNT, Constants::UI_FONT_COLOR);

    const bool isWide = hasZones(*_question), isAlone = _question->band().empty();
    _slider = addChild(makeSlider(isWide));
    // With no band at the start the slider sits lower, nearer the middle of the free room. Later
    // amounts don't move it.
    _slider->setPosition(center() - _slider->rangeWidth() / 2.0, y + (isWide ? 4 : isAlone ? 24 : 13));
    _slider->addEventListener(Event::CHANGE, this, &AmountDialog::onChange);
    y += isWide ? 36 : 37;
    _band = addLine(width, BAND, Constants::DEFAULT_FONT_COLOR);
    _effect = addLine(width, EFFECT, Constants::SUBTITLE_FONT_COLOR);
    // Fills the lines, which are empty until now, so it has to come after them and the slider.
    onChange();
}

std::shared_ptr<Scrubber> AmountDialog::makeSlider(bool hasZones) const
{
    constexpr double WIDTH = 226;
    const Budget& budget = _question->budget();
    const std::string& knob = _question->look().knob;
    std::shared_ptr<Scrubber> slider;
    if (hasZones)
        slider = std::make_shared<ScrubberCustom>(AssetManager::instance().getTexture(knob), budget.lowest,
            budget.plainUpTo, budget.decentUpTo, budget.highest, budget.step, _question->chosen());
    else
        slider = std::make_shared<Scrubber>(knob, budget.lowest, budget.highest, budget.step, _question->chosen());
    slider->setHideValueLabel(true);
    slider->setHideEndLabels(true);
    slider->setScale(WIDTH / slider->rangeWidth());
    return slider;
}

// "$1,200", "1 hour", "10 hours".
std::string AmountDialog::write(int amount) const
{
    const std::string& unit = _question->look().unit;
    if (unit == "$")
        return dollars(amount);
    // The unit brings its own space and is a plural: 1 with " hours" loses the last letter, 10
    // keeps it. An empty unit stays empty.
    return std::to_string(amount) + (amount == 1 ? unit.substr(0, unit.size() - 1) : unit);
}

void AmountDialog::onChange()
{
    constexpr uint32_t COLORS[]{Constants::ORANGE, Constants::GREEN, Constants::PINK};
    _question->choose(_slider->value());
    _amount->setText(write(_question->chosen()));
    // An ordinary slider gives null here and the amount keeps its colour. The bounds plainUpTo and
    // decentUpTo make three zones for three colours, so the index must stay within 0 to 2.
    if (const auto* zones = dynamic_cast<const ScrubberCustom*>(_slider.get()))
        _amount->setColor(COLORS[zones->getCurrentPartition()]);
    _band->setText(_question->band());
    _effect->setText(_question->effect());
}
