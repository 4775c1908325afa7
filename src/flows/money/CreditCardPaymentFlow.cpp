#include "flows/money/CreditCardPaymentFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "events/pages/CostColumn.h"
#include "events/pages/FinLitAdvice.h"
#include "events/pages/MoneyDisplay.h"
#include "flows/money/CreditCardStatementFlow.h"
#include "life/GameManager.h"
#include "life/money/CreditCards.h"
#include "life/story/Textures.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/FlowText.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/FigureSlider.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

namespace {

constexpr double SECOND_COLUMN = 250;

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
    showCard();
    showPayment();
    addButtons(Textures::BTN_CANCEL, Textures::BTN_PAY);
    addMoneyDisplay({MoneyDisplay::CASH_AND_SAVINGS}, false);

    std::vector<CostColumn::Line> lines;
    for (const auto& [title, amount, explanation] :
        {std::tuple{FlowText::CREDIT_CARD_LAST_BALANCE, _bill.lastBalance(), FlowText::CREDIT_CARD_LAST_BALANCE_TIP},
            {FlowText::CREDIT_CARD_YOU_SPENT, _bill.spent(), FlowText::CREDIT_CARD_YOU_SPENT_TIP},
            {FlowText::CREDIT_CARD_MIN_PAYMENT, _bill.minimumPayment(), FlowText::CREDIT_CARD_MIN_PAYMENT_TIP},
            {FlowText::CREDIT_CARD_CREDIT_LIMIT, _bill.creditLimit(), FlowText::CREDIT_CARD_CREDIT_LIMIT_TIP},
            {FlowText::CREDIT_CARD_AVAILABLE_CREDIT, _bill.availableCredit(),
                FlowText::CREDIT_CARD_AVAILABLE_CREDIT_TIP}})
        lines.push_back({FlowText::getText(title), amount, FlowText::getText(explanation)});
    const std::string owed = FlowText::getText(FlowText::CREDIT_CARD_YOU_OWE);
    place(std::make_shared<CostColumn>(owed, _bill.outstanding(), lines), LEFT, TOP - 2);
}

void CreditCardPaymentFlow::showCard()
{
    constexpr double PICTURE_SCALE = 0.7, SPACING = 10, NAME_SIZE = 20;
    const auto card = makePicture(CreditCard::getTextureName(_cardId));
    card->setScale(PICTURE_SCALE);
    place(card, SECOND_COLUMN, TOP);
    const double x = SECOND_COLUMN + card->width() + SPACING;
    addLine(CreditCard::getName(_cardId), x, TOP + (card->height() - NAME_SIZE) / 2, RIGHT - x, NAME_SIZE);
    const auto statement = makeButton(Textures::BTN_VIEW_STATEMENT, this,
        [this] { std::make_shared<CreditCardStatementFlow>(_cardId, isMoneyTools())->show(); });
    place(statement, SECOND_COLUMN, TOP + card->height() + SPACING);
}

// What is not paid is not gone: the next bill is written under the finger.
void CreditCardPaymentFlow::showPayment()
{
    constexpr double Y = 165, WIDTH_OF_SLIDER = 205, LESSON = 242;
    const auto slider = std::make_shared<FigureSlider>(FlowText::getText(FlowText::CREDIT_CARD_PAYMENT_AMOUNT),
        WIDTH_OF_SLIDER, FigureSlider::Scale{0, _bill.mostPayable(), CardBill::PAYMENT_STEP, _payment},
        [](int amount) { return dollars(amount); });
    slider->changedSignal.add(this, &CreditCardPaymentFlow::choose);
    place(slider, LEFT, Y);

    _nextBill = std::make_shared<CostColumn>(FlowText::getText(FlowText::CREDIT_CARD_NEXT_BILL), 0,
        std::vector<CostColumn::Line>{{FlowText::getText(FlowText::CREDIT_CARD_NOT_PAID), 0},
            {ExpenseTitle::getTitle(ExpenseTitle::LATE_PAYMENT_CHARGE), 0},
            {ExpenseTitle::getTitle(ExpenseTitle::CREDIT_CARD_INTEREST), 0}});
    place(_nextBill, SECOND_COLUMN, Y);
    choose(_payment);

    const CardBill::LongWay way = _bill.payingTheMinimum();
    if (way.interest > 0)
        addLine(FlowText::getText(FlowText::CREDIT_CARD_ONLY_MINIMUM, way.months, dollars(way.interest)), LEFT, LESSON,
            WIDTH, 14, Constants::SUBTITLE_FONT_COLOR);
}

void CreditCardPaymentFlow::choose(int payment)
{
    _payment = payment;
    const CardBill::NextBill next = _bill.nextBill(payment);
    _nextBill->write(next.total(), {next.notPaid, next.lateCharge, next.interest});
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
