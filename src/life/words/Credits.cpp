#include "life/words/Credits.h"

#include "life/tables/TextTable.h"

namespace {

std::vector<Credits::Section>& all()
{
    static std::vector<Credits::Section> sections;
    return sections;
}

}

void Credits::parseLoadedData(const std::string&, const std::string& text)
{
    all().clear();
    for (const TableRow& row : tableRows(text, LineBreaks::KEEP, 1)) {
        if (!row[1].empty())
            all().push_back({row[1], {}});
        if (!all().empty())
            all().back().people.emplace_back(row[2], row[3]);
    }
}

const std::vector<Credits::Section>& Credits::sections()
{
    return all();
}
