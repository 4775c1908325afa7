#include "life/words/FinLitData.h"

namespace {

TextLists& advice()
{
    static TextLists advice;
    return advice;
}

}

void FinLitData::parseLoadedData(const std::string&, const std::string& text)
{
    advice().clear();
    std::string topic;
    for (const TableRow& row : tableRows(text, LineBreaks::KEEP, 1)) {
        std::size_t column = 1;
        if (!row[0].empty())
            topic = row[0];
        for (const char* adviser : {AUNT, UNCLE, COUSIN}) {
            std::vector<std::string>& lines = advice()[topic + adviser];
            if (!row[0].empty())
                lines.clear();
            if (const std::string& line = row[column++]; !line.empty())
                lines.push_back(line);
        }
    }
}

const std::vector<std::string>& FinLitData::getAdvice(const std::string& topic, const std::string& adviser)
{
    static const std::vector<std::string> NONE;
    const auto lines = advice().find(topic + adviser);
    return lines == advice().end() ? NONE : lines->second;
}
