/*
 * Stores parsed dialog rows in one map by id and hands out pointers to them. The map is shared by
 * all tables, so an id parsed later replaces an earlier one even from another table.
 */
#include "life/questions/DialogParser.h"

#include <unordered_map>

namespace {

std::unordered_map<std::string, DialogData>& dialogs()
{
    static std::unordered_map<std::string, DialogData> dialogs;
    return dialogs;
}

}

void DialogParser::parseDialogs(const std::string& table, const std::string& text)
{
    for (TableRow& row : tableRows(text, LineBreaks::REPLACE)) {
        // Copied before the cells are moved away.
        const std::string id = row[0];
        dialogs().insert_or_assign(id, DialogData{std::move(row.cells), table});
    }
}

const DialogData* DialogParser::getDialogData(const std::string& id)
{
    const auto dialog = dialogs().find(id);
    // The pointer stays valid as more dialogs are parsed, since an unordered_map doesn't move its
    // elements when it grows.
    return dialog == dialogs().end() ? nullptr : &dialog->second;
}

const std::vector<std::string>& DialogParser::tableDialogs()
{
    static const std::vector<std::string> CLASSES{"OkDialog", "YesNoDialog", "YesNoSpeechDialog", "ScrubberDialog",
        "ScrubberCustomDialog", "McqDialog", "EmptyDialog", "DropdownDialog", "InputDialog", "OkSpeechDialog"};
    return CLASSES;
}
