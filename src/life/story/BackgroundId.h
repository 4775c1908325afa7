#pragma once
#include <string>

// The places where a life is seen.
struct BackgroundId {
    enum Id {
        ID_NON = -1,
        ID_HDB,
        ID_CBD,
        ID_NIGHT,
        ID_OFFICE,
        ID_BANK,
        ID_MARINA,
        ID_BEACH,
        ID_HOME,
        ID_ROM,
        ID_HOSPITAL
    };

    // "HDB" in a table; ID_NON for a name that is none.
    static int named(const std::string& name);
};
