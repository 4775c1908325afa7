#include "life/story/IncomeTitle.h"

#include "base/Log.h"

namespace {

std::map<std::string, std::string>& titles()
{
    static std::map<std::string, std::string> titles;
    return titles;
}

}

void IncomeTitle::parseLoadedData(const std::string&, const std::string& text)
{
    titles().clear();
    for (const TableRow& row : tableRows(text, LineBreaks::KEEP)) {
        if (!row[0].empty())
            titles()[row[0]] = row[1];
    }
}

bool IncomeTitle::has(const std::string& key)
{
    return titles().contains(key);
}

std::string IncomeTitle::get(const std::string& key, const std::vector<std::string>& values)
{
    const auto title = titles().find(key);
    if (title != titles().end())
        return fillParameters(title->second, values);
    logWarning("There is no income title \"" + key + "\"");
    return key;
}
