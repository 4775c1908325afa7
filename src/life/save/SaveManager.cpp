#include "life/save/SaveManager.h"

#include "base/Constants.h"
#include "base/LocalRecords.h"
#include "base/Text.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/person/Player.h"
#include "life/save/SavedLife.h"
#include "life/save/Variables.h"
#include "life/words/MiscText.h"

#include <array>
#include <utility>

namespace {

constexpr const char* SO_SIMULATOR = "simulator";
constexpr const char* SO_CHALLENGE = "challenge";
constexpr const char* SO_MUTE_SETTINGS = "mute_settings";
constexpr const char* SO_DISCLAIMER_STATE = "disclaimer_state";
constexpr const char* SO_EMAIL_COLLECTION = "email_collection";
constexpr const char* SO_CHALLENGE_COMPLETED = "challenge_complete";
constexpr const char* SO_COMPLETED_ACT = "completed_act";
constexpr const char* SO_COMPLETED_ACT_DURATION = "completed_act_duration";
constexpr const char* SO_COMPLETED_ACT_FLAG = "completed_act_flag";
constexpr const char* SO_COMPLETED_ACT_COUNT = "completed_act_count";
constexpr const char* SO_PLAYS_COUNT = "plays_count";
constexpr const char* TRUE = "true";
constexpr const char* FALSE = "false";

int selected = 0;
bool wasRefused = false; // by the device, the last time that this slot was written

// How far the running life is saved in its slot.
struct Kept {
    std::array<std::optional<Date>, SaveManager::TOTAL_SLOT_TYPES> days; // of its latest saves
    std::optional<Date> otherAutosave; // the day of one that has come further
    bool isTakingOver = false; // from the life before: the device hasn't let this one in yet
    bool hasWayBack = false; // the end of an episode; to read it at each visit would take half a frame
} kept;

LocalRecords& device()
{
    return LocalRecords::instance();
}

// A life that was loaded is saved where it was found, whatever its mode.
std::string store()
{
    static std::string found = SO_SIMULATOR;
    if (!life().isLoadedGame())
        found = life().mode() == GameManager::MODE_CHALLENGE ? SO_CHALLENGE : SO_SIMULATOR;
    return found;
}

SavedLife savedLife(int type, int slot = selected)
{
    return {store(), slot, type};
}

std::string actKey(int act)
{
    return std::to_string(selected) + "_" + std::to_string(act);
}

int recallNumber(const std::string& record, const std::string& key)
{
    return clampToInt(toNumber(recall(record, key)));
}

// The first releases had a single slot.
void transferOldSaves()
{
    for (int type = 0; type < SaveManager::TOTAL_SLOT_TYPES; ++type) {
        const std::string key = "slot" + std::to_string(type), text = recall(store(), key);
        if (!text.empty() && savedLife(type, 0).write(text))
            device().remove(store(), key);
    }
}

std::string runningLife(int type)
{
    const GameTimeline& calendar = life().gameTimeline();
    Tree tree = life().save();
    tree[SaveManager::INFO_NAME] = life().player().name();
    tree[SaveManager::INFO_AGE] = std::to_string(life().player().age());
    tree[SaveManager::INFO_DATE] = Utils::getDateString(calendar.currentDate());
    tree[SaveManager::INFO_TYPE] = type;
    tree[SaveManager::INFO_ACT_ID] = life().actId();
    tree[SaveManager::INFO_CHAPTER] = calendar.chapterId();
    tree[SaveManager::VERSION] = Constants::VERSION;

    constexpr bool ESCAPES = false;
    return tree.dump(-1, ' ', ESCAPES, Tree::error_handler_t::replace);
}

bool tellIfRefused(bool isSaved, bool isKnown = false)
{
    wasRefused = !isSaved;
    if (wasRefused && !isKnown)
        Outside::instance().showSaveToast(Outside::ERROR, MiscText::getText(MiscText::SAVE_FAILED));
    return isSaved;
}

void noteSaved(int type)
{
    const bool isAutosave = type == SaveManager::AUTOSAVE_SLOT;
    kept.days[type] = today();
    if (isAutosave) {
        kept.otherAutosave.reset();
        kept.hasWayBack = true;
    }
    // Of the life before, the slot keeps nothing once the new one is saved in it.
    const int other = isAutosave ? SaveManager::MANUAL_SLOT : SaveManager::AUTOSAVE_SLOT;
    if (std::exchange(kept.isTakingOver, false) && savedLife(other).remove())
        SaveManager::updatePlayStats(other);
}

// Before it ends there is nothing to come back to but the first day.
bool isFirstEpisode()
{
    const GameTimeline& calendar = life().gameTimeline();
    return calendar.chapterId() == GameTimeline::CHAPTER_1 && calendar.episode() == 0;
}

void countPlay(int type, int chapter, int episode, double seconds)
{
    Outside::instance().countStatistic("playStats",
        {selected, type, chapter + 1, episode + 1, clampToInt(seconds),
            clampToInt(SaveManager::getCompleteActDuration(1)), clampToInt(SaveManager::getCompleteActDuration(2))});
}

}

int SaveManager::selectedSlot()
{
    return selected;
}

void SaveManager::setSelectedSlot(int slot)
{
    selected = slot;
    wasRefused = false;
}

// --- Saved lives

bool SaveManager::save(int type)
{
    if (!tellIfRefused(savedLife(type).write(runningLife(type))))
        return false;
    noteSaved(type);
    if (type == AUTOSAVE_SLOT) {
        Outside::instance().showSaveToast(Outside::AUTO_SAVED, {});
    } else {
        Outside::instance().showSaveToast(Outside::SAVED, {});
        Outside::instance().countEvent("save_game", 0);
    }
    updatePlayStats(type);
    return true;
}

void SaveManager::saveSilently()
{
    if (kept.otherAutosave && today() < *kept.otherAutosave)
        return;
    if (isFirstEpisode() && !life().account().hasTimeToRecover())
        return;
    const SavedLife autosave = savedLife(AUTOSAVE_SLOT);
    const std::string text = runningLife(AUTOSAVE_SLOT);
    const bool isSaved = isFirstEpisode() || !kept.hasWayBack ? autosave.write(text) : autosave.writeVisit(text);
    if (tellIfRefused(isSaved, wasRefused))
        noteSaved(AUTOSAVE_SLOT);
}

void SaveManager::goOnFrom(const Tree& save)
{
    const SavedLife autosave = savedLife(AUTOSAVE_SLOT);
    const bool isAutosave = loadVariable(save, INFO_TYPE, 0) == AUTOSAVE_SLOT;
    kept = {};
    kept.days[isAutosave ? AUTOSAVE_SLOT : MANUAL_SLOT] = today();
    kept.hasWayBack = autosave.isWayBackOf(life().gameId());
    if (const std::optional<Date> day = isAutosave ? std::nullopt : autosave.day(); day > today())
        kept.otherAutosave = day;
}

void SaveManager::returnToLastEpisode()
{
    if (kept.otherAutosave || !kept.hasWayBack)
        return;
    if (const std::optional<Date> day = savedLife(AUTOSAVE_SLOT).returnToEpisode(life().gameId()))
        kept.days[AUTOSAVE_SLOT] = day;
}

std::string SaveManager::whatIsSaved()
{
    const std::optional<Date> day = std::max(kept.days[AUTOSAVE_SLOT], kept.days[MANUAL_SLOT]);
    if (!day)
        return MiscText::getText(MiscText::SAVE_FAILED);
    const bool isKept = *day == today() || (!kept.otherAutosave && !wasRefused); // from visit to visit
    return MiscText::getText(isKept ? MiscText::LAST_SAVED : MiscText::NOT_SAVED_SINCE, Utils::getDateString(*day));
}

std::vector<Tree> SaveManager::getSaves(bool migrate)
{
    transferOldSaves();
    std::vector<Tree> saves;
    for (int type = 0; type < TOTAL_SLOT_TYPES; ++type) {
        const SavedLife saved = savedLife(type);
        if (std::optional<Tree> save = migrate ? saved.read() : saved.readAsStored())
            saves.push_back(std::move(*save));
    }
    return saves;
}

std::vector<Tree> SaveManager::getSavesAt(int slot, bool migrate)
{
    const int before = selected;
    selected = slot;
    std::vector<Tree> saves = getSaves(migrate);
    selected = before;
    return saves;
}

bool SaveManager::isClosed(int slot, int type)
{
    return savedLife(type, slot).isClosed();
}

bool SaveManager::isPutAside(int slot)
{
    return savedLife(AUTOSAVE_SLOT, slot).isPutAside() || savedLife(MANUAL_SLOT, slot).isPutAside();
}

bool SaveManager::hasOwnSave()
{
    return savedLife(MANUAL_SLOT).isThere();
}

void SaveManager::updatePlayStats(int type)
{
    countPlay(type, life().gameTimeline().chapterId(), life().gameTimeline().episode(), life().elapsed());
}

void SaveManager::updatePlayStats(const Tree& save)
{
    const Tree& calendar = branch(save, "gameTimeline");
    countPlay(loadVariable(save, INFO_TYPE, 0), loadVariable(calendar, "chapterId", 0),
        loadVariable(calendar, "episode", 0), loadVariable(save, "elapsed", 0.0));
}

void SaveManager::newGame()
{
    for (int act = 1; act <= 3; ++act) {
        device().remove(SO_COMPLETED_ACT_DURATION, actKey(act));
        device().remove(SO_COMPLETED_ACT_FLAG, actKey(act));
    }
    // Only now does the old life give way. The manual save waits for the player: one
    // of the first day would lead whoever taps it back there.
    kept = {};
    kept.isTakingOver = true;
    if (tellIfRefused(savedLife(AUTOSAVE_SLOT).write(runningLife(AUTOSAVE_SLOT)), wasRefused)) {
        updatePlayStats(AUTOSAVE_SLOT);
        noteSaved(AUTOSAVE_SLOT);
    }
    incrementPlaysCount();
}

// --- What the device remembers of its players

void SaveManager::saveMuteSettings(const MuteSettings& settings)
{
    remember(SO_MUTE_SETTINGS, "musicEnabled", settings.isMusicEnabled ? TRUE : FALSE);
    remember(SO_MUTE_SETTINGS, "sfxEnabled", settings.isSfxEnabled ? TRUE : FALSE);
}

std::optional<SaveManager::MuteSettings> SaveManager::loadMuteSettings()
{
    const std::string isMusicEnabled = recall(SO_MUTE_SETTINGS, "musicEnabled");
    if (isMusicEnabled.empty())
        return std::nullopt;
    return MuteSettings{isMusicEnabled == TRUE, recall(SO_MUTE_SETTINGS, "sfxEnabled") == TRUE};
}

void SaveManager::saveDisclaimerState()
{
    remember(SO_DISCLAIMER_STATE, "disclaimer_state", Constants::VERSION);
}

bool SaveManager::loadDisclaimerState()
{
    return recall(SO_DISCLAIMER_STATE, "disclaimer_state") == Constants::VERSION;
}

void SaveManager::setEmailCollected(const std::string& address)
{
    remember(SO_EMAIL_COLLECTION, "email", address);
}

void SaveManager::setChallengeCompleted(int challenge)
{
    remember(SO_CHALLENGE_COMPLETED, std::to_string(challenge), TRUE);
}

bool SaveManager::getChallengeCompleted(int challenge)
{
    return recall(SO_CHALLENGE_COMPLETED, std::to_string(challenge)) == TRUE;
}

// --- Acts and games played to the end

void SaveManager::setCompletedAct(int act)
{
    remember(SO_COMPLETED_ACT, std::to_string(act), TRUE);
    Outside::instance().actCompleted(act);
}

bool SaveManager::isActCompleted(int act)
{
    return recall(SO_COMPLETED_ACT, std::to_string(act)) == TRUE;
}

void SaveManager::setCompleteActDuration(int act)
{
    remember(SO_COMPLETED_ACT_DURATION, actKey(act), numberText(life().elapsed()));
    setCompleteActFlag(act);
}

void SaveManager::setCompleteActFlag(int act)
{
    if (recall(SO_COMPLETED_ACT_FLAG, actKey(act)) == TRUE)
        return;
    remember(SO_COMPLETED_ACT_FLAG, actKey(act), TRUE);
    setCompleteActCount(act, getCompleteActCount(act) + 1);
    if (act == 1 || act == 2)
        Outside::instance().countStatistic("act" + std::to_string(act) + "CompletedCount", {});
    // As they are stored: an old save being upgraded is on its way here.
    constexpr bool MIGRATES = false;
    for (const Tree& save : getSaves(MIGRATES))
        updatePlayStats(save);
}

double SaveManager::getCompleteActDuration(int act)
{
    return toNumber(recall(SO_COMPLETED_ACT_DURATION, actKey(act)));
}

int SaveManager::getCompleteActCount(int act)
{
    return recallNumber(SO_COMPLETED_ACT_COUNT, std::to_string(act));
}

void SaveManager::setCompleteActCount(int act, int count)
{
    remember(SO_COMPLETED_ACT_COUNT, std::to_string(act), std::to_string(count));
}

int SaveManager::getPlaysCount()
{
    return recallNumber(SO_PLAYS_COUNT, "plays");
}

void SaveManager::setPlaysCount(int count)
{
    remember(SO_PLAYS_COUNT, "plays", std::to_string(count));
}

void SaveManager::incrementPlaysCount()
{
    setPlaysCount(getPlaysCount() + 1);
    Outside::instance().countStatistic("playsCount", {});
}

void SaveManager::migratePlaysCount()
{
    if (!recall(SO_PLAYS_COUNT, "plays").empty())
        return;
    setPlaysCount(getCompleteActCount(1));
    Outside::instance().countStatistic("playsCount", {});
}
