/*
 * Lists household items under two tabs, three price boxes to an item, with the running total
 * below. The constructor builds the clipped window and the rows in it, then the header and the
 * total, and the tab bar last, since its CHANGE event calls fill(), which needs the rest. fill()
 * makes the rows of one tab anew. A tap stores the choice in HouseholdItems, from which ticks and
 * total are then read back, so the page keeps no second copy. It holds a reference to those items,
 * which must outlive it.
 */
#include "flows/home/ItemsPurchasePage.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "life/money/home/HouseholdItems.h"
#include "life/words/FlowText.h"
#include "stage/Fonts.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/ScrollBar.h"
#include "velos/TabBar.h"
#include "velos/TickFormOption.h"
#include "velos/VeloEvent.h"
#include "velos/WalletConstants.h"

namespace {

constexpr double LEFT = Constants::WALLET_PADDING, WIDTH = Constants::WALLET_WIDTH, MARGIN = 8;
// The list shows four rows of 35 and 7 units of a fifth. It ends at 106 + 147 = 253, five above
// the total.
constexpr double TABS = 55, HEADER = 88, LIST = 106, LIST_HEIGHT = 147, TOTAL = 258;
// Price boxes begin at 165, 253 and 341, each 84 wide with 4 between them.
constexpr double ROW_HEIGHT = 35, FIRST_PRICE = 165, PRICE_SPACING = 88, PRICE_WIDTH = 84;
// Box numbers are cast to HouseholdItems::Option, so this count, the options and the three price
// captions in addHeader() must agree.
constexpr int PRICES = 3;

// One thing, and the boxes with its prices.
struct ItemRow : Container {
    ItemRow(const HouseholdItems& items, int item, bool isShaded)
        : number(item)
    {
        constexpr double NAME_SIZE = 16, ROUNDING = 10;
        constexpr int PRICE_SIZE = 14;
        // Added to plain rows too, but invisible there. One unit shorter than the row, so that
        // neighbours don't touch.
        addChild(std::make_shared<RoundedQuad>(WIDTH, ROW_HEIGHT - 1, ROUNDING, Constants::SAND_COLOR))
            ->setAlpha(isShaded ? 1 : 0);
        const auto name = addChild(makeLabel(items.item(item).name, FIRST_PRICE - MARGIN, NAME_SIZE));
        name->setPosition(MARGIN, (ROW_HEIGHT - name->height()) / 2);
        for (int i = 0; i < PRICES; ++i) {
            const auto price = addChild(std::make_shared<TickFormOption>(i, PRICE_WIDTH, PRICE_SIZE));
            price->setVAlign(TextField::CENTER);
            price->setText(dollars(items.price(item, HouseholdItems::Option(i))));
            price->setPosition(FIRST_PRICE + i * PRICE_SPACING, (ROW_HEIGHT - price->height()) / 2);
            prices[std::size_t(i)] = price;
        }
        write(items);
    }

    // Ticks the box whose index is the chosen option and clears the others, so at most one stays
    // ticked.
    void write(const HouseholdItems& items)
    {
        for (const auto& price : prices)
            price->select(price->index() == items.chosen(number));
    }

    // The item's index in HouseholdItems, not its place in the list: the two part as soon as
    // fill() skips an item.
    const int number;
    std::array<std::shared_ptr<TickFormOption>, PRICES> prices;
};

}

ItemsPurchasePage::ItemsPurchasePage(HouseholdItems& items)
    : _items(items)
{
    _window = addChild(std::make_shared<Container>());
    _window->setPosition(LEFT, LIST);
    _window->setClipRect(Rectangle{0, 0, Stage::WIDTH - LEFT, LIST_HEIGHT}); // with the scroll bar
    _window->addChild(std::make_shared<Quad>(WIDTH, LIST_HEIGHT))->setAlpha(0); // to take hold of between the boxes
    // Scrolling moves this container, while the window around it stands still and clips.
    _rows = _window->addChild(std::make_shared<Container>());
    addHeader();
    addTotal();
    addTabs();
}

void ItemsPurchasePage::addTabs()
{
    constexpr double GAP = 4, HEIGHT = 30, ROUNDING = 16, SIZE = 17;
    const auto tab = [&](uint32_t color) {
        return RoundedQuad::getTextureWithShadow(
            (WIDTH - GAP) / 2, HEIGHT, ROUNDING, color, Constants::PAPER_SHADE_COLOR);
    };
    _tabs = addChild(std::make_shared<TabBar>(tab(WalletConstants::HEADER_BG_COLOR), tab(Constants::UI_FONT_COLOR),
        Fonts::POETSEN, SIZE, WalletConstants::HEADER_FONT_COLOR));
    _tabs->setTabSpacing(GAP);
    _tabs->setPosition(LEFT, TABS);
    // Tab 0 is the compulsory one, so the order of the titles below matters. Listening starts
    // before the tabs are added.
    _tabs->addEventListener(VeloEvent::CHANGE, this, [this] { fill(_tabs->selectedIndex() == 0); });
    _tabs->addTabs({FlowText::getText(FlowText::HOUSEHOLD_TAB_COMPULSORY_TITLE),
        FlowText::getText(FlowText::HOUSEHOLD_TAB_OPTIONAL_TITLE)});
}

void ItemsPurchasePage::addHeader()
{
    constexpr double SIZE = 13;
    // Takes x as the rows do, from the list's left edge, so captions and boxes line up.
    const auto addCaption = [&](const char* text, double x) {
        const auto caption = makeLabel(FlowText::getText(text), PRICE_WIDTH, SIZE, Constants::SUBTITLE_FONT_COLOR);
        addChild(caption)->setPosition(LEFT + x, HEADER);
    };
    addCaption(FlowText::HOUSEHOLD_HEADER_ITEM_TITLE, MARGIN);
    double x = FIRST_PRICE;
    for (const char* text : {FlowText::HOUSEHOLD_HEADER_LOW_COST_TITLE, FlowText::HOUSEHOLD_HEADER_MEDIUM_COST_TITLE,
             FlowText::HOUSEHOLD_HEADER_HIGH_COST_TITLE}) {
        addCaption(text, x);
        x += PRICE_SPACING;
    }
}

void ItemsPurchasePage::addTotal()
{
    constexpr double ROOM = 200, CAPTION_SIZE = 16, SIZE = 24, X = (Stage::WIDTH - ROOM) / 2;
    addChild(makeText(FlowText::getText(FlowText::HOUSEHOLD_TOTAL_TITLE), ROOM, CAPTION_SIZE + 2, CAPTION_SIZE))
        ->setPosition(X, TOTAL);
    _total = addChild(makeText(dollars(_items.total()), ROOM, SIZE + 2, SIZE, Constants::UI_FONT_COLOR));
    _total->setPosition(X, TOTAL + CAPTION_SIZE);
}

void ItemsPurchasePage::fill(bool isCompulsory)
{
    // Stopped before the rows go, so that a movement begun in the old list doesn't carry over into
    // the new one.
    _scrolling.stop();
    _rows->removeChildren();
    for (int item = 0; item < _items.count(); ++item) {
        if (_items.item(item).compulsory != isCompulsory)
            continue;
        // Counted before the row is added, so it is the row's place among those shown. If items 0,
        // 2 and 3 belong to this tab, they get places 0, 1 and 2, at y 0, 35 and 70, and the
        // shading alternates without a break.
        const int place = _rows->numChildren();
        const auto row = _rows->addChild(std::make_shared<ItemRow>(_items, item, place % 2 == 0));
        row->setY(place * ROW_HEIGHT);
        for (const auto& price : row->prices) {
            // The row is caught by reference: it owns its boxes, and a shared pointer kept in a
            // box's listener would make the two hold each other alive.
            price->addEventListener(Event::TRIGGERED, this, [this, &row = *row, option = price->index()] {
                constexpr double LONGEST_TAP = 5;
                // A finger that has dragged the list further than 5 units was scrolling, so
                // lifting it over a box chooses nothing.
                if (_scrolling.dragDistance() > LONGEST_TAP)
                    return;
                _items.choose(row.number, HouseholdItems::Option(option));
                row.write(_items);
                _total->setText(dollars(_items.total()));
            });
        }
    }
    // The other tab may have been left scrolled down; this one starts at its top.
    _rows->setY(0);
    _scrolling.init(ScrollHandler::VERTICAL, LIST_HEIGHT, 0, *_window, *_rows);
    _scrolling.showScrollBar();
    _scrolling.scrollBar()->setShowPermanently(true);
    _scrolling.scrollBar()->setX(WIDTH + 4);
}
