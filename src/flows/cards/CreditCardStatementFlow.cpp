#include "flows/cards/CreditCardStatementFlow.h"

#include "base/Utils.h"
#include "events/pages/BookingTable.h"
#include "life/GameManager.h"
#include "life/money/cards/CardBill.h"
#include "life/money/cards/CreditCards.h"
#include "life/words/FlowText.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/ScrollBar.h"

CreditCardStatementFlow::CreditCardStatementFlow(int cardId, bool isMoneyTools)
    : Flow(isMoneyTools)
    , _cardId(cardId)
{
    update(0);
}

void CreditCardStatementFlow::buildPage(int)
{
    const CardBill bill = isMoneyTools() ? CardBill::example() : CardBill{_cardId};
    addFlowBg(FlowText::getText(FlowText::CREDIT_CARD_STATEMENT_TITLE));
    addTerms(bill);
    addCharges(bill);
    addDebt(bill);
    addOkButton();
}

void CreditCardStatementFlow::addTerms(const CardBill& bill)
{
    constexpr double SIZE = 13, HEIGHT = 78, SPACING = 8, PICTURE_SCALE = 0.7;
    const auto card = makePicture(CreditCard::getTextureName(_cardId));
    card->setScale(PICTURE_SCALE);
    place(card, RIGHT - card->width(), TOP);

    const auto addLines = [&](const std::string& text, double x, uint32_t color) -> TextField& {
        const auto lines = makeText(text, card->x() - x, HEIGHT, SIZE, color);
        lines->setHAlign(TextField::LEFT);
        return place(lines, x, TOP);
    };
    const TextField& captions = addLines(
        FlowText::getText(FlowText::CREDIT_CARD_CATEGORIES) + "\n" + FlowText::getText(FlowText::CREDIT_CARD_LIMITS),
        LEFT, 0);
    const TextField& terms = addLines(CreditCard::getTextDetails(_cardId) + "\n" + dollars(bill.creditLimit()) + "\n"
            + dollars(bill.availableCredit()),
        LEFT + captions.textBounds().right() + SPACING, Constants::UI_FONT_COLOR);

    if (isMoneyTools() || !life().creditCards().creditCards().at(_cardId).isWaiverAllowed())
        return;
    const auto waive = std::make_shared<ButtonRed>(FlowText::getText(FlowText::CREDIT_CARD_WAIVE_TITLE), true);
    waive->addEventListener(Event::TRIGGERED, this, [this, waive = waive.get()] {
        if (life().creditCards().creditCards().at(_cardId).askForWaiver())
            waive->setVisible(false);
    });
    place(waive, terms.x() + terms.textBounds().right() + SPACING, TOP + (HEIGHT - waive->height()) / 2);
}

void CreditCardStatementFlow::addCharges(const CardBill& bill)
{
    constexpr double HEADER = 138, HEIGHT = 116, ROW = 21, FONT_SIZE = 13;
    const auto table = std::make_shared<BookingTable>(ROW, FONT_SIZE);
    place(table->makeHeader(), LEFT, HEADER);
    const auto window = std::make_shared<Container>();
    window->setClipRect(Rectangle{0, 0, Stage::WIDTH - LEFT, HEIGHT - ROW}); // with the scroll bar
    place(window, LEFT, HEADER + ROW);
    window->addChild(table);
    for (const HistoryRecord& charge : bill.charges())
        table->add(charge, -charge.amount());
    table->addBalance(bill.totalOfCharges());
    _scrolling.init(ScrollHandler::VERTICAL, HEIGHT - ROW, 0, *window, *table);
    _scrolling.showScrollBar();
    _scrolling.scrollBar()->setShowPermanently(true);
    _scrolling.scrollBar()->setX(WIDTH + 4);
}

// The charges alone would not tell: what was left unpaid before is owed as well.
void CreditCardStatementFlow::addDebt(const CardBill& bill)
{
    constexpr double ROOM = 160, Y = 263, SIZE = 18, LINE = 17;
    const auto addFigure = [&](const char* caption, int amount, double x) {
        place(makeText(FlowText::getText(caption), ROOM, SIZE + 2, SIZE), x, Y);
        place(makeText(dollars(amount), ROOM, SIZE + 2, SIZE, Constants::UI_FONT_COLOR), x, Y + LINE);
    };
    if (bill.leftUnpaid() > 0)
        addFigure(FlowText::CREDIT_CARD_LEFT_UNPAID, bill.leftUnpaid(), LEFT);
    addFigure(FlowText::CREDIT_CARD_YOU_OWE, bill.outstanding(), RIGHT - ROOM);
}
