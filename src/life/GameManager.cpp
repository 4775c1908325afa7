#include "life/GameManager.h"

#include "life/Outside.h"
#include "life/clock/ChallengeData.h"
#include "life/clock/Chapter.h"
#include "life/clock/GameDate.h"
#include "life/clock/GameTimeline.h"
#include "life/clock/GameplayTimer.h"
#include "life/money/Account.h"
#include "life/money/History.h"
#include "life/money/Inflation.h"
#include "life/money/Items.h"
#include "life/money/Lifestyle.h"
#include "life/money/car/Cars.h"
#include "life/money/cards/CreditCards.h"
#include "life/money/home/Houses.h"
#include "life/money/insurance/Insurance.h"
#include "life/money/loans/Loans.h"
#include "life/money/shares/Investment.h"
#include "life/money/shares/Stocks.h"
#include "life/money/tax/IncomeTax.h"
#include "life/person/Attributes.h"
#include "life/person/Career.h"
#include "life/person/Illness.h"
#include "life/person/Kids.h"
#include "life/person/LifeCards.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "life/person/Thoughts.h"
#include "life/save/SaveManager.h"
#include "life/save/Variables.h"
#include "life/words/Heard.h"

int GameManager::hack = 0;

GameManager& GameManager::instance()
{
    static GameManager life;
    static bool isBorn = false;
    // Resets look at the other parts of the life, so they wait until all exist.
    if (!isBorn) {
        isBorn = true;
        life.reset();
    }
    return life;
}

GameManager::GameManager()
    : _gameTimeline(std::make_unique<GameTimeline>())
    , _gameDate(std::make_unique<GameDate>())
    , _account(std::make_unique<Account>())
    , _attributes(std::make_unique<Attributes>())
    , _creditCards(std::make_unique<CreditCards>())
    , _history(std::make_unique<History>())
    , _houses(std::make_unique<Houses>())
    , _cars(std::make_unique<Cars>())
    , _lifecards(std::make_unique<LifeCards>())
    , _lifestyle(std::make_unique<Lifestyle>())
    , _loans(std::make_unique<Loans>())
    , _player(std::make_unique<Player>())
    , _thoughts(std::make_unique<Thoughts>())
    , _items(std::make_unique<Items>())
    , _pets(std::make_unique<Pets>())
    , _career(std::make_unique<Career>())
    , _kids(std::make_unique<Kids>())
    , _illness(std::make_unique<Illness>())
    , _challenges(std::make_unique<ChallengeData>())
    , _incomeTax(std::make_unique<IncomeTax>())
    , _insurance(std::make_unique<Insurance>())
    , _investment(std::make_unique<Investment>())
    , _stocks(std::make_unique<Stocks>())
    , _specialEvents(std::make_unique<SpecialEvents>())
    , _heard(std::make_unique<Heard>())
    , _inflation(std::make_unique<Inflation>())
{
}

GameManager::~GameManager() = default;

void GameManager::init()
{
    if (_isLoadedGame) {
        _gameTimeline->startChapterBgm();
        return;
    }
    _gameTimeline->startGame();
    SaveManager::newGame();
}

void GameManager::loadGame(const Tree& tree)
{
    if (!tree.is_object())
        return;
    load(tree);
    Outside::instance().showSaveToast(Outside::LOADED, {});
    _isLoadedGame = true;
    SaveManager::goOnFrom(tree);
}

void GameManager::advanceDay(double seconds)
{
    _gameTimeline->update(seconds);
}

void GameManager::nextAct()
{
    Outside::instance().countEvent("complete_act_" + std::to_string(_actId), 0);
    SaveManager::setCompletedAct(_actId);
    SaveManager::setCompleteActDuration(_actId);
    ++_actId;
}

// Every part with its name in the save. The start date comes first, since the
// others count from it; the clock last, since it opens its chapter with all that
// stands before.
std::vector<std::pair<const char*, ILoadable*>> GameManager::parts() const
{
    return {
        {"gameDate", _gameDate.get()},
        {"account", _account.get()},
        {"attributes", _attributes.get()},
        {"creditCards", _creditCards.get()},
        {"history", _history.get()},
        {"houses", _houses.get()},
        {"cars", _cars.get()},
        {"lifecards", _lifecards.get()},
        {"lifestyle", _lifestyle.get()},
        {"loans", _loans.get()},
        {"player", _player.get()},
        {"thoughts", _thoughts.get()},
        {"items", _items.get()},
        {"pets", _pets.get()},
        {"illness", _illness.get()},
        {"kids", _kids.get()},
        {"career", _career.get()},
        {"incomeTax", _incomeTax.get()},
        {"insurance", _insurance.get()},
        {"investment", _investment.get()},
        {"stocks", _stocks.get()},
        {"specialEvents", _specialEvents.get()},
        {"heard", _heard.get()},
        {"challenges", _challenges.get()},
        {"gameTimeline", _gameTimeline.get()},
    };
}

void GameManager::reset()
{
    _isLoadedGame = false;
    _gameId = -1;
    _actId = 1;
    _isMigratedData = false;
    _isTimed = true;
    GameplayTimer::instance().setElapsed(0);
    _gameTimeline->clearEventSchedule();
    for (const auto& [key, part] : parts())
        part->reset();
}

Tree GameManager::save() const
{
    Tree tree = Tree::object();
    for (const auto& [key, part] : parts()) {
        if (part != _challenges.get() || _mode == MODE_CHALLENGE)
            tree[key] = part->save();
    }
    saveVariable(tree, "mode", _mode);
    saveVariable(tree, "gameId", _gameId);
    saveVariable(tree, "actId", _actId);
    saveVariable(tree, "isMigratedData", _isMigratedData);
    saveVariable(tree, "isTimed", _isTimed);
    saveVariable(tree, "elapsed", elapsed());
    return tree;
}

void GameManager::load(const Tree& tree)
{
    const int gameId = loadVariable(tree, "gameId", _gameId);
    _gameId = gameId ? gameId : -1;
    for (const auto& [key, part] : parts()) {
        if (hasVariable(tree, key) && tree.at(key).is_object())
            part->load(tree.at(key));
    }

    if (const int mode = loadVariable(tree, "mode", _mode))
        _mode = mode;
    if (const int actId = loadVariable(tree, "actId", _actId))
        _actId = actId;
    if (hasVariable(tree, "isMigratedData"))
        _isMigratedData = loadVariable(tree, "isMigratedData", _isMigratedData);
    if (hasVariable(tree, "isTimed"))
        _isTimed = loadVariable(tree, "isTimed", _isTimed);
    if (const double elapsed = loadVariable(tree, "elapsed", 0.0))
        GameplayTimer::instance().setElapsed(elapsed);
}

bool GameManager::isPaused() const
{
    return Outside::instance().isAnythingOpen();
}

void GameManager::setChapter(std::unique_ptr<Chapter> chapter)
{
    _chapter = std::move(chapter);
}

double GameManager::elapsed() const
{
    return _isTimed ? GameplayTimer::instance().elapsed() : 0;
}

Date GameManager::GAME_START_DATE_OBJECT() const
{
    return _gameDate->GAME_START_DATE_OBJECT();
}

int GameManager::GAME_START_YEAR() const
{
    return _gameDate->GAME_START_YEAR();
}

int GameManager::GAME_START_MONTH() const
{
    return _gameDate->GAME_START_MONTH();
}

int GameManager::GAME_START_DATE() const
{
    return _gameDate->GAME_START_DATE();
}

int GameManager::BASE_START_YEAR() const
{
    return _gameDate->getBaseStartYear();
}

Date today()
{
    return life().gameTimeline().currentDate();
}
