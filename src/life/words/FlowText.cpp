#include "life/words/FlowText.h"

#include "base/Money.h"
#include "life/words/Texts.h"
#include "life/words/Wordings.h"

namespace {

std::map<std::string, Wordings>& texts()
{
    static std::map<std::string, Wordings> texts;
    return texts;
}

}

void FlowText::parseLoadedData(const std::string&, const std::string& text)
{
    texts().clear();
    // The first column only names the flow whose texts follow. A row without an
    // id says the one above it in other words.
    Wordings* current = nullptr;
    for (const TableRow& row : tableRows(text, LineBreaks::REPLACE)) {
        if (!row[1].empty())
            current = &(texts()[row[1]] = Wordings{row[2], true});
        else if (current && !row[2].empty())
            current->add(row[2]);
    }
}

std::string FlowText::get(const std::string& id, const std::vector<std::string>& values)
{
    const auto found = texts().find(id);
    if (found == texts().end())
        return "ID [" + id + "] could not be found.";
    constexpr std::string_view YEARS_SUFFIX = "<yearsSuffix>";
    std::string text = Texts::parseCardTerms(found->second.next(id));
    if (contains(text, YEARS_SUFFIX)) {
        const int years = values.empty() ? 0 : clampToInt(toNumber(values.front()));
        text = replaceAll(std::move(text), YEARS_SUFFIX, getText(years == 1 ? YEARS_SINGULAR : YEARS_PLURAL));
    }
    return fillParameters(std::move(text), values);
}
