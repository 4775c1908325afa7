#include "game/GameScene.h"

#include "base/Log.h"
#include "events/SocialHandler.h"
#include "events/TopTray.h"
#include "events/TutorialTap.h"
#include "events/dialogs/WarningDialog.h"
#include "events/pages/EventPopup.h"
#include "events/pages/FinLitAdvice.h"
#include "events/pages/Flow.h"
#include "events/pages/PageRegistry.h"
#include "flows/Flows.h"
#include "flows/reviews/ChallengeProgressFlow.h"
#include "game/ChapterCard.h"
#include "game/EpisodeEnds.h"
#include "game/GameGui.h"
#include "game/LifeCardsUI.h"
#include "game/PauseMenu.h"
#include "game/Theatre.h"
#include "game/ThoughtsMenu.h"
#include "game/TutorialFlow.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/clock/GameplayTimer.h"
#include "life/money/Account.h"
#include "life/person/LifeCards.h"
#include "life/person/SpecialEvents.h"
#include "life/person/Thoughts.h"
#include "life/save/SaveManager.h"
#include "life/story/BackgroundId.h"
#include "life/story/CommonEvents.h"
#include "life/story/MiscEvents.h"
#include "life/story/Sounds.h"
#include "life/words/Warnings.h"
#include "stage/Stage.h"
#include "velos/PopupManager.h"
#include "velos/SoundManager.h"
#include "wallet/Wallet.h"
#include "world/Avatar.h"
#include "world/GameView.h"
#include "world/Npc.h"
#include "world/SplitScreen.h"

#include <utility>

namespace {

std::string chapterNumber()
{
    return std::to_string(life().gameTimeline().chapterId() + 1);
}

}

GameScene::GameScene()
    : Scene("GameScene", chapterNumber())
{
    registerFlows();
    PageRegistry::add("TutorialFlow", [this, game = lifetime()](int type) -> std::shared_ptr<Flow> {
        return game.expired() ? nullptr : std::make_shared<TutorialFlow>(*this, type);
    });
    TopTray::clear();
    FinLitAdvice::clear();
    SocialHandler::forgetShare(); // what friends know is of the life before
    life().init();
    _view = addChild(std::make_shared<GameView>());
    _gui = addChild(std::make_shared<GameGui>());
    _pauseMenu = std::make_shared<PauseMenu>();
    _lifeCards = std::make_shared<LifeCardsUI>();
    _thoughts = std::make_shared<ThoughtsMenu>();
    _wallet = std::make_shared<Wallet>();
    _episodeEnds = std::make_unique<EpisodeEnds>(*this);
    _theatre = std::make_unique<Theatre>();
}

GameScene::~GameScene() = default;

void GameScene::init()
{
    _view->init();
    _gui->init();
    TopTray::instance().init();
    TopTray::instance().btnPauseSignal.add(this, &GameScene::onPause);
    _gui->btnWalletSignal.add(this, &GameScene::openWallet);
    _gui->btnLifeCardSignal.add(this, &GameScene::openLifeCards);
    _gui->btnChallengeProgressSignal.add(this, [] {
        if (!life().isPaused())
            std::make_shared<ChallengeProgressFlow>()->show();
    });
    _lifeCards->playedSignal.add(this, &GameScene::playLifeCard);
    _wallet->closedSignal().add(this, [this] { _isToBeSaved = true; }); // what was bought there
    _view->playerAvatar().touchedSignal.add(this, &GameScene::openThoughts);
    _view->npc().enteredSignal.add(this, &GameScene::onVisitorArrived);
    _view->npc().exitedSignal.add(this, &GameScene::onVisitorLeft);
    listenToLife();
    addEventListener(Event::ENTER_FRAME, this, &GameScene::onEnterFrame);
    if (life().isTimed())
        life().isLoadedGame() ? GameplayTimer::instance().start() : GameplayTimer::instance().restart();
    if (Story::isToCome(CommonEvents::ID_THOUGHT_BUBBLE_INFO))
        _gui->hideAttributes(); // until there is time to think of them
    const bool isMourning = life().specialEvents().isMourning();
    _view->playerAvatar().setSad(isMourning);
    const auto card = std::make_shared<ChapterCard>(true, isMourning);
    card->closedSignal().addOnce(this, [this, event = Story::openingEvent()] { visit(event); });
    card->show();
}

void GameScene::beginChapter()
{
    _view->playerAvatar().update();
    _view->updateFamily();
    trackGaView(chapterNumber());
}

void GameScene::deinit()
{
    removeEventListener(Event::ENTER_FRAME, this, &GameScene::onEnterFrame);
    GameplayTimer::instance().stop();
    SoundManager::stopAmbient();
    _view->deinit();
    _gui->deinit();
    PopupManager::instance().removeAll();
    TopTray::clear();
    FinLitAdvice::clear();
}

void GameScene::onDeactivate()
{
    if (_state == NORMAL)
        TopTray::instance().onDeactivate();
}

void GameScene::onPause()
{
    const bool isBusy = (_state == EVENT && !_view->npc().isExitting()) || _isToBeWarned || _episodeEnds->isDue();
    _pauseMenu->update(isBusy || PopupManager::instance().hasFlow());
    _pauseMenu->show();
}

void GameScene::onEnterFrame(Event& event)
{
    const double seconds = *event.data<double>();
    const bool isPaused = life().isPaused() || _theatre->isGameOver();
    isPaused ? _view->playerAvatar().idle() : _view->playerAvatar().walk();
    if (!isPaused) {
        if (_isToBeSaved && !_isToBeWarned && !_popup)
            saveVisit();
        if (_state == NORMAL) {
            if (!_episodeEnds->update())
                life().advanceDay(seconds); // may announce an event
            _gui->update();
        }
        _view->update(seconds); // somebody may begin to talk
    }
    makeRoomForWords(seconds);
}

// What is said and asked takes the middle of the screen.
void GameScene::makeRoomForWords(double seconds)
{
    const auto top = PopupManager::instance().top();
    const bool isAnybodyTalking = _popup && _popup->parent();
    const bool isAsked = top != _thoughtsLesson // whose finger points at the player
        && (std::dynamic_pointer_cast<Flow>(top) || std::dynamic_pointer_cast<EventPopup>(top)
            || std::dynamic_pointer_cast<WarningDialog>(top));
    _gui->foldTimeline(isAnybodyTalking || isAsked || top == _thoughts);
    _gui->makeRoomForAdvice(FinLitAdvice::instance().stage());
    const PopupManager& popups = PopupManager::instance();
    const bool isFree = !isAsked && !popups.hasFlow(), isDue = life().gameTimeline().isVisitDue();
    // A popup may have a lesson about them. What is due once nobody is here comes at once,
    // or is only the end of a month: until then they stay as they are.
    if (!_popup && !(isFree && isDue && _state == NORMAL))
        _gui->enableButtons(isFree && !isDue);
    const bool isGone = _view->npc().isExitting() && popups.hasFlow(); // nobody stays halfway out of a decision
    _view->npc().setVisible(!isGone && !popups.hasVisitor()); // one at a time
    _view->stepAside(isAsked || (_state == EVENT && !_view->npc().isExitting()), seconds);
}

// --- Visits

void GameScene::visit(const std::string& eventId, bool isRandom, int data)
{
    receive(_story.beginEvent(eventId, isRandom, data), isRandom);
}

void GameScene::receive(const std::shared_ptr<const EventViewData>& event, bool isRandom)
{
    if (!event)
        return;
    _state = EVENT;
    _popup = std::make_shared<EventPopup>(event);
    _popup->closedSignal().addOnce(this, &GameScene::onEventClosed);
    if (!isRandom) {
        _popup->addToThoughtSignal().add(this, [this] { _story.keepAsThought(); });
        _popup->miscSignal().add(this, &GameScene::onRequest);
    }
    _view->playerAvatar().onShowEvent();
    if (event->isSad())
        _view->playerAvatar().setSad(true);
    _gui->enableButtons(false);
    if (_story.currentEventId() == CommonEvents::ID_THOUGHT_BUBBLE_INFO)
        _gui->showAttributes();
    _view->changeBackground(event->background());
    _view->addNpc(event->npc(), event->kidIndex(), event->isSad());
}

void GameScene::onVisitorArrived()
{
    if (_story.currentEventId() == CommonEvents::ID_TIME_FAST)
        _gui->flashTimeline();
    if (const auto popup = _popup) {
        const EventViewData& event = popup->pages().event();
        if (!event.isSad() && event.getPageType(0) == EventViewData::TYPE_CHAT) // there is something else to talk about
            _view->playerAvatar().setSad(false);
        popup->show();
        const std::string& eventId = _story.currentEventId();
        if (eventId == CommonEvents::ID_INTRO_NEW)
            teachToTap(*popup);
        else if (popup->stage() && eventId != CommonEvents::ID_INTRO_RESUME) // what nobody sees happens again
            _isToBeSaved = true;
    }
}

// The first words of all: nobody has said yet how they go on.
void GameScene::teachToTap(EventPopup& popup)
{
    constexpr double X = 350, Y = 135;
    const auto hint = addChild(std::make_shared<TutorialTap>("TAP TO CONTINUE"));
    hint->setPosition(X, Y);
    popup.closedSignal().addOnce(hint.get(), [hint = hint.get()] { hint->removeFromParent(); });
}

// The life is done with the visit before the visitor has turned round: whoever
// saves the game meanwhile has lost nothing.
void GameScene::onEventClosed()
{
    _popup.reset();
    // Bad news is on the player's mind until something else is; the dead are, whoever comes by.
    if (life().specialEvents().isMourning())
        _view->playerAvatar().setSad(true);
    const std::string eventId = _story.currentEventId();
    _story.endEvent();
    _story.visitorLeft();
    if (!Story::isToCome(CommonEvents::ID_TUTORIAL_CREDIT_CARD)) // which opens the wallet itself
        _wallet->comeBackFrom(eventId);
    // Whoever left the game before this lesson gets it on coming back.
    if (eventId == CommonEvents::ID_THOUGHT_BUBBLE_INFO
        || (eventId == CommonEvents::ID_INTRO_RESUME && Story::isFirstTimeToThink()))
        _view->npc().exitedSignal.addOnce(this, &GameScene::teachThoughts);
    else
        _view->playerAvatar().onHideEvent(); // there is time to think while they go
    if (eventId == CommonEvents::ID_PLAYER_OVERSPENT || eventId == CommonEvents::ID_PLAYER_NO_OVERSPENT) {
        _isToBeWarned = true; // before anything is saved: nobody would say it again
        _view->npc().exitedSignal.addOnce(this, &GameScene::warnOfBankruptcy);
    }
    _view->npc().exit();
}

void GameScene::onVisitorLeft()
{
    _view->goHome();
    _state = NORMAL;
    _view->playerAvatar().onHideEvent();
}

// An episode may last two years, and whoever closes the window doesn't think of saving.
// The disk takes its time between the player's last tap and the visitor's first step,
// when nothing moves.
void GameScene::saveVisit()
{
    _isToBeSaved = false;
    const bool isBankrupt = life().account().cashSavings() < 0; // as they will hear at once
    if (!_episodeEnds->isDue() && !isBankrupt)
        SaveManager::saveSilently();
}

void GameScene::onRequest(const std::string& request)
{
    if (request == MiscEvents::EDIT_EXPENSES)
        openWalletAt(Wallet::TAB_LIFESTYLE);
    else if (request == MiscEvents::SPLIT_SCREEN_INSRANCE)
        _view->splitScreen(SplitScreen::ID_INSURANCE);
    else if (request == MiscEvents::CLEAR_SPLIT_SCREEN)
        _view->clearSplitScreen();
}

// --- What the player does unasked

void GameScene::openLifeCards()
{
    if (!life().isPaused())
        _lifeCards->show();
}

void GameScene::playLifeCard(const std::string& id)
{
    static const std::map<std::string, const char*> DECISIONS{{LifeCards::ID_MARRIAGE, "MarriageFlow"},
        {LifeCards::ID_HOUSE, "HousingFlow"}, {LifeCards::ID_SELL_HOUSE, "SellHouseFlow"},
        {LifeCards::ID_CAR, "CarFlow"}, {LifeCards::ID_SELL_CAR, "SellCarFlow"}, {LifeCards::ID_CHILD, "KidFlow"}};
    if (const std::string warning = Story::playLifeCard(id); !warning.empty()) {
        WarningDialog::warn(warning);
        return;
    }
    _lifeCards->hide();
    _view->playerAvatar().setSad(life().specialEvents().isMourning());
    const auto decision = DECISIONS.find(id);
    if (decision == DECISIONS.end())
        return; // somebody will come by
    _view->changeBackground(BackgroundId::ID_HDB); // where aunt and banker come for that
    if (const auto flow = PageRegistry::make(decision->second, 0)) {
        flow->closedSignal().addOnce(this, [this] { _isToBeSaved = true; });
        flow->show();
    } else {
        logWarning("Life card: there is no \"" + std::string{decision->second} + "\"");
    }
}

void GameScene::openThoughts()
{
    const auto lesson = std::exchange(_thoughtsLesson, nullptr);
    if (lesson)
        lesson->hide();
    if (life().isPaused() || _popup)
        return;
    SoundManager::playSound(Sounds::SFX_CHAT);
    if (lesson)
        visit(CommonEvents::ID_THOUGHTS_TUTORIAL); // about the meters, which the menu would lie on
    if (_popup)
        _popup->closedSignal().addOnce(this, [this] { _thoughts->show(); });
    else
        _thoughts->show();
}

// The first time that there is time to think.
void GameScene::teachThoughts()
{
    _thoughtsLesson = std::make_shared<TutorialFlow>(*this, TutorialFlow::THOUGHTS);
    _thoughtsLesson->show();
}

// After the first month, whose debts the parents have paid.
void GameScene::warnOfBankruptcy()
{
    const auto warn = [](const char* id) -> WarningDialog& {
        SoundManager::playSound(Sounds::SFX_SLIDE);
        return WarningDialog::warn(Warnings::getWarningMessage(id));
    };
    warn(Warnings::ID_BANKRUPT_WARNING).closedSignal().addOnce(this, [this, warn] {
        warn(Warnings::ID_BANKRUPT_WARNING_2);
        _isToBeWarned = false;
    });
}

void GameScene::openWallet()
{
    if (life().isPaused())
        return;
    SoundManager::playSound(Sounds::SFX_WALLET);
    _wallet->show();
}

void GameScene::openWalletAt(int tab)
{
    SoundManager::playSound(Sounds::SFX_WALLET);
    _wallet->show();
    _wallet->gotoTab(tab);
}

// --- What the life has to say

void GameScene::listenToLife()
{
    life().gameTimeline().newEventSignal.add(this, &GameScene::visit);
    life().thoughts().clickedThoughtSignal.add(this, [this](const std::string& id, bool isDefault, int data) {
        receive(_story.beginThought(id, isDefault, data), false);
    });

    _story.warningSignal.add(this, [this](const std::string& warning, bool isAboutExpenses) {
        if (_theatre->isGameOver())
            return;
        WarningDialog& dialog = WarningDialog::warn(warning);
        if (isAboutExpenses)
            dialog.closedSignal().addOnce(this, [this] { openWalletAt(Wallet::TAB_LIFESTYLE); });
    });
}
