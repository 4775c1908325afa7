#include "life/tables/TextTable.h"

namespace {

std::vector<std::string> lines(const std::string& text)
{
    return split(text, contains(text, "\r\n") ? "\r\n" : "\n");
}

}

const std::string& TableRow::operator[](std::size_t column) const
{
    static const std::string EMPTY;
    return column < cells.size() ? cells[column] : EMPTY;
}

std::vector<TableRow> tableRows(const std::string& text, LineBreaks breaks, int first)
{
    std::vector<TableRow> rows;
    int number = 0;
    for (const std::string& line : lines(text)) {
        if (number++ < first || line.empty())
            continue;
        rows.push_back({number, split(breaks == LineBreaks::REPLACE ? replaceAll(line, "\\n", "\n") : line, "\t")});
    }
    return rows;
}

TextLists readTextLists(const std::string& text)
{
    TextLists lists;
    std::vector<std::string>* current = nullptr;
    for (const TableRow& row : tableRows(text, LineBreaks::REPLACE)) {
        if (!row[0].empty()) {
            current = &lists[row[0]];
            current->clear();
        }
        if (current)
            current->push_back(row[1]);
    }
    return lists;
}

std::string fillParameters(std::string text, const std::vector<std::string>& values)
{
    for (std::size_t i = 0; i < values.size(); ++i)
        text = replaceAll(std::move(text), "<param" + std::to_string(i) + ">", values[i]);
    return text;
}
