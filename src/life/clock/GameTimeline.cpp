#include "life/clock/GameTimeline.h"

#include "base/Money.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/clock/Chapter.h"
#include "life/clock/DeveloperSetup.h"
#include "life/clock/MonthEnd.h"
#include "life/money/Account.h"
#include "life/money/car/Cars.h"
#include "life/person/Attributes.h"
#include "life/person/Illness.h"
#include "life/person/LifeCards.h"
#include "life/person/Player.h"
#include "life/person/Thoughts.h"
#include "life/save/SaveManager.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "life/story/GameEventParser.h"
#include "life/story/RecurringEvents.h"
#include "life/words/MiscText.h"

// --- A new life

void GameTimeline::startGame()
{
    life().setGameId(Outside::instance().newGameId());
    Outside::instance().countEvent("start_game", 0);

    const bool isChallenge = life().mode() == GameManager::MODE_CHALLENGE;
    _currentDate = life().GAME_START_DATE_OBJECT().plusMonths(isChallenge ? 1 : 0);
    setChapter(CHAPTER_1);
    if (GameManager::hack > 0) {
        jumpToChapter(GameManager::hack - 1);
        forgetWhatIsPast();
    }

    for (GameEventSchedule entry : RecurringEvents::getEventSchedules()) {
        entry.next(_currentDate.plusDays(-1)); // some lives begin later than others
        addGameEventSchedule(std::move(entry));
    }
    const Date newYear{_currentDate.year() + 1, 0, 1};
    addPassiveGameEvent(newYear, CommonEvents::ID_YEAR_ENDED);
    _nextRandomEventDate = life().chapter().getNextRandomEventDate(_currentDate);
    addGameEvent(_nextRandomEventDate, CommonEvents::ID_RANDOM_EVENT);

    const int endAge = GameManager::hack >= 4 ? 100 : isChallenge ? 30 : 35;
    const int endYear = life().GAME_START_YEAR() + endAge - life().player().startAge();
    addGameEvent({endYear - 1, 11, 1}, CommonEvents::ID_CAREER_CRISIS);
    addGameEvent({endYear, 0, 1}, CommonEvents::ID_ACT_1_ENDED);
}

void GameTimeline::jumpToChapter(int chapter)
{
    _currentDate = DeveloperSetup::getStartDate(chapter);
    setChapter(chapter);
    DeveloperSetup::init(_currentDate);
    DeveloperSetup::liveThroughMonthsSinceStart();
}

void GameTimeline::forgetWhatIsPast()
{
    std::vector<GameEventSchedule> past;
    while (_agenda.isDue(_currentDate))
        past.push_back(_agenda.takeFirst());
    for (GameEventSchedule& entry : past) {
        if (entry.recurringType() == GameEventSchedule::RECURRING_NONE)
            continue;
        entry.next(_currentDate.plusDays(-1));
        addGameEventSchedule(std::move(entry));
    }
}

// --- Chapters and episodes

void GameTimeline::openChapter()
{
    life().setChapter(Chapter::create(_chapterId));
}

void GameTimeline::setChapter(int id)
{
    _chapterId = id;
    openChapter();
    startChapterBgm();
    _episode = 0;
    _episodesLeft = life().chapter().totalEpisodes();
    // A new life also gets what was planned for before its first day.
    const bool isNewLife = _episodeEndDate == Date{};
    startEpisode(isNewLife ? Date{}.plusDays(1) : _currentDate);
}

void GameTimeline::startChapterBgm() const
{
    Outside::instance().playMusic(life().chapter().chapterBgm());
}

void GameTimeline::startEpisode(const Date& firstDay)
{
    _realTimePassed = 0;
    _episodeStartDate = _currentDate;
    _episodeEndDate = _chapterId == CHAPTER_1 ? Utils::getLastDayOfMonth(_currentDate.year(), _currentDate.month() + 1)
                                              : Utils::getLastDayOfYear(_currentDate.year() + 1);
    addGameEvent(_episodeEndDate, CommonEvents::ID_EPISODE_ENDED);
    for (GameEventSchedule& event : life().chapter().getFixedEvents(firstDay, _episodeEndDate))
        addGameEventSchedule(std::move(event));
    life().thoughts().renewDefaultThoughts();
    life().cars().addAccidentPlayerDate();
}

void GameTimeline::endEpisode()
{
    life().attributes().decay();
    ++_episode;
    --_episodesLeft;
    // Today belonged to the episode that ends: its events have been.
    const Date tomorrow = _currentDate.plusDays(1);
    if (_episodesLeft > 0) {
        startEpisode(tomorrow);
    } else if (_chapterId < CHAPTER_5) {
        Outside::instance().countEvent("complete_chapter", _chapterId);
        setChapter(_chapterId + 1);
    } else {
        _episodesLeft = 1; // a long life outlasts its last chapter
        startEpisode(tomorrow);
    }
    life().lifecards().endEpisode();

    // No autosave of a life that is about to go bankrupt: there would be no way back.
    if (life().account().hasTimeToRecover())
        SaveManager::save(SaveManager::AUTOSAVE_SLOT);
}

// --- The passing of time

double GameTimeline::daysPerSecond() const
{
    return _chapterId == CHAPTER_1 ? 4 : _chapterId == CHAPTER_2 ? 28 : 56;
}

void GameTimeline::update(double seconds)
{
    if (_isProcessingEvent)
        return;
    if (_agenda.isDue(_currentDate)) {
        takeNextEntry();
        return;
    }
    _realTimePassed += seconds;
    const int days = clampToInt(_realTimePassed * daysPerSecond());
    if (days < 1)
        return;
    _realTimePassed -= days / daysPerSecond();
    const Date day = _currentDate.plusDays(days);
    _currentDate = std::min(day, _agenda.nextActiveDate().value_or(day)); // however long a frame takes
    life().account().checkForBankruptcy();
}

void GameTimeline::takeNextEntry()
{
    GameEventSchedule entry = _agenda.takeFirst();
    refreshNextActiveEventDate();
    if (entry.isPassive()) {
        runPassive(entry);
    } else {
        _isProcessingEvent = true;
        newEventSignal.dispatch(entry.gameEventId(), entry.isRandomEvent(), entry.data());
    }
    if (entry.recurringType() != GameEventSchedule::RECURRING_NONE) {
        entry.next(_currentDate);
        addGameEventSchedule(std::move(entry));
    }
}

void GameTimeline::runPassive(const GameEventSchedule& entry)
{
    const GameEventDetails* event = GameEventParser::getBlock(entry.gameEventId());
    if (!event || event->eventDatas.empty() || event->eventDatas.front().type != EventViewData::TYPE_FUNCTION)
        return;
    // A long frame may be days past it: it still happens on its own day.
    const Date today = _currentDate;
    _currentDate = entry.date();
    const GameEventData& page = event->eventDatas.front();
    ScriptParser::parseFunction(
        GameEventParser::getFunction(page.id), page.useGivenData ? entry.data() : page.typeType);
    _currentDate = today;
}

// --- What the calendar itself brings

void GameTimeline::randomEvent()
{
    if (life().player().state() == Player::STATE_OVERTIME)
        life().player().setState(Player::STATE_NORMAL);
    life().illness().nextTurn();
    Chapter& chapter = life().chapter();
    if (!life().player().isSick()) {
        const std::string id = chapter.getRandomEventId();
        if (!id.empty())
            addRandomEvent(_currentDate, id, chapter.getKidIndex(id));
        if (_chapterId != CHAPTER_1 && life().illness().rollIll())
            addGameEvent(_currentDate.plusDays(1), life().illness().getChapterIllness(_chapterId));
    }
    _nextRandomEventDate = chapter.getNextRandomEventDate(_currentDate);
    addGameEvent(_nextRandomEventDate, CommonEvents::ID_RANDOM_EVENT);
}

void GameTimeline::monthEnded()
{
    MonthEnd::endMonth();
}

void GameTimeline::yearEnded()
{
    addPassiveGameEvent({_currentDate.year() + 1, 0, 1}, CommonEvents::ID_YEAR_ENDED);
    MonthEnd::endYear();
}

void GameTimeline::episodeEnded()
{
    episodeEndedSignal.dispatch();
}

void GameTimeline::gameEnded()
{
    Outside::instance().countEvent("complete_game", 0);
    endGameSignal.dispatch();
}

// --- The schedule

void GameTimeline::addGameEventSchedule(GameEventSchedule entry)
{
    _agenda.add(std::move(entry));
    refreshNextActiveEventDate();
}

void GameTimeline::addGameEvent(const Date& date, const std::string& id, int data)
{
    addGameEventSchedule({date, id, false, data});
}

void GameTimeline::addRandomEvent(const Date& date, const std::string& id, int data)
{
    addGameEventSchedule({date, id, true, data});
}

void GameTimeline::addPassiveGameEvent(const Date& date, const std::string& id)
{
    addGameEventSchedule(GameEventSchedule::getNewPassiveEventSchedule(date, id));
}

void GameTimeline::addGameEventToday(const std::string& id, int data)
{
    addGameEvent(_currentDate, id, data);
}

void GameTimeline::addNextEvent(const std::string& id, int data)
{
    _agenda.addFirst({_currentDate, id, false, data});
    refreshNextActiveEventDate();
}

void GameTimeline::addNextRandomEvent(const std::string& id, int data)
{
    _agenda.addFirst({_currentDate, id, true, data});
    refreshNextActiveEventDate();
}

void GameTimeline::removeGameEvent(const std::string& id, const std::optional<Date>& date, int data)
{
    _agenda.remove(id, date, data);
}

void GameTimeline::clearEventSchedule()
{
    _agenda.clear();
}

bool GameTimeline::isVisitDue() const
{
    const std::optional<Date> next = _agenda.nextActiveDate();
    return next && *next <= _currentDate;
}

void GameTimeline::refreshNextActiveEventDate()
{
    _nextActiveEventDate = _agenda.nextActiveDate().value_or(_nextActiveEventDate);
}

// --- What the screen shows of it

std::string GameTimeline::getChapterTagline() const
{
    return MiscText::getIndexedText(MiscText::CHAPTERS, _chapterId);
}

bool GameTimeline::isFirstMonth() const
{
    const Date start = life().GAME_START_DATE_OBJECT();
    return _currentDate < Date{start.year(), start.month() + 1, 2};
}

double GameTimeline::progressOf(double days) const
{
    // The last day ends with its last millisecond: the bar is full then.
    constexpr double MS_PER_DAY = 86400000;
    const double length = _episodeEndDate.dayNumber() - _episodeStartDate.dayNumber() + 1;
    return days * MS_PER_DAY / (length * MS_PER_DAY - 1);
}

double GameTimeline::getEpisodeProgress() const
{
    const double partOfToday = _realTimePassed * daysPerSecond();
    return progressOf(_currentDate.dayNumber() - _episodeStartDate.dayNumber() + partOfToday);
}

double GameTimeline::getNextRandomEventProgress() const
{
    if (_nextRandomEventDate == Date{})
        return -1;
    return progressOf(_nextRandomEventDate.dayNumber() - 1 - _episodeStartDate.dayNumber());
}

std::vector<GameTimeline::Month> GameTimeline::getPastMonths(int count) const
{
    const bool isChallenge = life().mode() == GameManager::MODE_CHALLENGE;
    const Date first = life().GAME_START_DATE_OBJECT().plusMonths(isChallenge ? 1 : 0);
    std::vector<Month> months;
    Date month{_currentDate.year(), _currentDate.month(), 1};
    for (; int(months.size()) < count && month >= first; month = month.plusMonths(-1))
        months.push_back({month.month(), month.year()});
    return months;
}

// --- Saves

void GameTimeline::reset()
{
    _chapterId = CHAPTER_1;
    _episode = 0;
    _episodesLeft = 0;
    _realTimePassed = 0;
    _isProcessingEvent = false;
    _currentDate = _episodeStartDate = _episodeEndDate = _nextRandomEventDate = _nextActiveEventDate = {};
}

Tree GameTimeline::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "chapterId", _chapterId);
    saveVariable(tree, "episode", _episode);
    saveVariable(tree, "episodesLeft", _episodesLeft);
    saveVariable(tree, "currentDate", _currentDate);
    saveVariable(tree, "episodeStartDate", _episodeStartDate);
    saveVariable(tree, "episodeEndDate", _episodeEndDate);
    saveVariable(tree, "nextActiveEventDate", _nextActiveEventDate);
    saveVariable(tree, "nextRandomEventDate", _nextRandomEventDate);
    tree["gameEventSchedules"] = saveList(schedule(), [](const GameEventSchedule& entry) { return entry.save(); });
    return tree;
}

void GameTimeline::load(const Tree& tree)
{
    clearEventSchedule();
    loadList(branch(tree, "gameEventSchedules"), [this](const Tree& saved) {
        GameEventSchedule entry;
        entry.load(saved);
        addGameEventSchedule(std::move(entry));
    });
    _chapterId = loadVariable(tree, "chapterId", _chapterId);
    _episode = loadVariable(tree, "episode", _episode);
    _episodesLeft = loadVariable(tree, "episodesLeft", _episodesLeft);
    _currentDate = loadVariable(tree, "currentDate", _currentDate);
    _episodeStartDate = loadVariable(tree, "episodeStartDate", _episodeStartDate);
    _episodeEndDate = loadVariable(tree, "episodeEndDate", _episodeEndDate);
    _nextActiveEventDate = loadVariable(tree, "nextActiveEventDate", _nextActiveEventDate);
    _nextRandomEventDate = loadVariable(tree, "nextRandomEventDate", _nextRandomEventDate);

    openChapter();
    life().thoughts().renewDefaultThoughts();
}
