/*
 * Takes an order for shares through three pages: how many, what it costs or brings, and the
 * result. The same pages serve as a calculator in the money tools, where nothing is checked or
 * placed. _type and _shares outlast each page, and order() builds a fresh ShareOrder from them
 * whenever one is needed, so the bill, the placing and the result rest on the same choice.
 * onNext() decides whether the flow goes on or closes.
 */
#include "flows/shares/BuySellStocksFlow.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "events/dialogs/WarningDialog.h"
#include "events/pages/Blurb.h"
#include "events/pages/MoneyDisplay.h"
#include "flows/shares/StockPriceFlow.h"
#include "life/GameManager.h"
#include "life/money/shares/Stocks.h"
#include "life/story/NpcId.h"
#include "life/story/Textures.h"
#include "life/words/FlowText.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/Scrubber.h"
#include "velos/TouchUtils.h"

namespace {

constexpr double MARGIN = 10, CAPTION_SIZE = 18, FIGURE_SIZE = 24, LINE_SIZE = 14;

std::string withCents(double amount)
{
    return Utils::getNumberWithCommas(amount, 2, "$");
}

}

BuySellStocksFlow::BuySellStocksFlow(bool isMoneyTools)
    : Flow(isMoneyTools)
    , _type(Transaction::TYPE_BUY)
{
    // Has to come before update(), as the first page already shows the share price.
    if (!isMoneyTools)
        life().stocks().getStocksPrice(); // today's, from the first page to the last
    addVisitor(NpcId::ID_LOAN_OFFICER);
    update(TRADE);
}

bool BuySellStocksFlow::isBuying() const
{
    return _type == Transaction::TYPE_BUY;
}

void BuySellStocksFlow::buildPage(int page)
{
    // Each page gets its own blurb. The listeners from addRow() look up _blurb only when tapped,
    // so they reach the current one.
    _blurb = std::make_shared<Blurb>(0x502B23, 240);
    switch (page) {
    case TRADE: showTrade(); break;
    case CONFIRMATION: showBill(); break;
    case RESULT: showResult(); break;
    }
    // Added last, to lie over everything the page has placed.
    _container->addChild(_blurb);
}

// --- How many

void BuySellStocksFlow::showTrade()
{
    constexpr double PRICE = 92, CHART_X = 180, TIPS = 223, TIP_WIDTH = 211, TIP_HEIGHT = 32;
    addFlowBg(FlowText::getText(FlowText::STOCKS_BUY_SELL_TITLE));
    addCloseButton();
    const auto side = makeButton(isBuying() ? Textures::TOGGLE_BUY : Textures::TOGGLE_SELL, this, [this] {
        // The page is built anew for the other side, with its own price tips, quantity and limit.
        // The quantity chosen for this side stays in _shares.
        _type = isBuying() ? Transaction::TYPE_SELL : Transaction::TYPE_BUY;
        update(TRADE);
    });
    place(side, (Stage::WIDTH - side->width()) / 2, TOP);

    place(makePlate(WIDTH, 36), LEFT, PRICE);
    addLine(FlowText::getText(FlowText::STOCKS_PRICE_PER_SHARE), LEFT + MARGIN, PRICE + 7, 140, CAPTION_SIZE);
    addAmount(
        withCents(life().stocks().sharePrice()), RIGHT - MARGIN, PRICE + 4, FIGURE_SIZE, Constants::UI_FONT_COLOR);
    if (!isMoneyTools()) {
        const auto chart = std::make_shared<ButtonRed>(FlowText::getText(FlowText::STOCKS_PRICE_CHART), true);
        chart->addEventListener(Event::TRIGGERED, this, [] { std::make_shared<StockPriceFlow>()->show(); });
        place(chart, CHART_X, PRICE + 3);
    }
    addQuantity();

    const auto addTip = [&](double x, const char* word, const char* explanation) {
        RoundedQuad& plate = place(makePlate(TIP_WIDTH, TIP_HEIGHT, Constants::SAND_COLOR), x, TIPS);
        addRow(plate, FlowText::getText(word), explanation);
    };
    if (isBuying()) {
        addTip(LEFT, FlowText::STOCKS_ORDER_TYPE, FlowText::STOCKS_ORDER_TYPE_TIP);
        addTip(RIGHT - TIP_WIDTH, FlowText::STOCKS_ORDER_DURATION, FlowText::STOCKS_ORDER_DURATION_TIP);
    } else {
        addTip(LEFT, FlowText::STOCKS_CONTRA, FlowText::STOCKS_CONTRA_TIP);
        addTip(RIGHT - TIP_WIDTH, FlowText::STOCKS_SHORT_SELL, FlowText::STOCKS_SHORT_SELL_TIP);
    }
    addOkButton(true);
    addMoneyDisplay({MoneyDisplay::CASH_AND_SAVINGS, MoneyDisplay::INVESTMENTS}, false);
}

// Links the slider, the figure beside the caption and the entry of _shares for the current side,
// which order() reads later.
void BuySellStocksFlow::addQuantity()
{
    constexpr double Y = 132, SLIDER = 183, SLIDER_WIDTH = 360;
    constexpr int CALCULATOR_MOST = 10 * ShareOrder::BLOCK;
    place(makePlate(WIDTH, 36), LEFT, Y);
    addLine(FlowText::getText(FlowText::STOCKS_QUANTITY), LEFT + MARGIN, Y + 7, 140, CAPTION_SIZE);
    TextField& quantity = addAmount("", RIGHT - MARGIN, Y + 4, FIGURE_SIZE, Constants::UI_FONT_COLOR);

    // One block leaves no choice, but the knob stands at the end of its way.
    int& shares = _shares[std::size_t(_type)];
    const int affordable = isMoneyTools() ? CALCULATOR_MOST : ShareOrder::getMaxShares(_type);
    // At least one block, even if the player can afford none, so that the slider has a range to
    // show.
    const int most = std::max(affordable, ShareOrder::BLOCK);
    // With a single block the range starts at 0, since it would otherwise have no length. An
    // earlier choice above the present limit is cut down to it.
    const auto slider = std::make_shared<Scrubber>(
        most == ShareOrder::BLOCK ? 0 : ShareOrder::BLOCK, most, ShareOrder::BLOCK, std::min(shares, most));
    slider->setHideValueLabel(true);
    slider->setShowValuesWithCommas(true);
    slider->setShift(MARGIN);
    slider->setRangeWidth(int(SLIDER_WIDTH));
    // With nothing affordable the slider rests at one block and can't be moved; whether the order
    // may go on is left to isAffordable().
    slider->setEnabled(affordable > 0);
    // The slider is captured as a plain pointer: it owns this listener, and a shared one would
    // keep it alive for good.
    const auto write = [&shares, &quantity, slider = slider.get()] {
        // The 0 exists only to give the knob a way to go. It is turned back into one block and
        // never stored as a quantity.
        if (slider->value() == 0)
            return slider->setValue(ShareOrder::BLOCK);
        shares = slider->value();
        quantity.setText(Utils::getNumberWithCommas(shares));
    };
    slider->addEventListener(Event::CHANGE, this, write);
    // Called once by hand, as the figure starts empty and _shares may still hold more than the
    // present limit.
    write();
    place(slider, (Stage::WIDTH - SLIDER_WIDTH) / 2, SLIDER);
}

// The plate has to be placed already, since words and bulb take their position from it. The words
// get what is left: on a tip plate 211 wide with a bulb, 211 - 25 - 8 = 178.
void BuySellStocksFlow::addRow(DisplayObject& plate, const std::string& words, const char* explanation, double taken)
{
    constexpr double INSET = 8, WORDS = 25, BULB_HEIGHT = 16;
    const double middle = plate.y() + plate.height() / 2;
    const double start = explanation ? WORDS : INSET;
    addLine(words, plate.x() + start, middle - LINE_SIZE / 2 - 1, plate.width() - start - INSET - taken, LINE_SIZE);
    if (!explanation)
        return;
    const auto bulb = makePicture(Textures::ICON_BLURB);
    // Lets a tap on the bulb reach the plate, which has the listener.
    bulb->setTouchable(false);
    place(bulb, plate.x() + INSET, middle - BULB_HEIGHT / 2);
    TouchUtils::whenTapped(
        plate, this, [this, &plate, explanation] { _blurb->explain(plate, FlowText::getText(explanation)); });
}

// --- What it costs or brings

void BuySellStocksFlow::showBill()
{
    constexpr double FIRST = 32, HEIGHT = 17, INSET = 12;
    removeCloseButton();
    addDialogBubble();
    addText(FlowText::getText(FlowText::STOCKS_CONFIRMATION_TITLE), 8, 20, 18);
    // Reads the width of the container's first child, so the bubble has to be added before
    // anything else.
    const double width = _container->childAt(0)->width() - 2 * INSET;
    const ShareOrder order = this->order();
    // Charges add to what a buyer pays and lessen what a seller gets: a commission of 25 is listed
    // as 25 or as -25. Value and total are shown as the order gives them.
    const int sign = isBuying() ? 1 : -1;
    const struct {
        std::string words;
        double amount;
        const char* explanation = nullptr;
    } LINES[]{
        {FlowText::getText(FlowText::STOCKS_SHARES_COUNT, _shares[std::size_t(_type)]), double(order.value())},
        {FlowText::getText(FlowText::STOCKS_COMMISSION), sign * order.commission(), FlowText::STOCKS_COMMISSION_TIP},
        {FlowText::getText(FlowText::STOCKS_CLEARING_FEE), sign * order.clearingFee(),
            FlowText::STOCKS_CLEARING_FEE_TIP},
        {FlowText::getText(FlowText::STOCKS_SGX_ACCESS_FEE), sign * order.accessFee(),
            FlowText::STOCKS_SGX_ACCESS_FEE_TIP},
        {FlowText::getText(FlowText::STOCKS_GST), sign * order.gst(), FlowText::STOCKS_GST_TIP},
        {FlowText::getText(FlowText::STOCKS_TOTAL), order.total()},
    };
    double y = FIRST;
    for (const auto& line : LINES) {
        RoundedQuad& plate = place(std::make_shared<RoundedQuad>(width, HEIGHT, 8, Constants::SAND_COLOR), INSET, y);
        // Lines without an explanation keep their plate for the layout, but it can't be seen.
        plate.setAlpha(line.explanation ? 1 : 0);
        // Written before the words, because its measured width tells addRow() how much of the
        // plate is taken.
        const TextField& amount = addAmount(withCents(line.amount), INSET + width - MARGIN, y, LINE_SIZE);
        addRow(plate, line.words, line.explanation, amount.textBounds().width + MARGIN);
        y += HEIGHT + 1;
    }
    addOkBackButtons();
}

// The calculator only tells the amount and offers a way back; a real order is reported as done,
// with OK alone.
void BuySellStocksFlow::showResult()
{
    addDialogBubble();
    const char* content = isBuying() ? FlowText::STOCKS_BUY_CONTENT : FlowText::STOCKS_SELL_CONTENT;
    const std::string words = FlowText::getText(content, dollars(order().total()));
    if (isMoneyTools()) {
        addText(words, 30, 80, 17);
        addOkBackButtons();
    } else {
        addText(FlowText::getText(FlowText::STOCKS_TRANSACTION_SUCCESS), 15, 26, 24);
        addText(words, 45, 80, 17);
        addOkButton();
    }
}

void BuySellStocksFlow::onNext()
{
    switch (state()) {
    // After a warning the page stays, and the player can change the order.
    case TRADE: return isAffordable() ? goOn(CONFIRMATION) : void();
    // The calculator goes on without place() being called. A real order that can't be placed
    // closes the flow, with no result page.
    case CONFIRMATION: return isMoneyTools() || order().place() ? goOn(RESULT) : hide();
    case RESULT: return isMoneyTools() ? goOn(STATE_MONEY_TOOLS_LAST_PAGE) : hide();
    }
}

// An empty warning means that the order may go on, which is how the calculator passes unchecked.
bool BuySellStocksFlow::isAffordable()
{
    const std::string warning = isMoneyTools() ? "" : ShareOrder::check(_type);
    if (!warning.empty())
        WarningDialog::warn(warning);
    return warning.empty();
}
