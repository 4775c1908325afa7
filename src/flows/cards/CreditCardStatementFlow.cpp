#include "flows/cards/CreditCardStatementFlow.h"

#include "base/Utils.h"
#include "events/pages/MoneyDisplay.h"
#include "life/GameManager.h"
#include "life/money/cards/CardBill.h"
#include "life/money/cards/CreditCards.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "life/words/MiscText.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/Row.h"
#include "velos/ScrollBar.h"
#include "velos/WalletConstants.h"

namespace {

constexpr double ROW_WIDTH = Constants::WALLET_WIDTH, ROW = 21, ROW_FONT = 13;
constexpr int PADDING = 10;
constexpr double DATE = 85, AMOUNT = 95, ITEM = ROW_WIDTH - 2 * PADDING - DATE - AMOUNT;

std::shared_ptr<Row> makeRow(uint32_t background, uint32_t color, const std::vector<Row::Cell>& cells)
{
    const auto row = std::make_shared<Row>(ROW_WIDTH, ROW, PADDING, background, Fonts::POETSEN, ROW_FONT, color);
    row->init(cells);
    return row;
}

std::shared_ptr<Row> makeRow(
    uint32_t background, uint32_t color, const std::string& date, const std::string& item, const std::string& amount)
{
    return makeRow(background, color,
        {RowStringData{date, DATE, TextField::LEFT}, RowStringData{item, ITEM, TextField::LEFT},
            RowStringData{amount, AMOUNT, TextField::RIGHT}});
}

}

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
    constexpr double HEADER = 138, HEIGHT = 116;
    place(makeRow(WalletConstants::HEADER_BG_COLOR, WalletConstants::HEADER_FONT_COLOR,
              MiscText::getText(MiscText::WALLET_DATE), MiscText::getText(MiscText::WALLET_ITEM),
              MiscText::getText(MiscText::WALLET_TRANSACTION)),
        LEFT, HEADER);
    const auto window = std::make_shared<Container>();
    window->setClipRect(Rectangle{0, 0, Stage::WIDTH - LEFT, HEIGHT - ROW}); // with the scroll bar
    place(window, LEFT, HEADER + ROW);
    const auto rows = window->addChild(std::make_shared<Container>());
    const auto addRow = [&](const std::shared_ptr<Row>& row) {
        row->setY(rows->numChildren() * ROW);
        rows->addChild(row);
    };
    for (const HistoryRecord& charge : bill.charges()) {
        const bool isOnSand = rows->numChildren() % 2 == 0;
        addRow(makeRow(isOnSand ? Constants::SAND_COLOR : Constants::PAPER_COLOR, WalletConstants::DEFAULT_FONT_COLOR,
            charge.dateString(), charge.title(), dollars(-charge.amount())));
    }
    addRow(makeRow(WalletConstants::FOOTER_BG_COLOR, WalletConstants::FOOTER_FONT_COLOR,
        {RowStringData{MiscText::getText(MiscText::WALLET_BALANCE) + ":  " + dollars(bill.totalOfCharges()),
            ROW_WIDTH - 2 * PADDING, TextField::RIGHT}}));
    _scrolling.init(ScrollHandler::VERTICAL, HEIGHT - ROW, 0, *window, *rows);
    _scrolling.showScrollBar();
    _scrolling.scrollBar()->setShowPermanently(true);
    _scrolling.scrollBar()->setX(ROW_WIDTH + 4);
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
