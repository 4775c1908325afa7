#include "flows/cards/CreditCardPaymentFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "events/pages/Blurb.h"
#include "events/pages/FinLitAdvice.h"
#include "events/pages/MoneyDisplay.h"
#include "flows/cards/CreditCardStatementFlow.h"
#include "life/GameManager.h"
#include "life/money/cards/CreditCards.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/FigureSlider.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/TouchUtils.h"

namespace {

constexpr double DEBT = 105, RESULT = 285; // where they begin
constexpr double CHOICE = 145, SLIDER = 235; // the line of what is paid

}

CreditCardPaymentFlow::CreditCardPaymentFlow(int cardId, bool isMoneyTools)
    : Flow(isMoneyTools)
    , _cardId(cardId)
    , _bill(isMoneyTools ? CardBill::example() : CardBill{cardId})
{
    update(ASK);
}

void CreditCardPaymentFlow::buildPage(int page)
{
    if (page == PAYMENT)
        return showBill();
    addDialogBubble();
    addText(FlowText::getText(FlowText::CREDIT_CARD_PAY_MESSAGE, CreditCard::getName(_cardId)), 15, 60, 18);
    addText(dollars(_bill.outstanding()), 85, 32, 28, Constants::UI_FONT_COLOR);
    addYesNoButtons();
    if (isMoneyTools() || !life().creditCards().isCardPaymentFinLitShown())
        addAdvice(FinLitAdvice::FIRST_CREDIT_CARD_PAYMENT);
}

void CreditCardPaymentFlow::showBill()
{
    addFlowBg(FlowText::getText(FlowText::CREDIT_CARD_PAYMENT_TITLE));
    showDebt();
    showNextBill();
    const auto slider = std::make_shared<FigureSlider>(FlowText::getText(FlowText::CREDIT_CARD_PAYMENT_AMOUNT), SLIDER,
        FigureSlider::Scale{0, _bill.mostPayable(), CardBill::PAYMENT_STEP, _payment}, dollars);
    slider->changedSignal.add(this, &CreditCardPaymentFlow::choose);
    place(slider, LEFT, CHOICE + 14);
    addMoneyDisplay({MoneyDisplay::CASH_AND_SAVINGS}, false);
    _pay = std::make_shared<ButtonGreen>();
    addButtons(Textures::BTN_CANCEL, _pay);
    showMinimum();
    choose(_payment);
}

void CreditCardPaymentFlow::showDebt()
{
    constexpr double PICTURE_SCALE = 0.6, SPACING = 12, CAPTION = 18, FIGURE = 24;
    const auto card = makePicture(CreditCard::getTextureName(_cardId));
    card->setScale(PICTURE_SCALE);
    place(card, LEFT, TOP);
    const auto statement = makeButton(Textures::BTN_VIEW_STATEMENT, this,
        [this] { std::make_shared<CreditCardStatementFlow>(_cardId, isMoneyTools())->show(); });
    place(statement, RIGHT - statement->width(), TOP);
    const double end = statement->x() - SPACING;
    const TextField& caption
        = addLine(FlowText::getText(FlowText::CREDIT_CARD_YOU_OWE), DEBT, TOP + 4, end - DEBT, CAPTION);
    _container->addChild(makeFigure(caption, end, FIGURE, 0))->setText(dollars(_bill.outstanding()));
}

// Whoever never pays more than that should know where it leads.
void CreditCardPaymentFlow::showMinimum()
{
    constexpr double Y = TOP + 31, HEIGHT = 30, SIZE = 14, BULB = 16, ROOM = RESULT - 8 - DEBT;
    addLine(FlowText::getText(FlowText::CREDIT_CARD_MIN_PAYMENT) + " " + dollars(_bill.minimumPayment()), DEBT + BULB,
        Y + 6, ROOM - BULB, SIZE);
    const CardBill::LongWay way = _bill.payingTheMinimum();
    if (way.interest == 0)
        return;
    place(makePicture(Textures::ICON_BLURB), DEBT, Y + 6).setTouchable(false);
    Quad& line = place(std::make_shared<Quad>(ROOM, HEIGHT), DEBT, Y);
    line.setAlpha(0);
    Blurb& tip = place(std::make_shared<Blurb>(), 0, 0);
    TouchUtils::whenTapped(line, this, [way, &line, &tip] {
        tip.explainBeside(
            line, FlowText::getText(FlowText::CREDIT_CARD_ONLY_MINIMUM, way.months, dollars(way.interest)));
    });
}

// What is not paid is not gone: the next bill is written under the finger.
void CreditCardPaymentFlow::showNextBill()
{
    constexpr double WIDTH_OF_PLATE = RIGHT - RESULT, HEIGHT = 92, MARGIN = 8, ROOM = WIDTH_OF_PLATE - 2 * MARGIN;
    place(makePlate(WIDTH_OF_PLATE, HEIGHT), RESULT, CHOICE);
    place(makeText(FlowText::getText(FlowText::CREDIT_CARD_NEXT_BILL), ROOM, 18, 16), RESULT + MARGIN, CHOICE + 6);
    _nextBill = makeText("", ROOM, 26, 24, Constants::UI_FONT_COLOR);
    place(_nextBill, RESULT + MARGIN, CHOICE + 24);
    _extras = makeText("", ROOM, 34, 14);
    _extras->setVAlign(TextField::TOP);
    place(_extras, RESULT + MARGIN, CHOICE + 51);
}

void CreditCardPaymentFlow::choose(int payment)
{
    _payment = payment;
    _pay->setText(FlowText::getText(FlowText::CREDIT_CARD_PAY, dollars(payment)));
    const CardBill::NextBill next = _bill.nextBill(payment);
    _nextBill->setText(dollars(next.total()));
    _extras->setText(FlowText::getText(next.lateCharge > 0 ? FlowText::CREDIT_CARD_WITH_LATE_CHARGE
            : next.interest > 0                            ? FlowText::CREDIT_CARD_WITH_INTEREST
                                                           : FlowText::CREDIT_CARD_WITHOUT_INTEREST));
}

void CreditCardPaymentFlow::onNext()
{
    if (state() == ASK)
        return goOn(PAYMENT);
    if (isMoneyTools())
        return update(STATE_MONEY_TOOLS_LAST_PAGE);
    _bill.pay(_payment);
    hide();
}
