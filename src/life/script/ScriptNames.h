#pragma once
#include "life/script/ScriptValue.h"

#include <functional>
#include <string>
#include <vector>

// The names by which a table cell reaches the life: "account.overspent",
// "career.retrench()". What is not in this list does not exist for a cell.
class ScriptNames {
public:
    ScriptNames() = delete;

    using Arguments = std::vector<ScriptValue>;
    struct Name {
        std::function<ScriptValue(const Arguments&)> read;
        std::function<void(const ScriptValue&)> write; // only what a cell may change
    };

    // A path without its arguments, such as "kids.getKidAt().age"; none when
    // there is no such name.
    static const Name* find(const std::string& path);
};
