#pragma once
#include "life/ILoadable.h"

#include <optional>
#include <string>
#include <vector>

// Everything that outlives a run of the game: three slots of saved lives, and
// the little that is remembered about whoever plays on this device.
class SaveManager {
public:
    SaveManager() = delete;

    static constexpr int MAX_SLOTS = 3;
    static constexpr int AUTOSAVE_SLOT = 0;
    static constexpr int MANUAL_SLOT = 1;
    static constexpr int TOTAL_SLOT_TYPES = 2;
    static constexpr const char* INFO_NAME = "info_name";
    static constexpr const char* INFO_AGE = "info_age";
    static constexpr const char* INFO_DATE = "info_date";
    static constexpr const char* INFO_TYPE = "info_type";
    static constexpr const char* INFO_ACT_ID = "info_act_id";
    static constexpr const char* INFO_CHAPTER = "info_chapter";
    static constexpr const char* VERSION = "version";

    static int selectedSlot();
    static void setSelectedSlot(int slot);

    // Into the selected slot, as AUTOSAVE_SLOT or MANUAL_SLOT. When the device
    // refuses, the player is told and the old save stays.
    static bool save(int type);
    // As AUTOSAVE_SLOT, without a word and without a count; that the device refuses
    // is said once. A life in trouble is kept too, once there is a way back from it.
    // Whoever went on from an older save keeps an autosave that has come further,
    // until an episode ends.
    static void saveSilently();
    static void goOnFrom(const Tree& save); // which the player has loaded
    // Whoever went bankrupt has the autosave of the last episode's end again, with
    // time enough to live otherwise.
    static void returnToLastEpisode();
    static std::string whatIsSaved(); // of the running life, for whoever is about to leave it
    // The autosave first, then the manual save, as far as there are any. One
    // that this game can't read is put aside, never thrown away.
    static std::vector<Tree> getSaves(bool migrate = true);
    static std::vector<Tree> getSavesAt(int slot, bool migrate = true);
    // Not among them, and nothing takes its place: it belongs to somebody else.
    static bool isClosed(int slot, int type);
    static bool isClosed(int slot) { return isClosed(slot, AUTOSAVE_SLOT) || isClosed(slot, MANUAL_SLOT); }
    static bool isPutAside(int slot); // what this game can't read
    static bool hasOwnSave(); // in the selected slot, by the player's own hand

    static void updatePlayStats(int type); // of the running game
    static void updatePlayStats(const Tree& save);
    static void newGame(); // takes over the selected slot

    struct MuteSettings {
        bool isMusicEnabled;
        bool isSfxEnabled;
    };
    static void saveMuteSettings(const MuteSettings& settings);
    static std::optional<MuteSettings> loadMuteSettings();

    static void saveDisclaimerState(); // accepted, for this version
    static bool loadDisclaimerState();
    static void setEmailCollected(const std::string& address);

    static void setChallengeCompleted(int challenge);
    static bool getChallengeCompleted(int challenge);

    // Acts that were played to the end on this device; each slot counts an act
    // once a game.
    static void setCompletedAct(int act);
    static bool isActCompleted(int act);
    static void setCompleteActDuration(int act);
    static void setCompleteActFlag(int act);
    static double getCompleteActDuration(int act); // in seconds
    static int getCompleteActCount(int act);
    static void setCompleteActCount(int act, int count);

    static int getPlaysCount();
    static void setPlaysCount(int count);
    static void incrementPlaysCount();
    static void migratePlaysCount();
};
