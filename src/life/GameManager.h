#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"

#include <memory>
#include <vector>

class Account;
class Attributes;
class Career;
class Cars;
class ChallengeData;
class Chapter;
class CreditCards;
class GameDate;
class GameTimeline;
class Heard;
class History;
class Houses;
class Illness;
class IncomeTax;
class Inflation;
class Insurance;
class Investment;
class Items;
class Kids;
class LifeCards;
class Lifestyle;
class Loans;
class Pets;
class Player;
class SpecialEvents;
class Stocks;
class Thoughts;

// One whole life: everything that the player is, has and owes, in one place.
// All of it is made together, on first use, and then only reset or loaded.
class GameManager : public ILoadable {
public:
    static constexpr int MODE_SIMULATOR = 0;
    static constexpr int MODE_CHALLENGE = 1;

    static GameManager& instance();
    ~GameManager() override;

    // The chapter that a developer's game starts in, 0 in every normal game.
    static int hack;

    // Begins a new game, or goes on with the one that was loaded.
    void init();
    void loadGame(const Tree& tree); // a save that is up to date; an empty one changes nothing
    void advanceDay(double seconds);
    void nextAct();

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

    // The clock stands still while anything is open.
    bool isPaused() const;

    GameTimeline& gameTimeline() const { return *_gameTimeline; }
    GameDate& gameDate() const { return *_gameDate; }
    Account& account() const { return *_account; }
    Attributes& attributes() const { return *_attributes; }
    CreditCards& creditCards() const { return *_creditCards; }
    History& history() const { return *_history; }
    Houses& houses() const { return *_houses; }
    Cars& cars() const { return *_cars; }
    LifeCards& lifecards() const { return *_lifecards; }
    Lifestyle& lifestyle() const { return *_lifestyle; }
    Loans& loans() const { return *_loans; }
    Player& player() const { return *_player; }
    Thoughts& thoughts() const { return *_thoughts; }
    Items& items() const { return *_items; }
    Pets& pets() const { return *_pets; }
    Career& career() const { return *_career; }
    Kids& kids() const { return *_kids; }
    Illness& illness() const { return *_illness; }
    ChallengeData& challenges() const { return *_challenges; }
    IncomeTax& incomeTax() const { return *_incomeTax; }
    Insurance& insurance() const { return *_insurance; }
    Investment& investment() const { return *_investment; }
    Stocks& stocks() const { return *_stocks; }
    SpecialEvents& specialEvents() const { return *_specialEvents; }
    Heard& heard() const { return *_heard; }
    Inflation& inflation() const { return *_inflation; }

    // The chapter of this life; none before the first day.
    Chapter& chapter() const { return *_chapter; }
    bool hasChapter() const { return _chapter != nullptr; }
    void setChapter(std::unique_ptr<Chapter> chapter);

    int mode() const { return _mode; }
    void setMode(int mode) { _mode = mode; }
    int gameId() const { return _gameId; }
    void setGameId(int id) { _gameId = id; }
    int actId() const { return _actId; } // 1, 2, and 3 once the life is told
    bool isTutorial() const { return _isTutorial; }
    void setIsTutorial(bool isTutorial) { _isTutorial = isTutorial; }
    bool isMigratedData() const { return _isMigratedData; }
    bool isTimed() const { return _isTimed; }
    bool isLoadedGame() const { return _isLoadedGame; }
    double elapsed() const; // seconds of play, 0 in a game that is not timed

    Date GAME_START_DATE_OBJECT() const;
    int GAME_START_YEAR() const;
    int GAME_START_MONTH() const;
    int GAME_START_DATE() const;
    int BASE_START_YEAR() const;

private:
    GameManager();
    std::vector<std::pair<const char*, ILoadable*>> parts() const;

    int _gameId = -1;
    int _mode = MODE_SIMULATOR;
    bool _isTutorial = true;
    int _actId = 1;
    bool _isMigratedData = false;
    bool _isTimed = true;
    bool _isLoadedGame = false;
    std::unique_ptr<Chapter> _chapter;

    const std::unique_ptr<GameTimeline> _gameTimeline;
    const std::unique_ptr<GameDate> _gameDate;
    const std::unique_ptr<Account> _account;
    const std::unique_ptr<Attributes> _attributes;
    const std::unique_ptr<CreditCards> _creditCards;
    const std::unique_ptr<History> _history;
    const std::unique_ptr<Houses> _houses;
    const std::unique_ptr<Cars> _cars;
    const std::unique_ptr<LifeCards> _lifecards;
    const std::unique_ptr<Lifestyle> _lifestyle;
    const std::unique_ptr<Loans> _loans;
    const std::unique_ptr<Player> _player;
    const std::unique_ptr<Thoughts> _thoughts;
    const std::unique_ptr<Items> _items;
    const std::unique_ptr<Pets> _pets;
    const std::unique_ptr<Career> _career;
    const std::unique_ptr<Kids> _kids;
    const std::unique_ptr<Illness> _illness;
    const std::unique_ptr<ChallengeData> _challenges;
    const std::unique_ptr<IncomeTax> _incomeTax;
    const std::unique_ptr<Insurance> _insurance;
    const std::unique_ptr<Investment> _investment;
    const std::unique_ptr<Stocks> _stocks;
    const std::unique_ptr<SpecialEvents> _specialEvents;
    const std::unique_ptr<Heard> _heard;
    const std::unique_ptr<Inflation> _inflation;
};

// The life that is being played, and the day that it has come to.
inline GameManager& life()
{
    return GameManager::instance();
}
Date today();
