#include "flows/shares/InvestmentProfileFlow.h"

#include "base/Constants.h"
#include "events/dialogs/WarningDialog.h"
#include "life/words/FlowText.h"
#include "life/words/Warnings.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/TickFormOption.h"

InvestmentProfileFlow::InvestmentProfileFlow()
{
    addCloseButton();
    update(0);
}

void InvestmentProfileFlow::buildPage(int question)
{
    addFlowBg(FlowText::getText(FlowText::INVESTMENT_PROFILE_TITLE));
    if (question < _profile.questions())
        ask(question);
    else
        showResult();
    addOkBackButtons();
}

void InvestmentProfileFlow::onNext()
{
    if (state() == _profile.questions())
        hide();
    else if (_profile.answerTo(state()) == InvestmentProfile::UNANSWERED)
        WarningDialog::warn(Warnings::getWarningMessage(Warnings::ID_SELECT_ANSWER));
    else
        goOn(state() + 1);
}

void InvestmentProfileFlow::ask(int question)
{
    constexpr double OPTIONS = 124, PLATE = 40, SPACING = 5, MARGIN = 10, DOTS = 275;
    const auto words = makeText(_profile.question(question), WIDTH, OPTIONS - TOP - SPACING, 18);
    words->setHAlign(TextField::LEFT);
    place(words, LEFT, TOP);
    double y = OPTIONS;
    for (int i = 0; i < InvestmentProfile::OPTIONS; ++i) {
        const auto option = std::make_shared<TickFormOption>(i, WIDTH - 2 * MARGIN, 16);
        option->setVAlign(TextField::CENTER);
        option->setText(_profile.option(question, i));
        option->select(_profile.answerTo(question) == i);
        option->addEventListener(Event::TRIGGERED, this, [this, question, i] {
            _profile.answer(question, i);
            update(question);
        });
        place(makePlate(WIDTH, PLATE, Constants::SAND_COLOR), LEFT, y);
        place(option, LEFT + MARGIN, y + 1);
        y += PLATE + SPACING;
    }
    const auto dots = makePageDots(_profile.questions(), question);
    place(dots, (Stage::WIDTH - dots->width()) / 2, DOTS);
}

void InvestmentProfileFlow::showResult()
{
    constexpr double MARGIN = 20, TEXT_WIDTH = WIDTH - 2 * MARGIN;
    place(makePlate(WIDTH, 190), LEFT, TOP + 5);
    place(makeText(FlowText::getText(FlowText::INVESTMENT_PROFILE_RESULT), TEXT_WIDTH, 20, 16), LEFT + MARGIN, 72);
    place(makeText(_profile.title(), TEXT_WIDTH, 38, 34, Constants::UI_FONT_COLOR), LEFT + MARGIN, 92);
    place(makeText(_profile.description(), TEXT_WIDTH, 110, 18), LEFT + MARGIN, 134);
}
