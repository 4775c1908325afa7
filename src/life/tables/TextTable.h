#pragma once
#include "base/Text.h"

#include <map>
#include <string>
#include <type_traits>
#include <vector>

// One line of a table, cut at its tabs. A cell beyond the end is empty.
struct TableRow {
    int line; // as an editor counts it, from 1
    std::vector<std::string> cells;

    const std::string& operator[](std::size_t column) const;
};

// The lines of a table that hold anything, from the given one on; the two above
// are its head. With line breaks, a backslash and an n become one.
constexpr int TABLE_HEAD = 2;
enum class LineBreaks { KEEP, REPLACE };
std::vector<TableRow> tableRows(const std::string& text, LineBreaks breaks, int first = TABLE_HEAD);

// Texts under a key: a line without a key adds a further text to the one above.
using TextLists = std::map<std::string, std::vector<std::string>>;
TextLists readTextLists(const std::string& text);

// "<param0>" is the first value, "<param1>" the second.
std::string fillParameters(std::string text, const std::vector<std::string>& values);

template <class Value>
std::string parameterText(const Value& value)
{
    if constexpr (std::is_arithmetic_v<Value>)
        return numberText(double(value));
    else
        return std::string{value};
}
