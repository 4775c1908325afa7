#pragma once
#include "life/clock/GameEventSchedule.h"
#include "life/story/GameEvent.h"

#include <memory>
#include <string>
#include <vector>

class EventViewData;

// A chapter of a life: its music, its story events, and what chance may bring.
class Chapter {
public:
    // Draws the days of its story events anew, every time.
    static std::unique_ptr<Chapter> create(int chapterId);
    virtual ~Chapter();

    virtual int totalEpisodes() const = 0;
    virtual Date getNextRandomEventDate(const Date& date) const = 0;

    int decayRate() const { return 2; } // stress that an episode leaves behind
    const std::string& chapterBgm() const { return _chapterBgm; }

    std::vector<GameEventSchedule> getFixedEvents(const Date& from, const Date& to) const; // both days included

    // Never the same event twice in a row; empty when nothing fits this life.
    std::string getRandomEventId();
    int getKidIndex(const std::string& eventId) const;

    // The pages of an event, none for an id that the tables don't hold.
    std::unique_ptr<EventViewData> getEventViewData(const std::string& id, int data) const;

    // What the player may think of doing at this time of life.
    std::vector<std::string> getDefaultThoughts() const;

protected:
    explicit Chapter(std::string music);

    void addFixedEvent(const Date& date, const std::string& id, int years = 1, bool isRandom = false, int data = 0,
        bool isPassive = false);
    void readTables(int chapterId);

private:
    std::string _chapterBgm;
    std::vector<GameEventSchedule> _fixedEvents;
    std::vector<RandomEvent> _randomEvents;
};
