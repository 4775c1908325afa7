#include "life/clock/Agenda.h"

#include "life/story/CommonEvents.h"

namespace {

bool isBefore(const GameEventSchedule& one, const GameEventSchedule& other)
{
    return one.isBefore(other);
}

}

void Agenda::add(GameEventSchedule entry)
{
    if (!_isInOrder) {
        std::stable_sort(_entries.begin(), _entries.end(), isBefore);
        _isInOrder = true;
    }
    auto place = std::upper_bound(_entries.begin(), _entries.end(), entry, isBefore);
    // The review at an episode's end shows the last month's pay too.
    if (entry.gameEventId() == CommonEvents::ID_MONTH_ENDED) {
        for (auto other = place; other != _entries.begin() && !std::prev(other)->isBefore(entry);) {
            --other;
            if (other->gameEventId() == CommonEvents::ID_EPISODE_ENDED)
                place = other;
        }
    }
    _entries.insert(place, std::move(entry));
}

void Agenda::addFirst(GameEventSchedule entry)
{
    if (!_entries.empty() && _entries.front().isBefore(entry))
        _isInOrder = false;
    _entries.push_front(std::move(entry));
}

void Agenda::remove(const std::string& id, const std::optional<Date>& date, int data)
{
    const auto entry = std::find_if(_entries.begin(), _entries.end(), [&](const GameEventSchedule& entry) {
        return entry.gameEventId() == id
            && ((!date && data == -1) || (date && *date == entry.date()) || (data != -1 && data == entry.data()));
    });
    if (entry != _entries.end())
        _entries.erase(entry);
}

void Agenda::clear()
{
    _entries.clear();
    _isInOrder = true;
}

GameEventSchedule Agenda::takeFirst()
{
    GameEventSchedule entry = std::move(_entries.front());
    _entries.pop_front();
    return entry;
}

std::optional<Date> Agenda::nextActiveDate() const
{
    const auto entry = std::find_if(
        _entries.begin(), _entries.end(), [](const GameEventSchedule& entry) { return !entry.isPassive(); });
    return entry == _entries.end() ? std::nullopt : std::optional{entry->date()};
}
