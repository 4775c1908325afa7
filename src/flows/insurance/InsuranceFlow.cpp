/*
 * Common ground for the insurance talks: the disclaimer at the start, the age to reckon with, and
 * the page layouts that a subclass calls from its buildPage(). Each layout begins with the dialog
 * bubble and sets its texts at fixed heights in it.
 */
#include "flows/insurance/InsuranceFlow.h"

#include "base/Constants.h"
#include "base/Text.h"
#include "base/Utils.h"
#include "flows/insurance/InsuranceDisclaimer.h"
#include "life/GameManager.h"
#include "life/person/Player.h"
#include "life/story/NpcId.h"
#include "life/words/FlowText.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"

namespace {

constexpr double TITLE = 9, TITLE_HEIGHT = 24, TITLE_SIZE = 20;
constexpr double WORDS = 34, WORDS_SIZE = 16;

}

InsuranceFlow::InsuranceFlow(bool isMoneyTools)
    : Flow(isMoneyTools)
{
    if (isMoneyTools)
        addVisitor(NpcId::ID_LOAN_OFFICER); // in a life he stands there already
    // Waits until the flow is on the stage; once() keeps the disclaimer from returning if the flow
    // is added again.
    addEventListener(Event::ADDED_TO_STAGE, this, once([] { std::make_shared<InsuranceDisclaimer>()->show(); }));
}

// The tools have no player to ask, so they reckon with an example of 30.
int InsuranceFlow::age() const
{
    constexpr int EXAMPLE = 30;
    return isMoneyTools() ? EXAMPLE : life().player().age();
}

void InsuranceFlow::tell(const std::string& title, const std::string& words)
{
    constexpr double HEIGHT = 98;
    addDialogBubble();
    addText(upperCase(title), TITLE, TITLE_HEIGHT, TITLE_SIZE);
    addText(words, WORDS, HEIGHT, WORDS_SIZE);
}

void InsuranceFlow::ask(const std::string& title, const std::string& question, const std::vector<Answer>& answers)
{
    constexpr double ANSWERS = 62, GAP = 3, SIZE = 16, LINE = 20;
    // With a title the question starts at 34 and has 62 - 3 - 34 = 25 units of height; without one
    // it starts at 9 and has 50.
    const double words = title.empty() ? TITLE : WORDS;
    addDialogBubble();
    addText(upperCase(title), TITLE, TITLE_HEIGHT, TITLE_SIZE);
    addText(question, words, ANSWERS - GAP - words, WORDS_SIZE);
    double y = ANSWERS;
    for (const Answer& answer : answers) {
        const auto button = std::make_shared<ButtonRed>(FlowText::getText(answer.words));
        TextField& label = button->title(); // in one line, smaller if need be
        label.setFontSize(SIZE);
        label.setAutoScale(true);
        // Uses the old height, so it must come before setHeight(). A label 40 high moves down 10
        // and then shrinks to 20, which keeps it centred.
        label.setY((label.height() - LINE) / 2);
        label.setHeight(LINE);
        button->addEventListener(Event::TRIGGERED, this, answer.whenTapped);
        // Takes the container's first child for the bubble, so nothing may be placed before
        // addDialogBubble().
        place(button, (_container->childAt(0)->width() - button->width()) / 2, y);
        y += button->height() + GAP;
    }
}

void InsuranceFlow::showPremium(int premium, const std::string& note)
{
    addDialogBubble();
    addText(FlowText::getText(FlowText::COMMON_COMPLETED), TITLE, TITLE_HEIGHT, TITLE_SIZE);
    addText(FlowText::getText(FlowText::COMMON_ANNUAL_PREMIUM_WILL_BE), WORDS, 22, WORDS_SIZE);
    // Without a note the amount moves down from 62 to 76, into the room left free.
    addText(dollars(premium), note.empty() ? 76 : 62, 34, 32, Constants::UI_FONT_COLOR);
    addText(note, 99, 36, WORDS_SIZE);
    addOkBackButtons();
}
