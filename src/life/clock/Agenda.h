#pragma once
#include "life/clock/GameEventSchedule.h"

#include <deque>
#include <optional>

// All that still has to happen in a life, in the order of its days.
class Agenda {
public:
    void add(GameEventSchedule entry);
    void addFirst(GameEventSchedule entry); // whatever its day
    void remove(const std::string& id, const std::optional<Date>& date, int data);
    void clear();

    bool isDue(const Date& today) const { return !_entries.empty() && _entries.front().date() <= today; }
    GameEventSchedule takeFirst();

    const std::deque<GameEventSchedule>& entries() const { return _entries; }
    std::optional<Date> nextActiveDate() const; // of something that somebody has to play

private:
    std::deque<GameEventSchedule> _entries;
    bool _isInOrder = true; // until something jumps the queue
};
