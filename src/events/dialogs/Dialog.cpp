/*
 * Lays out a framed text with buttons below it, as the base for dialogs that ask something. The
 * frame gives the measure: the text hangs from its top, the buttons stand up from its bottom, and
 * small helpers tell a derived dialog what room is left between. Buttons have to be added before
 * that room is measured, because topOfButtons() goes by the first of them.
 */
#include "events/dialogs/Dialog.h"

#include "life/story/Textures.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"

namespace {

constexpr double LIFT = 30; // above the middle, where the faces are

}

Dialog::Dialog(const char* frame, const std::string& text, int lines)
    : _frame(addChild(ScaledSprites::getSprite(frame)))
{
    constexpr double TOP = 15, LINE = FONT_SIZE + 2;
    _text = addChild(makeText(text, _frame->width() - 2 * PADDING, lines * LINE, FONT_SIZE));
    _text->setPosition(PADDING, TOP);
    setPosition((Stage::WIDTH - _frame->width()) / 2, (Stage::HEIGHT - _frame->height()) / 2 - LIFT);
}

void Dialog::makeRoomForAdvice()
{
    constexpr double BELOW_BAR = 64;
    setY(BELOW_BAR);
}

void Dialog::coverTheRest()
{
    constexpr double DARKNESS = 0.35;
    const auto shade = addChildAt(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0), 0);
    shade->setAlpha(DARKNESS);
    // The shade is a child of the dialog, so it is moved back by the dialog's own place: at 40,
    // 100 it goes to -40, -100. Moving the dialog afterwards would take the shade along.
    shade->setPosition(-x(), -y());
}

VeloButton& Dialog::addButton(const char* picture, Answer answer)
{
    const auto button = addChild(makeButton(picture, this, std::move(answer)));
    button->setPosition(
        center() - button->width() / 2, _frame->height() - PADDING_BOTTOM - _buttonLift - button->height());
    // The first button added is the one that leads on, which is why addPair() adds yes before no.
    if (!_positive)
        _positive = button;
    return *button;
}

void Dialog::addPair(const char* positive, Answer whenYes, const char* negative, Answer whenNo)
{
    VeloButton& yes = addButton(positive, std::move(whenYes));
    yes.setX(center() + GAP);
    VeloButton& no = addButton(negative, std::move(whenNo));
    no.setX(center() - GAP - no.width());
}

double Dialog::center() const
{
    return _frame->width() / 2;
}

double Dialog::bottomOfText() const
{
    return _text->y() + _text->height();
}

double Dialog::topOfButtons() const
{
    return _positive ? _positive->y() : _frame->height() - PADDING_BOTTOM;
}
