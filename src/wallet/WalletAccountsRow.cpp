#include "wallet/WalletAccountsRow.h"

#include "base/Utils.h"
#include "life/story/Textures.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/BaseScroller.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/WalletConstants.h"

#include <numbers>

namespace {

constexpr int HEIGHT = 30, GAP = 3; // the lessons point at these lines
constexpr double TITLE = 45, AMOUNT_END = 403, ARROW = 416, PART_HEIGHT = 20;

}

WalletAccountsRow::WalletAccountsRow(AccountEntry::Type type, const BaseScroller& scrolling)
    : ListRow(type >= AccountEntry::CPF)
    , _type(type)
    , _scrolling(scrolling)
    , _color(AccountEntry::isDebt(type) ? WalletConstants::NEGATIVE_FONT_COLOR : WalletConstants::DEFAULT_FONT_COLOR)
{
    constexpr double ROUNDING = 16, FONT_SIZE = 17;
    const bool isDebt = AccountEntry::isDebt(type);
    _heights = {HEIGHT, HEIGHT};
    _plate = addChild(std::make_shared<RoundedQuad>(Constants::WALLET_WIDTH, HEIGHT - GAP, ROUNDING,
        isDebt ? WalletConstants::NEGATIVE_BG_COLOR : Constants::SAND_COLOR));
    _touchTarget = _plate.get();
    const auto icon = addChild(makePicture(AccountEntry::icon(type)));
    icon->setTouchable(false);
    icon->setPosition(8, (HEIGHT - GAP - icon->height()) / 2);
    _title = addChild(makeLabel("", 240, FONT_SIZE, _color));
    _title->setPosition(TITLE, 4);
    _amount = addChild(makeLabel("", AMOUNT_END, FONT_SIZE, _color));
    _amount->setHAlign(TextField::RIGHT);
    _amount->setY(4);
    _arrow = addChild(makePicture(isDebt ? Textures::BTN_DROP_ARROW_WHITE : Textures::BTN_DROP_ARROW));
    _arrow->setPivot(_arrow->width() / 2, _arrow->height() / 2);
    _arrow->setPosition(ARROW, (HEIGHT - GAP) / 2.0);
    _arrow->setTouchable(false);
    _parts = addChild(std::make_shared<Container>());
    _parts->setTouchable(false);
    _parts->setY(HEIGHT - GAP);
}

void WalletAccountsRow::update()
{
    const AccountEntry entry = AccountEntry::read(_type);
    _state = STATE_NORMAL;
    _title->setText(entry.title);
    _amount->setText(dollars(entry.amount));
    setVisible(entry.isToShow);
    _clickable = !entry.parts.empty();
    _parts->removeChildren();
    double y = 0;
    for (const AccountEntry::Part& part : entry.parts) {
        addPart(part, y);
        y += PART_HEIGHT;
    }
    _heights = {HEIGHT, int(HEIGHT + y) + GAP};
    arrange();
}

void WalletAccountsRow::addPart(const AccountEntry::Part& part, double y)
{
    constexpr double FONT_SIZE = 14, INDENT = 10;
    _parts->addChild(makeLabel(part.title, 240, FONT_SIZE, _color))->setPosition(TITLE + INDENT, y);
    const auto amount = _parts->addChild(makeLabel(part.amount, AMOUNT_END, FONT_SIZE, _color));
    amount->setHAlign(TextField::RIGHT);
    amount->setY(y);
}

void WalletAccountsRow::handleTouch()
{
    constexpr double LEAST_DRAG = 5;
    if (!_clickable || _scrolling.dragDistance() > LEAST_DRAG)
        return;
    ListRow::handleTouch();
    arrange();
    dispatchEventWith(Event::CHANGE);
}

void WalletAccountsRow::arrange()
{
    const bool isOpen = state() == STATE_EXPANDED;
    _parts->setVisible(isOpen);
    _arrow->setVisible(_clickable);
    _arrow->setRotation(isOpen ? std::numbers::pi / 2 : 0);
    _plate->redraw(Constants::WALLET_WIDTH, getCurrentHeight() - GAP);
}
