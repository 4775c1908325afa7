#include "flows/loans/TuitionFeeLoanFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "events/pages/FinLitAdvice.h"
#include "events/pages/MoneyDisplay.h"
#include "life/GameManager.h"
#include "life/person/Player.h"
#include "life/story/NpcId.h"
#include "life/words/FlowText.h"
#include "stage/TextField.h"
#include "velos/FigureSlider.h"
#include "velos/MonthScrubber.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

namespace {

constexpr uint32_t LOAN_COLOR = Constants::CHART_POSITIVE, INTEREST_COLOR = Constants::CHART_NEGATIVE;
constexpr double PRICE = 165, MARGIN = 12, BAR = PRICE + 38, BAR_HEIGHT = 28;

}

TuitionFeeLoanFlow::TuitionFeeLoanFlow(TuitionLoan::Occasion occasion)
    : Flow(occasion == TuitionLoan::CALCULATOR)
    , _loan(occasion)
    , _isChange(occasion == TuitionLoan::CHANGE)
{
    if (isMoneyTools())
        addVisitor(NpcId::ID_LOAN_OFFICER);
    update(_isChange ? PLAN : isMoneyTools() ? AMOUNT : ASK);
}

void TuitionFeeLoanFlow::buildPage(int page)
{
    const auto say = [this](const std::string& text) {
        addDialogBubble();
        addText(text, 15, 115, 18);
    };
    switch (page) {
    case ASK: say(FlowText::getText(FlowText::TUITION_FEE_CHAT_1, life().player().name())); return addYesNoButtons();
    case AMOUNT: return askAmount();
    case INTEREST_INFO: say(FlowText::getText(FlowText::TUITION_FEE_INTEREST_INFO)); return void(addOkBackButtons());
    case PLAN: return showPlan();
    case FIRST_INTEREST:
        say(FlowText::getText(FlowText::TUITION_FEE_INTEREST_COMPUTE_1, dollars(_loan.interestAtFirst())));
        return void(addOkBackButtons());
    case INTEREST_BY_YEAR: return showYears();
    case CONCLUDE: return showInstallment();
    }
}

void TuitionFeeLoanFlow::onNext()
{
    switch (state()) {
    case AMOUNT: _loan.setAmount(_amount->value()); return goOn(INTEREST_INFO);
    case INTEREST_INFO: return _loan.amount() > 0 ? goOn(PLAN) : startOver();
    case PLAN: return _isChange ? sign() : goOn(FIRST_INTEREST);
    case CONCLUDE: return isMoneyTools() ? goOn(STATE_MONEY_TOOLS_LAST_PAGE) : sign();
    default: return goOn(state() + 1);
    }
}

void TuitionFeeLoanFlow::sign()
{
    _loan.sign();
    hide();
}

void TuitionFeeLoanFlow::askAmount()
{
    constexpr double SLIDER_WIDTH = 226;
    addDialogBubble();
    addText(FlowText::getText(FlowText::TUITION_FEE_CHAT_2), 5, 36, 16);
    TextField& figure = addText("", 40, 26, 24, Constants::UI_FONT_COLOR);
    _amount = std::make_shared<Scrubber>(0, TuitionLoan::MAX_AMOUNT, TuitionLoan::AMOUNT_STEP, _loan.amount());
    _amount->setHideValueLabel(true);
    _amount->setHideEndLabels(true);
    _amount->setRangeWidth(int(SLIDER_WIDTH));
    const auto write = [this, &figure] { figure.setText(dollars(_amount->value())); };
    _amount->addEventListener(Event::CHANGE, this, write);
    write();
    place(_amount, (_container->childAt(0)->width() - SLIDER_WIDTH) / 2, 77);
    addText(FlowText::getText(FlowText::TUITION_FEE_DID_YOU_KNOW), 101, 32, 13, Constants::SUBTITLE_FONT_COLOR);
    addOkBackButtons();
    addAdvice(FinLitAdvice::COLLEGE_LOAN);
}

// --- The plan

void TuitionFeeLoanFlow::showPlan()
{
    addFlowBg(FlowText::getText(FlowText::TUITION_FEE_REPAYMENT_TITLE));
    addSliders();
    addPrice();
    writePlan();
    addOkBackButtons();
    addMoneyDisplay({MoneyDisplay::CASH_AND_SAVINGS}, false);
}

void TuitionFeeLoanFlow::addSliders()
{
    constexpr double SLIDERS = 250, SECOND = 53, RESULT = 300, RESULT_WIDTH = RIGHT - RESULT;
    const char* question
        = _isChange ? FlowText::TUITION_FEE_ONE_TIME_REPAYMENT : FlowText::TUITION_FEE_INITIAL_REPAYMENT;
    const auto repayment = std::make_shared<FigureSlider>(FlowText::getText(question), SLIDERS,
        FigureSlider::Scale{0, _loan.maxRepayment(), TuitionLoan::REPAYMENT_STEP, _loan.repayment()},
        [](int amount) { return dollars(amount); });
    repayment->changedSignal.add(this, [this](int amount) {
        _loan.setRepayment(amount);
        writePlan();
    });
    place(repayment, LEFT, TOP);
    const auto months = std::make_shared<FigureSlider>(FlowText::getText(FlowText::TUITION_FEE_PAY_OFF), SLIDERS,
        FigureSlider::Scale{_loan.minMonths(), _loan.maxMonths(), _loan.monthsStep(), _loan.months()},
        &MonthScrubber::getValueToText);
    months->changedSignal.add(this, [this](int chosen) {
        _loan.setMonths(chosen);
        writePlan();
    });
    place(months, LEFT, TOP + SECOND);

    place(makePlate(RESULT_WIDTH, 62), RESULT, TOP + 15);
    place(makeText(FlowText::getText(FlowText::TUITION_FEE_TO_REPAY), RESULT_WIDTH, 18, 16), RESULT, TOP + 22);
    _installment = makeText("", RESULT_WIDTH - 8, 26, 24, Constants::UI_FONT_COLOR);
    place(_installment, RESULT + 4, TOP + 42);
}

// What is paid back in all, drawn as long as it is much: every year more, and every
// dollar paid back now, moves the end of the bar.
void TuitionFeeLoanFlow::addPrice()
{
    place(makePlate(WIDTH, 80), LEFT, PRICE);
    _balance = addPart(FlowText::TUITION_FEE_LOAN_BALANCE, LEFT + MARGIN, LOAN_COLOR);
    _interest = addPart(FlowText::TUITION_FEE_INTEREST_PAYMENTS, LEFT + WIDTH / 2 + MARGIN, INTEREST_COLOR);
}

TuitionFeeLoanFlow::Part TuitionFeeLoanFlow::addPart(const char* caption, double x, uint32_t color)
{
    constexpr double SWATCH = 12, CAPTION_SIZE = 14, FIGURE_SIZE = 18, ROOM = WIDTH / 2 - MARGIN;
    place(std::make_shared<Quad>(SWATCH, SWATCH, color), x, PRICE + 13);
    const TextField& words
        = addLine(FlowText::getText(caption), x + SWATCH + 6, PRICE + 11, ROOM - SWATCH - 6, CAPTION_SIZE);
    const Part part{makeFigure(words, x + ROOM, FIGURE_SIZE, Constants::UI_FONT_COLOR),
        std::make_shared<Quad>(1, BAR_HEIGHT, color)};
    _container->addChild(part.figure);
    place(part.piece, LEFT + MARGIN, BAR);
    return part;
}

void TuitionFeeLoanFlow::writePlan()
{
    TuitionLoan dearest = _loan;
    dearest.setRepayment(0);
    dearest.setMonths(dearest.maxMonths());
    const double perDollar = (WIDTH - 2 * MARGIN) / (dearest.balance() + dearest.interest());

    _installment->setText(FlowText::getText(FlowText::AMOUNT_MONTHLY_SHORT, dollars(_loan.installment())));
    _balance.figure->setText(dollars(_loan.balance()));
    _balance.piece->setScaleX(_loan.balance() * perDollar);
    _interest.figure->setText(dollars(_loan.interest()));
    _interest.piece->setScaleX(_loan.interest() * perDollar);
    _interest.piece->setX(LEFT + MARGIN + _loan.balance() * perDollar);
}

// --- What interest is

void TuitionFeeLoanFlow::showYears()
{
    constexpr double SIDE = 25, TOP_OF_BARS = 88, HEIGHT = 45, GAP = 2;
    addDialogBubble();
    addText(FlowText::getText(FlowText::TUITION_FEE_INTEREST_COMPUTE_2), 10, 72, 16);
    const std::vector<int> years = _loan.interestByYear();
    const double width = (_container->childAt(0)->width() - 2 * SIDE + GAP) / double(years.size());
    double x = SIDE;
    for (const int interest : years) {
        const double height = _loan.balance() > 0 ? HEIGHT * interest / (_loan.installment() * 12.0) : 0;
        place(std::make_shared<Quad>(width - GAP, HEIGHT, LOAN_COLOR), x, TOP_OF_BARS);
        place(std::make_shared<Quad>(width - GAP, height, INTEREST_COLOR), x, TOP_OF_BARS);
        x += width;
    }
    addOkBackButtons();
}

void TuitionFeeLoanFlow::showInstallment()
{
    addDialogBubble();
    addText(FlowText::getText(FlowText::TUITION_FEE_CHAT_3), 12, 40, 17);
    addText(
        FlowText::getText(isMoneyTools() ? FlowText::TUITION_FEE_CHAT_5 : FlowText::TUITION_FEE_CHAT_4), 62, 20, 17);
    addText(FlowText::getText(FlowText::AMOUNT_MONTHLY, dollars(_loan.installment())), 88, 34, 30,
        Constants::UI_FONT_COLOR);
    addOkBackButtons();
}
