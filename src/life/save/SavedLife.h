#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"

#include <optional>
#include <string>
#include <vector>

// A life as the device keeps it: what the player saved by hand, or an autosave. That one
// follows the player from visit to visit, and what it was when the last episode ended
// stays beneath it: the way back of whoever goes bankrupt.
class SavedLife {
public:
    SavedLife(std::string record, int slot, int type);

    // The latest of it, as this game writes it. What can't be read is put aside, never
    // thrown away: it may be all that is left of a life, or the work of a newer game, and
    // comes back with the next update.
    std::optional<Tree> read() const;
    std::optional<Tree> readAsStored() const;
    std::optional<Date> day() const; // that it has come to

    // False when the device refuses; then everything is as before.
    [[nodiscard]] bool write(const std::string& text) const;
    [[nodiscard]] bool writeVisit(const std::string& text) const; // above the way back
    bool isWayBackOf(int gameId) const;
    std::optional<Date> returnToEpisode(int gameId) const; // the day that it is then; none for another game
    bool remove() const;

    bool isThere() const;
    bool isClosed() const; // there, and somebody else's
    bool isPutAside() const;

private:
    std::vector<std::string> keys() const; // the latest first
    bool isVisitOver() const;
    Tree stored(const std::string& key) const;
    std::string asideOf(const std::string& key) const;
    std::optional<Tree> update(Tree save) const;
    void putAside(const std::string& key, const std::string& text) const;

    std::string _record;
    int _type;
    std::string _key; // "1/slot0": the autosave of the second slot
    std::string _visit;
};
