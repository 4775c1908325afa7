/*
 * Shows one monthly expense on a line and turns a tap on it into one of three signals, which the
 * owner of the row has to answer. The constructor places everything for the mode it is given,
 * without movement; edit() later slides the title and fades the pencil between the two modes. The
 * alpha of the pencil doubles as the record of the mode, which onTouch() reads to decide what a
 * tap means.
 */
#include "wallet/LifeStyleRow.h"

#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/RecurringExpense.h"
#include "life/money/cards/CreditCards.h"
#include "life/story/Textures.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/TouchUtils.h"
#include "velos/TweenUtils.h"
#include "velos/WalletConstants.h"

namespace {

// FACE is the visible plate, 30 - 3 = 27; the rest of HEIGHT parts the row from the next one.
constexpr double GAP = 3, FACE = LifeStyleRow::HEIGHT - GAP, FONT_SIZE = 15, TEXT_Y = 5;
constexpr double TITLE = 15, TITLE_WHILE_EDITING = 35, AMOUNT_END = 255;
constexpr double PENCIL = 265, PAYMENT = 299, DISCOUNT = 335; // the lessons point at these

}

// The caller keeps the texture and hands it to each row, so that the plate is not painted again
// for every expense.
Texture LifeStyleRow::paintPlate()
{
    return RoundedQuad::getTexture(Constants::WALLET_WIDTH, FACE, 16, Constants::SAND_COLOR);
}

LifeStyleRow::LifeStyleRow(const RecurringExpense& expense, const Texture& plate, bool canEdit, bool isEditing)
{
    constexpr double AMOUNT_WIDTH = 90, SPACING = 6, NOTE = 1;
    constexpr uint32_t COLOR = WalletConstants::DEFAULT_FONT_COLOR;
    addChild(std::make_shared<Image>(plate));
    // As high as the row and what parts it from the next: a note beside it cuts none.
    _amount = addChild(makeText(dollars(expense.getSpecialAmount()), AMOUNT_WIDTH, HEIGHT, FONT_SIZE, COLOR));
    _amount->setHAlign(TextField::RIGHT);
    _amount->setPosition(AMOUNT_END - AMOUNT_WIDTH, -GAP / 2);
    // Measured against the title's place while editing, even when the row is not being edited, so
    // that the title can slide without running into the amount. An amount 60 wide leaves 255 - 60
    // - 6 - 35 = 154. The amount must therefore be made before the title.
    const double room = AMOUNT_END - _amount->textBounds().width - SPACING - TITLE_WHILE_EDITING;
    _title = addChild(makeLabel(expense.title(), room, FONT_SIZE, COLOR));
    _title->setPosition(isEditing ? TITLE_WHILE_EDITING : TITLE, TEXT_Y);
    if (!RecurringExpense::getBlurb(expense.id()).empty()) {
        _note = addChild(makePicture(Textures::ICON_BLURB));
        _note->setPosition(NOTE, (FACE - _note->height()) / 2);
    }
    if (canEdit) {
        _pencil = addChild(makePicture(Textures::BTN_EDIT));
        _pencil->setPosition(PENCIL, (FACE - _pencil->height()) / 2);
        // 1 while editing and 0 otherwise: the pencil exists from the start, so that edit() has
        // something to fade.
        _pencil->setAlpha(isEditing);
    }
    CreditCards& cards = life().creditCards();
    // Without a card, or for an expense that does not allow one, there is nothing to choose and
    // _payment stays null.
    if (cards.hasCreditCard() && expense.allowCreditCard())
        addPayment(expense.isUsingCreditCard(), cards.getBestDiscount(expense.category()));
    addEventListener(TouchEvent::TOUCH, this, &LifeStyleRow::onTouch);
}

void LifeStyleRow::addPayment(bool isByCard, int discount)
{
    constexpr double SIZE = 24;
    constexpr uint32_t MISSED = 0xAAAAAA; // whoever pays in cash gets none
    _payment = addChild(makePicture(isByCard ? Textures::ICON_CREDIT_CARD : Textures::ICON_CASH));
    // Both icons come out 24 high: a texture of 48 is halved.
    _payment->setScale(SIZE / _payment->height());
    _payment->setPosition(PAYMENT, (FACE - SIZE) / 2);
    if (discount > 0) {
        const uint32_t color = isByCard ? uint32_t(WalletConstants::DEFAULT_FONT_COLOR) : MISSED;
        addChild(makeLabel(std::to_string(discount) + "% Off", Constants::WALLET_WIDTH - DISCOUNT, FONT_SIZE, color))
            ->setPosition(DISCOUNT, TEXT_Y);
    }
}

void LifeStyleRow::edit(bool isEditing)
{
    constexpr double SECONDS = 0.2;
    // A slide that is still under way is dropped first, or two tweens would move the same title.
    TweenUtils::clearTween(_sliding);
    _sliding
        = TweenUtils::addTween(*_title, isEditing ? TITLE_WHILE_EDITING : TITLE, _title->y(), SECONDS, Tween::LINEAR);
    if (_pencil)
        _fading = TweenUtils::addAlphaTween(_fading, *_pencil, isEditing, SECONDS);
}

// Fingers are wider than pencils: each part reaches as far as the next one.
void LifeStyleRow::onTouch(TouchEvent& event)
{
    if (!TouchUtils::checkTouchEnded(event, *this))
        return;
    const double x = event.touch().location(*this).x;
    // During the fade the alpha lies between 0 and 1, so the row does not count as being edited
    // until the pencil is fully there.
    const bool isEditing = _pencil && _pencil->alpha() == 1;
    // From 295 on, which takes in the discount, a tap belongs to the payment; if there is none, it
    // is swallowed and does not fall through to the note. Left of 35 the note can still be reached
    // while editing.
    if (x >= PAYMENT - 4)
        _payment ? paymentSignal.dispatch() : void();
    else if (isEditing && x >= TITLE_WHILE_EDITING)
        editSignal.dispatch();
    else if (_note)
        noteSignal.dispatch(*_amount);
}
