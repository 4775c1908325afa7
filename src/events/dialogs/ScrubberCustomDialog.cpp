#include "events/dialogs/ScrubberCustomDialog.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "life/questions/Question.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"
#include "velos/ScrubberCustom.h"

ScrubberCustomDialog::ScrubberCustomDialog(std::shared_ptr<Question> question)
    : QuestionDialog(question, ScaledSprites::POPUP_BIG, 3)
{
    constexpr double SCALE = 0.6, KNOB_SIZE = 24, LABEL_SHIFT = 10;
    const Budget& budget = _question->budget();
    const std::string& knob = _question->look().knob;
    _scrubber = addChild(std::make_shared<ScrubberCustom>(
        AssetManager::instance().getTexture(knob.empty() ? Textures::SCRUBBER_CIRCLE : knob), budget.lowest,
        budget.plainUpTo, budget.decentUpTo, budget.highest, budget.step, _question->chosen(), KNOB_SIZE, LABEL_SHIFT));
    _scrubber->setPrefix("$");
    _scrubber->setShowValuesWithCommas(true);
    _scrubber->setScale(SCALE);
    _scrubber->setPosition(center() - _scrubber->barWidth() / 2.0, bottomOfText() + 8);
    _scrubber->addEventListener(Event::CHANGE, this, &ScrubberCustomDialog::onChange);

    // What it buys stands between the two ends of the scale, and below it the price.
    constexpr double BETWEEN_ENDS = 126;
    double y = _scrubber->y() + 24;
    const auto addLine = [&](double width, double size, uint32_t color) {
        const auto line = addChild(makeText("", width, size + 2, size, color));
        line->setPosition(center() - width / 2, y);
        y += line->height();
        return line;
    };
    _band = addLine(BETWEEN_ENDS, 20, Constants::DEFAULT_FONT_COLOR);
    _amount = addLine(_text->width(), 24, Constants::DEFAULT_FONT_COLOR);
    _effect = addLine(_text->width(), 15, Constants::SUBTITLE_FONT_COLOR);
    addOkButton();
    onChange();
}

void ScrubberCustomDialog::onChange()
{
    constexpr uint32_t COLORS[]{Constants::ORANGE, Constants::GREEN, Constants::PINK};
    _question->choose(_scrubber->value());
    _band->setText(_question->band());
    _amount->setText(dollars(_question->chosen()));
    _amount->setColor(COLORS[_scrubber->getCurrentPartition()]);
    _effect->setText(_question->effect());
}
