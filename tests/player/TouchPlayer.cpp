#include "tests/player/TouchPlayer.h"

#include "app/CutScene.h"
#include "app/LoadScreen2.h"
#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "base/LocalRecords.h"
#include "events/SocialHandler.h"
#include "events/dialogs/WarningDialog.h"
#include "events/pages/EventPopup.h"
#include "game/GameScene.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Player.h"
#include "life/questions/Question.h"
#include "life/story/Textures.h"
#include "online/Parse.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/OverlayPopup.h"
#include "velos/PopupManager.h"
#include "wallet/Wallet.h"
#include "world/GameView.h"
#include "world/Npc.h"

namespace {

constexpr double MOMENT = 1; // seconds for whoever walks in, and whatever eases in
constexpr Point BESIDE_ALL{240, 300}, AVATAR{90, 150};

template <class Popup>
bool isOpen()
{
    const Stage& stage = Stage::instance();
    for (int i = 0; i < stage.numChildren(); ++i) {
        if (dynamic_cast<const Popup*>(stage.childAt(i).get()))
            return true;
    }
    return false;
}

std::string textOf(Container& container)
{
    for (int i = 0; i < container.numChildren(); ++i) {
        DisplayObject& child = *container.childAt(i);
        if (const auto* text = dynamic_cast<TextField*>(&child))
            return text->text();
        if (auto* inner = dynamic_cast<Container*>(&child)) {
            if (const std::string text = textOf(*inner); !text.empty())
                return text;
        }
    }
    return {};
}

}

TouchPlayer::TouchPlayer(Robot& robot, const std::string& character, std::uint64_t seed, std::ostream* diary)
    : Person(character, seed, diary)
    , _robot(robot)
    , _finger(robot)
    , _touchFlows(this->character(), this->diary(), _finger, [this] { settle(); })
{
    life().gameTimeline().newEventSignal.add(this, [this](const std::string& id, bool isRandom, int) {
        expect({id, isRandom});
    });
    plans().playOnScreen = [this](const std::string& lifeCard, const std::vector<int>& choices) {
        bool isPlayed = false;
        _finger.beforeTap = [this, lifeCard] { look(lifeCard); };
        attempt([&] { isPlayed = _touchFlows.play(lifeCard, choices); });
        _finger.beforeTap = [] {};
        finishVisit();
        return isPlayed;
    };
    // A new player, who has an account.
    LocalRecords::use(std::make_unique<LocalRecordsInMemory>());
    Parse::signUp("mei@example.org", "secret", {{"name", "Mei"}}, [](const auto&) {});
    robot.waitFor("MainMenuScene");
    if (robot.sees("I Accept")) // a debugger is not asked
        robot.tap("I Accept");
}

void TouchPlayer::startGame(const Birth& birth)
{
    constexpr double DAYS = 150, MONTHS = 270; // the wheels of a birthday
    _robot.tap("Play").tap("New Game").tap("Empty").wait(MOMENT);
    if (birth.gender == Player::GENDER_FEMALE)
        _robot.tap(Textures::avatarIdle(Player::GENDER_FEMALE, Player::RACE_CHINESE)).wait(MOMENT);
    _robot.tap(Textures::thumbnailOf(birth.gender, birth.race, 0)).tap("btn_ok_big").wait(MOMENT).tap("1 January");
    _finger.turn(DAYS, birth.day - 1).turn(MONTHS, birth.month);
    _robot.tap("Done").wait(MOMENT).tap("btn_ok_big");
    enterGame();
    Outside::instance().playScene = [this, theatre = Outside::instance().playScene](const Outside::Scene& scene) {
        meet(scene);
        theatre(scene);
    };
    expect({Story::openingEvent()});
    finishVisit();
}

void TouchPlayer::enterGame()
{
    _robot.waitFor("GameScene");
    _scene = std::dynamic_pointer_cast<GameScene>(_program.roads().activeScene()->shared_from_this());
}

void TouchPlayer::leaveAndComeBack()
{
    _robot.frame(0); // somebody else may be at the door already
    finishVisit();
    _scene.reset();
    _robot.tap("btn_pause").tap("Main Menu").tap("btn_ok").waitFor("MainMenuScene").wait(MOMENT);
    _robot.tap("Play").tap("Load Game").wait(MOMENT).tap("Auto Save");
    enterGame();
    expect({Story::openingEvent()});
    finishVisit();
}

void TouchPlayer::passADay()
{
    _robot.frame(1 / life().gameTimeline().daysPerSecond());
    finishVisit();
}

void TouchPlayer::think(std::size_t choice)
{
    constexpr std::size_t THOUGHTS_ON_A_PAGE = 6;
    _finger.tap(AVATAR);
    for (std::size_t page = 0; page < choice / THOUGHTS_ON_A_PAGE; ++page)
        _finger.tap("btn_arrow");
    diary().note(_finger.choose(int(choice % THOUGHTS_ON_A_PAGE) + 1));
    beginPage();
    finishVisit();
}

void TouchPlayer::closeEpisode()
{
    if (Story::review().isEndOfChapter)
        _visit = {Story::closingEventOfChapter()}; // after the review and the chapter's card
    _robot.frame(0);
    finishVisit();
}

void TouchPlayer::endAct()
{
    _robot.frame(0);
    finishVisit();
}

// --- Visits

void TouchPlayer::expect(const Visit& visit)
{
    _visit = visit;
    _visit.isWrittenDown = true;
    beginPage();
}

// The last scene of a life is seen to its end; what lay beneath it is over.
bool TouchPlayer::isBusy() const
{
    if (isOver())
        return isOpen<CutScene>();
    return life().isPaused() || !_scene->view().npc().isEmpty();
}

void TouchPlayer::finishVisit()
{
    constexpr int PATIENCE = 500;
    for (int turns = 0; isBusy() && !isStuck(); ++turns) {
        attempt([&] {
            if (turns == PATIENCE)
                throw std::runtime_error("No tap leads on.");
            goOn();
            watchScenes();
        });
    }
    if (const Visit visit = std::exchange(_visit, {}); !visit.id.empty())
        eventEnded(visit.id, visit.isRandom);
}

void TouchPlayer::attempt(const std::function<void()>& step)
{
    try {
        step();
    } catch (const std::exception& fault) {
        const std::string where = _visit.id.empty() ? "plans" : _visit.id;
        _robot.shot("stuck-" + where);
        getStuck(where + ": " + fault.what());
    }
}

void TouchPlayer::goOn()
{
    if (Root::confirmPopup().isUp() || Root::yesNoPopup().isUp())
        _touchFlows.answer({}, 0, false);
    else if (const auto popup = topmost())
        answer(*popup);
    else
        _robot.frame(MOMENT);
}

std::shared_ptr<PopupPersist> TouchPlayer::topmost() const
{
    Stage& stage = Stage::instance();
    for (int i = stage.numChildren() - 1; i >= 0; --i) {
        if (dynamic_cast<LoadScreen2*>(stage.childAt(i).get()))
            return nullptr;
        if (const auto popup = std::dynamic_pointer_cast<PopupPersist>(stage.childAt(i)); popup && popup->visible())
            return popup;
    }
    return nullptr;
}

void TouchPlayer::answer(PopupPersist& popup)
{
    auto* event = dynamic_cast<EventPopup*>(&popup);
    if (event && !isOpen<Wallet>()) { // there it is but a lesson
        answer(*event);
    } else if (dynamic_cast<CutScene*>(&popup)) {
        _robot.frame(MOMENT);
        look("scene");
        if (topmost().get() == &popup) // it may end with a look back, which has a button
            _robot.reaches("btn_ok") ? _finger.tap("btn_ok") : _finger.tap(BESIDE_ALL);
    } else if (dynamic_cast<WarningDialog*>(&popup)) {
        readWarnings();
    } else if (dynamic_cast<Wallet*>(&popup)) {
        look("wallet");
        _finger.tap("btn_wallet_close");
    } else if (dynamic_cast<OverlayPopup*>(&popup)) {
        look("menu");
        _finger.tap(BESIDE_ALL);
    } else {
        look(popup.name());
        _touchFlows.answer(popup.name(), 0, false);
    }
}

void TouchPlayer::answer(EventPopup& popup)
{
    if (_event.lock().get() != &popup) {
        _flowPage = -1;
        _event = std::static_pointer_cast<PopupPersist>(popup.shared_from_this());
        _answers.emplace(newAnswers([this](Question& question, const Reply& answer) { reply(question, answer); }));
        popup.miscSignal().add(this, [this](const std::string& wish) { request(wish); });
        if (!_visit.id.empty() && !std::exchange(_visit.isWrittenDown, true))
            beginPage();
    }
    if (_finger.sees(Textures::ADVICE_SPEECH_TIP)) {
        _finger.tap(BESIDE_ALL); // a relative has said their piece
        return;
    }
    Pages& pages = popup.pages();
    const EventPage& page = pages.page();
    look(_visit.id + "-" + std::to_string(pages.currentPage()));
    if (page.type == EventViewData::TYPE_CHAT) {
        if (diary().isKept())
            diary().say(speaker(page, pages.event()), page.chat.text);
        _finger.tap(BESIDE_ALL);
    } else if (page.type == EventViewData::TYPE_FLOW) {
        const bool isAskedAgain = std::exchange(_flowPage, pages.currentPage()) == pages.currentPage();
        _finger.beforeTap = [this] { look(_visit.id); };
        _touchFlows.answer(page.className, page.data, isAskedAgain);
        _finger.beforeTap = [] {};
    } else if (!_answers->give(pages)) {
        getStuck(_visit.id + ", page " + std::to_string(pages.currentPage()));
    }
}

void TouchPlayer::reply(Question& question, const Reply& answer)
{
    _finger.answer(question, answer);
    settle();
}

void TouchPlayer::settle()
{
    readWarnings();
    if (_finger.sees("PaymentChoiceDialog"))
        pay();
}

// By cash, and if that is refused, by card.
void TouchPlayer::pay()
{
    for (const char* way : {"Pay by Cash", "Pay by Card"}) {
        _finger.tap(way);
        readWarnings();
        if (!_finger.sees("PaymentChoiceDialog"))
            return;
    }
    _finger.tap(Textures::BTN_BACK);
}

void TouchPlayer::readWarnings()
{
    while (const auto warning = std::dynamic_pointer_cast<WarningDialog>(topmost())) {
        look("warning");
        if (!SocialHandler::isProcessing()) // which only says that friends have heard
            diary().note(textOf(*warning));
        _finger.tap(Textures::BTN_OK);
    }
}

void TouchPlayer::look(const std::string& page)
{
    if (!_shots.empty()) {
        life().isPaused() && page != "scene" ? _robot.wait(0.6)
                                             : _robot.frame(0); // whatever takes its place once a frame
        const std::string number = std::to_string(10000 + ++_shotsTaken).substr(1); // files in their order
        _robot.shotIn(_shots, number + "-" + today().text() + "-" + page);
    }
    check(page);
}

void TouchPlayer::check(const std::string& page)
{
    const std::string name = today().text() + "-" + page;
    const std::vector<std::string> faults = _robot.faults();
    for (const std::string& fault : faults)
        addFault(name + ": " + fault);
    if (!faults.empty())
        _robot.shot(name);
}
