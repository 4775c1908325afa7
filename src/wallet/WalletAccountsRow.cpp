/*
 * Shows one account as a line that opens to reveal its parts, with their buttons, and for
 * investments and credit cards a strip below them. update() reads the account anew and a tap
 * changes the state; both end in arrange(), which throws the old parts away and lays out new ones
 * if the row is open. _partsEnd runs down the parts as they are added, and the height of the row
 * and its plate follow from it.
 */
#include "wallet/WalletAccountsRow.h"

#include "base/Utils.h"
#include "life/money/cards/CreditCard.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/BaseScroller.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/WalletConstants.h"
#include "wallet/CreditCardStrip.h"
#include "wallet/InvestmentStrip.h"

#include <numbers>

namespace {

constexpr int HEIGHT = 30, GAP = 3; // the lessons point at these lines
constexpr double TITLE = 45, AMOUNT_END = 403, ARROW = 416, PART_HEIGHT = 20, ACTIONS_END = 420;

}

WalletAccountsRow::WalletAccountsRow(AccountEntry::Type type, Wallet& wallet, const BaseScroller& scrolling)
    : ListRow(true)
    , _type(type)
    , _wallet(wallet)
    , _scrolling(scrolling)
    , _color(AccountEntry::isDebt(type) ? WalletConstants::NEGATIVE_FONT_COLOR : WalletConstants::DEFAULT_FONT_COLOR)
{
    constexpr double ROUNDING = 16, FONT_SIZE = 17;
    const bool isDebt = AccountEntry::isDebt(type);
    // The height when closed and when open, equal until arrange() has measured the parts.
    _heights = {HEIGHT, HEIGHT};
    _plate = addChild(std::make_shared<RoundedQuad>(Constants::WALLET_WIDTH, HEIGHT - GAP, ROUNDING,
        isDebt ? WalletConstants::NEGATIVE_BG_COLOR : Constants::SAND_COLOR));
    // Taps count on the plate, which grows with the row; the icon and the arrow on it let them
    // through.
    _touchTarget = _plate.get();
    const auto icon = addChild(makePicture(AccountEntry::icon(type)));
    icon->setTouchable(false);
    icon->setPosition(8, (HEIGHT - GAP - icon->height()) / 2);
    _title = addChild(makeLabel("", 240, FONT_SIZE, _color));
    _title->setPosition(TITLE, 4);
    // The label begins at 0 and is as wide as AMOUNT_END, so its right-aligned text ends there.
    _amount = addChild(makeLabel("", AMOUNT_END, FONT_SIZE, _color));
    _amount->setHAlign(TextField::RIGHT);
    _amount->setY(4);
    _arrow = addChild(makePicture(isDebt ? Textures::BTN_DROP_ARROW_WHITE : Textures::BTN_DROP_ARROW));
    // Turned around its middle, the arrow stays in place when the row opens.
    _arrow->setPivot(_arrow->width() / 2, _arrow->height() / 2);
    _arrow->setPosition(ARROW, (HEIGHT - GAP) / 2.0);
    _arrow->setTouchable(false);
    _parts = addChild(std::make_shared<Container>());
    _parts->setY(HEIGHT - GAP);
}

void WalletAccountsRow::update()
{
    const AccountEntry entry = AccountEntry::read(_type);
    _title->setText(entry.title);
    _amount->setText(dollars(entry.amount));
    setVisible(entry.isToShow);
    // The credit card line can open without parts, as its strip is where cards are applied for.
    _clickable = !entry.parts.empty() || (_type == AccountEntry::CREDIT_CARD && CreditCard::isAvailable());
    // A row whose last part has gone must not stay open, for it could no longer be tapped shut.
    if (!_clickable)
        close();
    // Needed even if the state is the same, because the parts of an open row may be different now.
    arrange();
}

// What it is made of is laid out only while the player looks at it.
void WalletAccountsRow::arrange()
{
    constexpr double MARGIN = 3;
    const bool isOpen = state() == STATE_EXPANDED;
    _parts->removeChildren();
    _partsEnd = 0;
    if (isOpen)
        addParts();
    // Two plain parts of 20 make 30 + 40 + 3 = 73. This has to come after the parts and before the
    // plate, which is drawn from the current height: 73 - 3 = 70.
    _heights = {HEIGHT, int(HEIGHT + _partsEnd + MARGIN)};
    _arrow->setVisible(_clickable);
    _arrow->setRotation(isOpen ? std::numbers::pi / 2 : 0);
    _plate->redraw(Constants::WALLET_WIDTH, getCurrentHeight() - GAP);
}

void WalletAccountsRow::addParts()
{
    for (const AccountEntry::Part& part : AccountEntry::read(_type).parts)
        addPart(part);
    if (_type == AccountEntry::INVESTMENT)
        addStrip(std::make_shared<InvestmentStrip>(_wallet));
    if (_type == AccountEntry::CREDIT_CARD)
        addStrip(std::make_shared<CreditCardStrip>(_wallet));
}

void WalletAccountsRow::addPart(const AccountEntry::Part& part)
{
    constexpr double FONT_SIZE = 14, INDENT = 10, HEIGHT_WITH_BUTTONS = 32, GAP = 6;
    const double height = part.actions.empty() ? PART_HEIGHT : HEIGHT_WITH_BUTTONS;
    // Centres the words beside the buttons: in a height of 32 they are moved down by 6.
    const double textY = _partsEnd + (height - PART_HEIGHT) / 2;
    double end = part.actions.empty() ? AMOUNT_END : ACTIONS_END;
    // Placed from right to left, hence backwards, so that the first action ends up leftmost. Two
    // buttons 50 wide start at 370 and 314, and the amount ends at 308.
    for (auto action = part.actions.rbegin(); action != part.actions.rend(); ++action)
        end = addAction(*action, end) - GAP;
    const auto amount = _parts->addChild(makeLabel(part.amount, end, FONT_SIZE, _color));
    amount->setHAlign(TextField::RIGHT);
    amount->setY(textY);
    // The title gets what the amount leaves: with an end of 308 and an amount 60 wide, 308 - 60 -
    // 6 - 45 - 10 = 177.
    const double room = end - amount->textBounds().width - GAP - TITLE - INDENT;
    _parts->addChild(makeLabel(part.title, room, FONT_SIZE, _color))->setPosition(TITLE + INDENT, textY);
    _partsEnd += height;
}

// Returns the left edge of the button, from which the next one or the amount is placed. It does
// not move _partsEnd, as all buttons of a part stand on one line.
double WalletAccountsRow::addAction(const AccountEntry::Action& action, double end)
{
    constexpr double FONT_SIZE = 14, GAP = 2;
    const auto button = _parts->addChild(
        std::make_shared<ButtonCustom>(AssetManager::instance().getTexture(action.button), action.label));
    button->title().setFontSize(FONT_SIZE);
    button->setPosition(end - button->width(), _partsEnd + GAP);
    // The action is copied, since the entry it was read from is gone by the time of a tap.
    button->addEventListener(Event::TRIGGERED, this, [this, run = action.run] { run(_wallet); });
    return button->x();
}

void WalletAccountsRow::addStrip(const std::shared_ptr<Container>& strip)
{
    constexpr double GAP = 5;
    _parts->addChild(strip)->setPosition((Constants::WALLET_WIDTH - strip->width()) / 2, _partsEnd + GAP);
    // Room of 5 above and below: a strip 46 high takes 56.
    _partsEnd += strip->height() + 2 * GAP;
}

void WalletAccountsRow::handleTouch()
{
    constexpr double LEAST_DRAG = 5;
    // A finger that has moved further than this was scrolling the list, not tapping a row.
    if (!_clickable || _scrolling.dragDistance() > LEAST_DRAG)
        return;
    ListRow::handleTouch();
    // The new height has to be known before the event goes out, because WalletAccounts places the
    // rows by it.
    arrange();
    dispatchEventWith(Event::CHANGE);
}
