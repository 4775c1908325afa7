#include "life/words/Countries.h"

#include "life/tables/TextTable.h"

namespace {

std::vector<std::string>& countries()
{
    static std::vector<std::string> countries;
    return countries;
}

}

void Countries::parseLoadedData(const std::string&, const std::string& text)
{
    countries().clear();
    for (const TableRow& row : tableRows(text, LineBreaks::KEEP, 1))
        countries().push_back(row[0]);
}

const std::vector<std::string>& Countries::list()
{
    return countries();
}
