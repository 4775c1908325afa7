#include "game/TutorialFlow.h"

#include "base/Constants.h"
#include "events/TutorialTap.h"
#include "events/pages/TutorialCover.h"
#include "events/pages/TutorialOverlay.h"
#include "game/GameGui.h"
#include "game/GameScene.h"
#include "game/LifeCardsUI.h"
#include "life/GameManager.h"
#include "life/money/cards/CreditCards.h"
#include "life/money/insurance/Insurance.h"
#include "life/story/Sounds.h"
#include "life/words/FlowText.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/Parts.h"
#include "velos/PopupManager.h"
#include "velos/RoundedQuad.h"
#include "velos/SoundManager.h"
#include "wallet/Wallet.h"

namespace {

// Where these lie in the wallet and on the game: they move with them.
constexpr double ROWS = Constants::WALLET_TOP_YPOS;
constexpr Rectangle SAVINGS{25, ROWS + 40, 430, 30}, LIFESTYLE_TAB{215, 10, 110, 30}, EDIT_BUTTON{269, 77, 63, 23},
    FOOD{288, 119, 28, 126}, CARD_ICONS{322, 117, 25, 128}, METERS{132, 246, 216, 49};

// Whoever has heard of insurance has a line about it above this one.
Rectangle investments()
{
    return {25, ROWS + (life().insurance().isActive() ? 130 : 100), 430, 30};
}

// A hand that taps at the hole, and goes with the cover.
void pointAt(TutorialCover& cover)
{
    constexpr double FINGER = 52, OVERLAP = 5;
    const auto hand = cover.addChild(std::make_shared<TutorialTap>());
    const Rectangle& hole = cover.hole();
    hand->setPosition(
        hole.x + hole.width / 2 - FINGER, std::min(hole.bottom() - OVERLAP, Stage::HEIGHT - hand->height()));
}

}

TutorialFlow::TutorialFlow(GameScene& game, int type)
    : _game(game)
{
    constexpr int FIRST_STEPS[]{FIND_LIFE_CARDS, FIND_SAVINGS, FIND_EXPENSES, CREDIT_CARD_INFO, THOUGHTS_INTRO,
        SEE_ATTRIBUTES, FIND_INVESTMENTS};
    update(type >= 0 && type < int(std::size(FIRST_STEPS)) ? FIRST_STEPS[type] : int(SEE_ATTRIBUTES));
}

void TutorialFlow::buildPage(int step)
{
    _overlay->setTouchable(true);
    if (step == SEE_SAVINGS || step == CLOSE_WALLET || step == SEE_INVESTMENTS)
        SoundManager::playSound(Sounds::SFX_SLIDE); // the light moves within the wallet
    switch (step) {
    case FIND_LIFE_CARDS:
        return findCorner(TutorialOverlay::BOTTOM_RIGHT, [this] {
            _game.lifeCards().startTutorial();
            _game.lifeCards().show();
            comeToTop();
            update(LIFE_CARD_INFO);
        });
    case LIFE_CARD_INFO: return say(FlowText::TUTORIAL_LIFE_CARD_INFO, to(PLAY_LIFE_CARD));
    case PLAY_LIFE_CARD:
        _overlay->setTouchable(false);
        return _game.lifeCards().playedSignal.addOnce(this, [this](const std::string&) {
            SoundManager::playSound(Sounds::SFX_SLIDE);
            hide();
        });

    case FIND_SAVINGS: return findWallet(SEE_SAVINGS);
    case SEE_SAVINGS: return tapAnywhere(SAVINGS, to(CLOSE_WALLET));
    case CLOSE_WALLET:
        return findCorner(TutorialOverlay::TOP_RIGHT, [this] {
            _game.wallet().hide();
            hide();
        });

    case FIND_EXPENSES: return findWallet(OPEN_EXPENSES);
    case OPEN_EXPENSES:
    case OPEN_CARD_EXPENSES:
        return tapThere(LIFESTYLE_TAB, [this, step] {
            _game.wallet().gotoTab(Wallet::TAB_LIFESTYLE);
            update(step + 1);
        });
    case EDIT_EXPENSES: return tapThrough(EDIT_BUTTON, to(CHANGE_FOOD));
    case CHANGE_FOOD: return useEditor(FOOD, to(CLOSE_WALLET));

    case CREDIT_CARD_INFO:
        if (!life().creditCards().hasCreditCard()) // it has been given back already
            return addEventListener(Event::ADDED_TO_STAGE, this, done());
        return say(FlowText::TUTORIAL_CREDIT_CARD_INFO, to(FIND_CARD_EXPENSES));
    case FIND_CARD_EXPENSES: return findWallet(OPEN_CARD_EXPENSES);
    case CHOOSE_CARD_OR_CASH: return useEditor(CARD_ICONS, to(CREDIT_CARD_CONCLUDE_1));
    case CREDIT_CARD_CONCLUDE_1: return say(FlowText::TUTORIAL_CREDIT_CARD_CONCLUDE_1, to(CREDIT_CARD_CONCLUDE_2));
    case CREDIT_CARD_CONCLUDE_2: return say(FlowText::TUTORIAL_CREDIT_CARD_CONCLUDE_2, to(CLOSE_WALLET));

    case THOUGHTS_INTRO:
        _overlay->setTouchable(false);
        place(std::make_shared<TutorialTap>(), 27, 145); // on the player, beside the meters
        return addNote(FlowText::TUTORIAL_THOUGHTS_INTRO, {Stage::WIDTH / 2, 60, 190, 46}, 0xFFFFFF, 0.8);
    case SEE_ATTRIBUTES:
        tapAnywhere(METERS, done());
        return addNote(FlowText::TUTORIAL_ATTRIBUTES_INFO, {119, METERS.y - 130, 336, 80}, 0, 0.5);

    case FIND_INVESTMENTS: return findWallet(SEE_INVESTMENTS);
    case SEE_INVESTMENTS: return tapThrough(investments(), done());
    }
}

TutorialFlow::Next TutorialFlow::to(int step)
{
    return [this, step] { update(step); };
}

TutorialFlow::Next TutorialFlow::done()
{
    return [this] { hide(); };
}

void TutorialFlow::say(const char* text, Next next)
{
    addPopup();
    addText(FlowText::getText(text), 16, 100, 18);
    addOkButton()->addEventListener(Event::TRIGGERED, this, std::move(next));
}

void TutorialFlow::findCorner(int corner, Next next)
{
    _game.gui().enableButtons(); // the light falls on one of them
    const auto overlay = _container->addChild(std::make_shared<TutorialOverlay>(TutorialOverlay::Corner(corner)));
    overlay->addEventListener(TutorialCover::TAPPED, this, [this, next = std::move(next)] {
        _game.gui().enableButtons(false); // until the visit is over
        next();
    });
}

void TutorialFlow::findWallet(int next)
{
    findCorner(TutorialOverlay::BOTTOM_LEFT, [this, next] {
        _game.openWalletAt(Wallet::TAB_ACCOUNTS);
        comeToTop();
        update(next);
    });
}

void TutorialFlow::tapThere(const Rectangle& hole, Next next)
{
    const auto cover = _container->addChild(std::make_shared<TutorialCover>(hole));
    cover->addEventListener(TutorialCover::TAPPED, this, std::move(next));
    pointAt(*cover);
}

void TutorialFlow::tapAnywhere(const Rectangle& hole, Next next)
{
    const auto cover = _container->addChild(std::make_shared<TutorialCover>(hole));
    cover->addEventListener(TouchEvent::TOUCH, this, [next = std::move(next)](Event& event) {
        if (static_cast<TouchEvent&>(event).touch().phase == Touch::ENDED)
            next();
    });
    place(std::make_shared<TutorialTap>("TAP TO CONTINUE"), Stage::WIDTH - 138, Stage::HEIGHT - 124);
}

void TutorialFlow::tapThrough(const Rectangle& hole, Next next)
{
    _overlay->setTouchable(false);
    const auto cover = _container->addChild(std::make_shared<TutorialCover>(hole, true));
    cover->addEventListener(TutorialCover::TAPPED, this, std::move(next));
    pointAt(*cover);
}

void TutorialFlow::useEditor(const Rectangle& hole, Next next)
{
    _overlay->setTouchable(false);
    const auto cover = _container->addChild(std::make_shared<TutorialCover>(hole, true));
    _game.wallet().editorOpenedSignal.addOnce(cover.get(), [cover = cover.get()] { cover->setVisible(false); });
    _game.wallet().editorClosedSignal.addOnce(cover.get(), std::move(next));
    pointAt(*cover);
}

void TutorialFlow::addNote(const char* text, const Rectangle& box, uint32_t paper, double opacity)
{
    constexpr double PADDING = 5, FONT_SIZE = 17;
    const auto panel = std::make_shared<RoundedQuad>(box.width, box.height, 16, paper);
    panel->setAlpha(opacity);
    panel->setTouchable(false);
    place(panel, box.x, box.y);
    place(makeText(FlowText::getText(text), box.width - 2 * PADDING, box.height - 2 * PADDING, FONT_SIZE,
              paper ? Constants::DEFAULT_FONT_COLOR : 0xFFFFFF),
        box.x + PADDING, box.y + PADDING);
}

// Above what it has just opened.
void TutorialFlow::comeToTop()
{
    DisplayObject* top = this;
    while (top->parent() && top->parent() != &Stage::instance())
        top = top->parent();
    PopupManager::instance().add(*top);
}
