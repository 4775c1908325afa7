#include "life/save/SavedLife.h"

#include "base/LocalRecords.h"
#include "life/Outside.h"
#include "life/save/ReadTree.h"
#include "life/save/SaveManager.h"
#include "life/save/SaveMigration.h"
#include "life/save/Variables.h"
#include "life/words/MiscText.h"

#include <utility>

namespace {

constexpr const char* SO_PUT_ASIDE = "put_aside";

LocalRecords& device()
{
    return LocalRecords::instance();
}

int gameIdOf(const Tree& save)
{
    const int gameId = loadVariable(save, "gameId", 0);
    return gameId ? gameId : -1; // which a life that has none is loaded with
}

Date dayOf(const Tree& save)
{
    return loadVariable(branch(save, "gameTimeline"), "currentDate", Date{});
}

}

SavedLife::SavedLife(std::string record, int slot, int type)
    : _record(std::move(record))
    , _type(type)
    , _key(std::to_string(slot) + "/slot" + std::to_string(type))
    , _visit(_key + "/visit")
{
}

std::vector<std::string> SavedLife::keys() const
{
    return isVisitOver() ? std::vector{_key, _visit} : std::vector{_visit, _key};
}

// The power failed after an episode's end, or another life, had been written and before
// the visit from before was removed.
bool SavedLife::isVisitOver() const
{
    const Tree visit = stored(_visit);
    if (!visit.is_object())
        return false;
    const Tree episode = stored(_key);
    return episode.is_object() && (gameIdOf(visit) != gameIdOf(episode) || dayOf(visit) < dayOf(episode));
}

std::string SavedLife::asideOf(const std::string& key) const
{
    return _record + "/" + key;
}

Tree SavedLife::stored(const std::string& key) const
{
    return readTree(recall(_record, key));
}

// --- Reading

std::optional<Tree> SavedLife::read() const
{
    for (const std::string& key : keys()) {
        const std::string text = recall(_record, key);
        if (text.empty())
            continue;
        const Tree stored = readTree(text);
        const std::optional<Tree> save = update(stored);
        if (!save) {
            putAside(key, text);
            continue;
        }
        if (save != stored)
            remember(_record, key, save->dump());
        return save;
    }
    std::optional<Tree> latest;
    for (const std::string& key : keys()) { // its way back comes back too
        std::optional<Tree> save = update(readTree(recall(SO_PUT_ASIDE, asideOf(key))));
        if (!save)
            continue;
        if (device().write(_record, key, save->dump()))
            device().remove(SO_PUT_ASIDE, asideOf(key));
        if (!latest)
            latest = std::move(save);
    }
    return latest;
}

std::optional<Tree> SavedLife::readAsStored() const
{
    for (const std::string& key : keys()) {
        if (Tree save = stored(key); save.is_object())
            return save;
    }
    return std::nullopt;
}

std::optional<Date> SavedLife::day() const
{
    const std::optional<Tree> save = readAsStored();
    return save ? std::optional{dayOf(*save)} : std::nullopt;
}

std::optional<Tree> SavedLife::update(Tree save) const
{
    if (save.is_object() && !hasVariable(save, SaveManager::INFO_TYPE))
        save[SaveManager::INFO_TYPE] = _type;
    return SaveMigration::migrateData(save) ? std::optional{std::move(save)} : std::nullopt;
}

void SavedLife::putAside(const std::string& key, const std::string& text) const
{
    std::string aside = asideOf(key);
    for (int copy = 2; device().read(SO_PUT_ASIDE, aside).value_or(text) != text; ++copy)
        aside = asideOf(key) + "/" + std::to_string(copy);
    if (device().write(SO_PUT_ASIDE, aside, text))
        device().remove(_record, key);
    Outside::instance().showSaveToast(Outside::ERROR, MiscText::getText(MiscText::SAVE_UNREADABLE));
}

// --- Writing

bool SavedLife::write(const std::string& text) const
{
    if (!device().write(_record, _key, text))
        return false;
    device().remove(_record, _visit);
    return true;
}

bool SavedLife::writeVisit(const std::string& text) const
{
    return device().write(_record, _visit, text);
}

// Another life is none, nor is nothing. What belongs to somebody else stays where it is.
bool SavedLife::isWayBackOf(int gameId) const
{
    const Tree episode = stored(_key);
    return episode.is_object() ? gameIdOf(episode) == gameId : device().isClosed(_record, _key);
}

std::optional<Date> SavedLife::returnToEpisode(int gameId) const
{
    const std::optional<Tree> episode = update(stored(_key));
    if (!episode || gameIdOf(*episode) != gameId)
        return std::nullopt;
    device().remove(_record, _visit);
    return day();
}

bool SavedLife::remove() const
{
    const bool wasVisited = device().remove(_record, _visit);
    return device().remove(_record, _key) || wasVisited;
}

// --- What there is

bool SavedLife::isThere() const
{
    const auto all = keys();
    return std::any_of(all.begin(), all.end(), [this](const auto& key) { return !recall(_record, key).empty(); });
}

bool SavedLife::isClosed() const
{
    const auto all = keys();
    return std::any_of(all.begin(), all.end(), [this](const auto& key) { return device().isClosed(_record, key); });
}

bool SavedLife::isPutAside() const
{
    const auto all = keys();
    return std::any_of(
        all.begin(), all.end(), [this](const auto& key) { return !recall(SO_PUT_ASIDE, asideOf(key)).empty(); });
}
