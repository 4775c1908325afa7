#pragma once
#include <string>

// Everybody who may visit the player.
struct NpcId {
    enum Id {
        ID_NON = -1,
        ID_AUNT,
        ID_UNCLE,
        ID_COUSIN,
        ID_BOSS,
        ID_PAPA,
        ID_MAMA,
        ID_LOAN_OFFICER,
        ID_FRIEND_MICHELLE,
        ID_FRIEND_ZAINAL,
        ID_DOCTOR,
        ID_MAILBOX,
        ID_PARTNER,
        ID_CHILD,
        ID_PET,
        ID_RANDOM_FRIEND, // one of the two friends
        ID_SWIMMER, // a child, dressed for the water
        ID_MICHELLE = ID_FRIEND_MICHELLE,
        ID_ZAINAL = ID_FRIEND_ZAINAL,
    };

    // "PAPA" in a table, or "SAD MAMA"; ID_NON for a name that is none.
    static int named(const std::string& name);
    static bool isSad(const std::string& name) { return name.starts_with("SAD "); }
};
