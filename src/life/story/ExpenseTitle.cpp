#include "life/story/ExpenseTitle.h"

#include "base/Log.h"

namespace {

std::map<std::string, std::string>& titles()
{
    static std::map<std::string, std::string> titles;
    return titles;
}

}

void ExpenseTitle::parseLoadedData(const std::string&, const std::string& text)
{
    titles().clear();
    for (const TableRow& row : tableRows(text, LineBreaks::KEEP)) {
        if (!row[0].empty())
            titles()[row[0]] = row[1];
    }
}

bool ExpenseTitle::has(const std::string& key)
{
    return titles().contains(key);
}

std::string ExpenseTitle::get(const std::string& key, const std::vector<std::string>& values)
{
    const auto title = titles().find(key);
    if (title != titles().end())
        return fillParameters(title->second, values);
    logWarning("There is no expense title \"" + key + "\"");
    return key;
}
