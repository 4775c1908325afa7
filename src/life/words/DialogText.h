#pragma once
#include "life/tables/TextTable.h"

// The words of every event dialog.
class DialogText {
public:
    DialogText() = delete;

    // Placeholders that a dialog fills itself.
    static constexpr const char* JOB_TITLE = "<jobTitle>";
    static constexpr const char* HOBBY_TITLE = "<hobbyTitle>";
    static constexpr const char* ACCIDENT_DESCRIPTION = "<accidentDescription>";
    static constexpr const char* ITEM = "<item>";
    static constexpr const char* COUNTRY = "<country>";
    static constexpr const char* COST = "<cost>";
    static constexpr const char* CARD_GREENLEAF = "<greenleafCard>";

    static void parseLoadedData(const std::string& table, const std::string& text);
    static int numTexts(const std::string& id);

    // A dialog may have several texts; an index beyond them takes the nearest.
    static std::string getText(const std::string& id, int index = 0);
};
