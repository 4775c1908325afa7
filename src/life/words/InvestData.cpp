#include "life/words/InvestData.h"

namespace {

struct Tables {
    std::vector<TableRow> products;
    TableRow productsHeader;
    std::vector<TableRow> questions;
    std::vector<TableRow> results;
};

Tables& tables()
{
    static Tables tables;
    return tables;
}

}

void InvestData::parseLoadedData(const std::string& table, const std::string& text)
{
    std::vector<TableRow> rows = tableRows(text, LineBreaks::KEEP, 1);
    if (rows.empty())
        return;
    const TableRow header = rows.front();
    rows.erase(rows.begin());

    if (table == "InvestProducts") {
        tables().productsHeader = header;
        tables().products = std::move(rows);
    } else if (table == "InvestmentProfileQuestions") {
        for (TableRow& row : rows) {
            if (row.cells.size() > 1)
                row.cells[1] = replaceAll(row.cells[1], "\\n", "\n");
        }
        tables().questions = std::move(rows);
    } else {
        // Below the first row without a title stand the sources.
        const auto end = std::find_if(rows.begin(), rows.end(), [](const TableRow& row) { return row[0].empty(); });
        tables().results.assign(rows.begin(), end);
    }
}

const std::vector<TableRow>& InvestData::products()
{
    return tables().products;
}

const TableRow& InvestData::productsHeader()
{
    return tables().productsHeader;
}

const std::vector<TableRow>& InvestData::questions()
{
    return tables().questions;
}

const std::vector<TableRow>& InvestData::results()
{
    return tables().results;
}
