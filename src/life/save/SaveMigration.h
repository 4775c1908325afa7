#pragma once
#include "life/ILoadable.h"

// Brings the saves of older releases up to date, release by release.
class SaveMigration {
public:
    SaveMigration() = delete;

    // False for a save that no known release wrote, or that is damaged; it may
    // then be changed by half.
    static bool migrateData(Tree& save);
};
