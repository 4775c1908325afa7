#include "events/pages/Flow.h"

#include "base/Constants.h"
#include "events/dialogs/PaymentDialog.h"
#include "events/dialogs/WarningDialog.h"
#include "events/pages/FinLitAdvice.h"
#include "events/pages/MoneyDisplay.h"
#include "life/questions/PageHost.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/BackgroundUI.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"
#include "velos/SoundManager.h"
#include "world/Npc.h"

#include <utility>

namespace {

constexpr double PADDING = 18; // of a panel or a bubble

}

Flow::Flow(bool isMoneyTools)
    : _isMoneyTools(isMoneyTools)
{
    _overlay = addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0));
    _overlay->setAlpha(0);
    _container = addChild(std::make_shared<Container>());
    addEventListener(Event::ADDED_TO_STAGE, this, &Flow::showAdvice);
}

void Flow::show()
{
    Popup::show();
    playSound();
}

void Flow::hide()
{
    removeAdvice();
    removeCloseButton();
    if (!parent())
        return;
    if (_isMoneyTools)
        miscSignal().dispatch("false");
    Popup::hide();
}

bool Flow::coversTopTray() const
{
    return _frame == SCREEN;
}

void Flow::playSound()
{
    SoundManager::playSound(isCurrentlyDialogBubble() ? Sounds::SFX_CHAT : Sounds::SFX_SLIDE);
}

void Flow::update(int state)
{
    removeAdvice();
    _state = state;
    _frame = NONE;
    _container->removeChildren();
    _container->setPosition(0, 0);
    if (state != STATE_MONEY_TOOLS_LAST_PAGE) {
        buildPage(state);
        return;
    }
    miscSignal().dispatch("true");
    hide();
}

void Flow::goOn(int state)
{
    _pagesBefore.push_back(_state);
    update(state);
}

void Flow::startOver()
{
    const int first = _pagesBefore.empty() ? _state : _pagesBefore.front();
    _pagesBefore.clear();
    update(first);
}

void Flow::onBack()
{
    if (_pagesBefore.empty()) {
        hide();
        return;
    }
    const int before = _pagesBefore.back();
    _pagesBefore.pop_back();
    update(before);
}

// --- Frames

void Flow::addFrame(Frame frame, const std::shared_ptr<DisplayObject>& picture)
{
    constexpr double LIFT = 30; // clear of the meters
    _frame = frame;
    _container->addChildAt(picture, 0);
    _container->setPosition((Stage::WIDTH - picture->width()) / 2, (Stage::HEIGHT - picture->height()) / 2 - LIFT);
}

BackgroundUI& Flow::addFlowBg(const std::string& header)
{
    constexpr int HEADER_SIZE = 32;
    const auto background = std::make_shared<BackgroundUI>(header);
    background->setFontSize(HEADER_SIZE);
    _frame = SCREEN;
    return *_container->addChildAt(background, 0);
}

void Flow::addPopup()
{
    addFrame(PANEL, ScaledSprites::getSprite(ScaledSprites::POPUP));
}

void Flow::addDialogBubble()
{
    addFrame(BUBBLE, ScaledSprites::getSprite(ScaledSprites::DIALOG_BUBBLE));
    if (parent())
        SoundManager::playSound(Sounds::SFX_CHAT);
}

void Flow::addVisitor(int npc)
{
    constexpr double SPACING = 25 - Npc::ROOM;
    _hasVisitor = true;
    const auto visitor = addChildAt(makePicture(Textures::npcIdle(npc)), 0);
    visitor->setPosition(Stage::WIDTH - SPACING - visitor->width(), Constants::AVATAR_GROUND - visitor->height());
}

// --- Buttons

// The side is -1 for the left one of a pair, 1 for the right one, 0 for a single.
std::shared_ptr<VeloButton> Flow::addButton(
    const std::shared_ptr<VeloButton>& button, void (Flow::*call)(), double side)
{
    constexpr double GAP = 10;
    _container->addChild(button)->addEventListener(Event::TRIGGERED, this, call);
    const DisplayObject& frame = *_container->childAt(0);
    if (_frame == SCREEN && side != 0) {
        constexpr double SCALE = 0.85, BOTTOM = 25; // beside the money, which needs the room
        button->setScale(SCALE);
        button->setPosition(side < 0 ? LEFT : RIGHT - button->width(), Stage::HEIGHT - BOTTOM - button->height());
        return button;
    }
    const double middle = frame.width() / 2;
    const double x = side < 0 ? middle - GAP - button->width() : side > 0 ? middle + GAP : middle - button->width() / 2;
    constexpr double BOTTOM_OF_SCREEN = 20, BOTTOM_OF_PANEL = 28, TOP_IN_BUBBLE = 147;
    const double y = _frame == SCREEN ? Stage::HEIGHT - BOTTOM_OF_SCREEN - button->height()
        : _frame == PANEL             ? frame.height() - BOTTOM_OF_PANEL - button->height()
                                      : TOP_IN_BUBBLE;
    button->setPosition(x, y);
    return button;
}

std::shared_ptr<VeloButton> Flow::addButtons(const char* back, const char* next)
{
    return addButtons(back, makeButton(next));
}

std::shared_ptr<VeloButton> Flow::addButtons(const char* back, const std::shared_ptr<VeloButton>& next)
{
    addButton(makeButton(back), &Flow::onBack, -1);
    return addButton(next, &Flow::onNext, 1);
}

std::shared_ptr<VeloButton> Flow::addOkBackButtons()
{
    return addButtons(Textures::BTN_BACK, Textures::BTN_OK);
}

std::shared_ptr<VeloButton> Flow::addOkButton(bool isBesideMoney)
{
    return addButton(makeButton(Textures::BTN_OK), &Flow::onNext, isBesideMoney ? 1 : 0);
}

void Flow::addBackButton()
{
    addButton(makeButton(Textures::BTN_BACK), &Flow::onBack, 0);
}

void Flow::addYesNoButtons()
{
    addButtons(Textures::BTN_NO, Textures::BTN_YES);
}

void Flow::addCloseButton()
{
    constexpr double MARGIN = 5;
    if (_btnClose)
        return;
    _btnClose = addChild(makeButton(Textures::BTN_CLOSE, this, &Flow::hide));
    _btnClose->setPosition(Stage::WIDTH - MARGIN - _btnClose->width(), MARGIN);
}

void Flow::removeCloseButton()
{
    if (const auto button = std::exchange(_btnClose, nullptr))
        button->removeFromParent();
}

void Flow::pay(const Expense& expense, std::function<void()> whenPaid, bool isUnavoidable)
{
    PageHost host;
    host.choosePayment = [this](const auto& payment) { askToPay(*this, payment); };
    host.warn = [](const std::string& message) { WarningDialog::warn(message); };
    const auto payment = std::make_shared<Payment>(expense, whileAlive(this, std::move(whenPaid)));
    payment->setUnavoidable(isUnavoidable);
    host.settle(payment);
}

// --- What lies on a page

void Flow::addAdvice(const char* topic)
{
    constexpr double ROOM = 50; // under the bar
    _advice = topic;
    showAdvice();
    if (_frame == BUBBLE)
        _container->setY(_container->y() + ROOM);
}

void Flow::showAdvice()
{
    if (!_advice.empty() && stage())
        FinLitAdvice::instance().show(_advice, _isMoneyTools);
}

void Flow::removeAdvice()
{
    if (!std::exchange(_advice, {}).empty())
        FinLitAdvice::instance().hide();
}

void Flow::addMoneyDisplay(const std::vector<const char*>& kinds, bool isCombined)
{
    if (!_isMoneyTools) {
        const auto money = std::make_shared<MoneyDisplay>(kinds, isCombined);
        place(money, (Stage::WIDTH - money->width()) / 2, 263);
    }
}

TextField& Flow::addLine(const std::string& text, double x, double y, double width, double size, uint32_t color)
{
    return place(makeLabel(text, width, size, color), x, y);
}

TextField& Flow::addAmount(const std::string& text, double right, double y, double size, uint32_t color)
{
    constexpr double ROOM = 130;
    TextField& amount = addLine(text, right - ROOM, y, ROOM, size, color);
    amount.setHAlign(TextField::RIGHT);
    return amount;
}

TextField& Flow::addText(const std::string& text, double y, double height, double size, uint32_t color)
{
    return place(makeText(text, _container->childAt(0)->width() - 2 * PADDING, height, size, color), PADDING, y);
}
