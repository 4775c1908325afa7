#include "life/words/IncomeTitle.h"

#include "life/words/TitleTable.h"

static TitleTable titles;

void IncomeTitle::parseLoadedData(const std::string&, const std::string& text)
{
    titles.read(text);
}

bool IncomeTitle::has(const std::string& key)
{
    return titles.has(key);
}

std::string IncomeTitle::get(const std::string& key, const std::vector<std::string>& values)
{
    return titles.get(key, values);
}
