#include "flows/CashTransferFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/FigureSlider.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

#include <utility>

namespace {

constexpr double CAPTION_SIZE = 18, FIGURE_SIZE = 24, SIDE_WIDTH = 211;

}

CashTransferFlow::CashTransferFlow(bool isWithdrawal)
{
    update(isWithdrawal ? WITHDRAWAL : DEPOSIT);
}

void CashTransferFlow::buildPage(int page)
{
    const Account& account = life().account();
    Side from{FlowText::SAVINGS, account.savings()}, to{FlowText::CASH, account.cash()};
    if (page == DEPOSIT)
        std::swap(from, to);
    addFlowBg(FlowText::getText(FlowText::CASH_TRANSFER_TITLE));
    const auto direction = makeButton(page == DEPOSIT ? Textures::TOGGLE_DEPOSIT : Textures::TOGGLE_WITHDRAW, this,
        [this] { update(state() == DEPOSIT ? WITHDRAWAL : DEPOSIT); });
    place(direction, (Stage::WIDTH - direction->width()) / 2, TOP);
    addSide(FlowText::CASH_TRANSFER_FROM, from, LEFT);
    addSide(FlowText::CASH_TRANSFER_TO, to, RIGHT - SIDE_WIDTH);
    addSlider(std::max(0, from.balance)); // savings may be in debt
    addOkBackButtons();
}

void CashTransferFlow::addSide(const char* caption, const Side& side, double x)
{
    constexpr double Y = 95, HEIGHT = 60, MARGIN = 10, TEXT_WIDTH = SIDE_WIDTH - 2 * MARGIN;
    place(makePlate(SIDE_WIDTH, HEIGHT), x, Y);
    const std::string words = FlowText::getText(caption) + " " + FlowText::getText(side.account);
    addLine(words, x + MARGIN, Y + 6, TEXT_WIDTH, CAPTION_SIZE);
    addLine(dollars(side.balance), x + MARGIN, Y + 28, TEXT_WIDTH, FIGURE_SIZE, Constants::UI_FONT_COLOR);
}

void CashTransferFlow::addSlider(int most)
{
    constexpr double LINE = 165, AMOUNT = 178, SLIDER_WIDTH = 360;
    constexpr int STEP = 10;
    place(std::make_shared<Quad>(WIDTH, 1, Constants::PAPER_SHADE_COLOR), LEFT, LINE);
    _slider = std::make_shared<FigureSlider>(FlowText::getText(FlowText::CASH_TRANSFER_AMOUNT), SLIDER_WIDTH,
        FigureSlider::Scale{0, most, STEP, 0}, [](int amount) { return dollars(amount); });
    _slider->showEnds("$");
    place(_slider, (Stage::WIDTH - SLIDER_WIDTH) / 2, AMOUNT);
}

void CashTransferFlow::onNext()
{
    if (state() == WITHDRAWAL)
        life().account().withdrawSavings(_slider->value());
    else
        life().account().depositSavings(_slider->value());
    hide();
}
