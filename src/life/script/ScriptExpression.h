#pragma once
#include "life/script/ScriptValue.h"

#include <string>

// What a table cell wants to know of the life, or changes in it: "3 * 12",
// "kids.getNumKids()", "thoughts.turnsLeft--".
class ScriptExpression {
public:
    ScriptExpression() = delete;

    static ScriptValue evaluate(const std::string& text);
    static const std::string& faultIn(const std::string& text); // empty when there is none

    // Where the bracket that opens at the given place closes again; npos for nowhere.
    static std::size_t closingBracket(const std::string& text, std::size_t open);
};
