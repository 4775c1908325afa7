#pragma once
#include <string>

class TableQuestion;

// What single dialogs do beyond the commands of their cells: a child changes
// school, a tooth is paid from Medisave, a bag lasts as long as it was dear.
class RowRules {
public:
    RowRules() = delete;

    static void run(TableQuestion& page, const std::string& argument);
    static bool has(const std::string& dialogId);
    static bool leadsOn(const std::string& dialogId); // from the page, without a "skip" beside it
};
