#include "life/words/BillText.h"

#include "life/tables/TextTable.h"

#include <algorithm>

namespace {

enum Column { ID, TITLE, MEANING };

std::vector<TableRow>& lines()
{
    static std::vector<TableRow> lines;
    return lines;
}

std::string cellOf(const std::string& line, Column column)
{
    const auto row = std::find_if(lines().begin(), lines().end(), [&](const TableRow& candidate) {
        return candidate[ID] == line || (candidate[TITLE] == line && !line.empty());
    });
    return row != lines().end() ? (*row)[column] : "";
}

}

void BillText::parseLoadedData(const std::string&, const std::string& text)
{
    lines() = tableRows(text, LineBreaks::REPLACE);
}

std::string BillText::getTitle(const std::string& line)
{
    return cellOf(line, TITLE);
}

std::string BillText::getDescription(const std::string& line)
{
    return cellOf(line, MEANING);
}
