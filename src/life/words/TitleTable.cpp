/*
 * Keeps the wallet's titles by key: read() replaces the whole table, and get() fills a title's
 * parameters or logs the key it can't find.
 */
#include "life/words/TitleTable.h"

#include "base/Log.h"

void TitleTable::read(const std::string& text)
{
    _titles.clear();
    for (const TableRow& row : tableRows(text, LineBreaks::KEEP)) {
        // A row with an empty first cell has no key and is skipped; of two rows with the same key
        // the later one stays.
        if (!row[0].empty())
            _titles[row[0]] = row[1];
    }
}

std::string TitleTable::get(const std::string& key, const std::vector<std::string>& values) const
{
    const auto title = _titles.find(key);
    if (title != _titles.end())
        return fillParameters(title->second, values);
    logWarning("There is no title \"" + key + "\"");
    return key;
}
