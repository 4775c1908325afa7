#pragma once
#include "life/questions/DialogData.h"

// The seven dialog tables, and the names of the classes that show them. Dialogs
// with rules of their own are listed by Question.
class DialogParser {
public:
    DialogParser() = delete;

    static void parseDialogs(const std::string& table, const std::string& text);
    static const DialogData* getDialogData(const std::string& id); // none for an unknown dialog

    // The classes that the screen must be able to make by name, with a row and a type.
    static const std::vector<std::string>& tableDialogs();
};
