#pragma once
#include "base/Signal.h"
#include "life/clock/Agenda.h"

#include <vector>

// The calendar of a life: lets the days pass, and brings every event on its day.
class GameTimeline : public ILoadable {
public:
    static constexpr int CHAPTER_1 = 0;
    static constexpr int CHAPTER_2 = 1;
    static constexpr int CHAPTER_3 = 2;
    static constexpr int CHAPTER_4 = 3;
    static constexpr int CHAPTER_5 = 4;

    // An event that somebody must play: the clock waits for eventCompleted.
    Signal<const std::string& /*id*/, bool /*random*/, int /*data*/> newEventSignal;
    Signal<> episodeEndedSignal;
    Signal<> endYearSignal;
    Signal<> endGameSignal;

    void startGame();
    void startChapterBgm() const;
    // One frame: either time passes, or one event that is due takes place.
    void update(double seconds);
    double daysPerSecond() const; // of play
    void eventCompleted() { _isProcessingEvent = false; }
    void endEpisode(); // once the player has seen the review

    // The clock's own events, called by the function table.
    void randomEvent();
    void monthEnded();
    void yearEnded();
    void episodeEnded();
    void gameEnded();

    void addGameEventSchedule(GameEventSchedule entry);
    // The data says which child, pet or car the event is about.
    void addGameEvent(const Date& date, const std::string& id, int data = 0);
    void addRandomEvent(const Date& date, const std::string& id, int data = 0);
    void addPassiveGameEvent(const Date& date, const std::string& id);
    void addGameEventToday(const std::string& id, int data = 0);
    // Before everything else: of two such events the later call comes first.
    void addNextEvent(const std::string& id, int data = 0);
    void addNextRandomEvent(const std::string& id, int data = 0);
    // The first event of that id which is on that day or has that data.
    void removeGameEvent(const std::string& id, const std::optional<Date>& date = {}, int data = -1);
    void clearEventSchedule();
    const std::deque<GameEventSchedule>& schedule() const { return _agenda.entries(); }
    bool isVisitDue() const; // as soon as whoever is here has left; or a month ends

    const Date& currentDate() const { return _currentDate; }
    void setCurrentDate(const Date& date) { _currentDate = date; }
    std::string currentDateString() const { return _currentDate.text(); }
    int chapterId() const { return _chapterId; }
    void setChapterId(int id) { _chapterId = id; }
    int episode() const { return _episode; }
    int episodesLeft() const { return _episodesLeft; } // with the present one
    const Date& episodeStartDate() const { return _episodeStartDate; }
    const Date& episodeEndDate() const { return _episodeEndDate; }
    std::string getChapterTagline() const;
    bool isFirstMonth() const;

    // Where the time bar stands, and its mark for the next random event.
    double getEpisodeProgress() const;
    double getNextRandomEventProgress() const; // -1 without one

    struct Month {
        int month; // from 0
        int year;
        bool operator==(const Month&) const = default;
    };
    // This month and those before it, as far as the game goes back.
    std::vector<Month> getPastMonths(int count) const;
    std::vector<Month> getPast6Months() const { return getPastMonths(6); }

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    void openChapter();
    void setChapter(int id);
    void startEpisode(const Date& firstDay);
    void jumpToChapter(int chapter);
    void forgetWhatIsPast();
    void takeNextEntry();
    void runPassive(const GameEventSchedule& entry);
    void refreshNextActiveEventDate();
    double progressOf(double days) const;

    int _chapterId = CHAPTER_1;
    int _episode = 0;
    int _episodesLeft = 0;
    double _realTimePassed = 0; // seconds towards the next day
    bool _isProcessingEvent = false;
    Date _currentDate;
    Date _episodeStartDate;
    Date _episodeEndDate;
    Date _nextRandomEventDate;
    Date _nextActiveEventDate;
    Agenda _agenda;
};
