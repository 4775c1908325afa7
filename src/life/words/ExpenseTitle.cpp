#include "life/words/ExpenseTitle.h"

#include "life/words/TitleTable.h"

static TitleTable titles;

void ExpenseTitle::parseLoadedData(const std::string&, const std::string& text)
{
    titles.read(text);
}

bool ExpenseTitle::has(const std::string& key)
{
    return titles.has(key);
}

std::string ExpenseTitle::get(const std::string& key, const std::vector<std::string>& values)
{
    return titles.get(key, values);
}
