#include "life/words/MiscText.h"

#include "base/Log.h"

namespace {

TextLists& lists()
{
    static TextLists lists;
    return lists;
}

}

void MiscText::parseLoadedData(const std::string&, const std::string& text)
{
    lists() = readTextLists(text);
    loadedSignal().dispatch();
}

bool MiscText::isLoaded()
{
    return !lists().empty();
}

Signal<>& MiscText::loadedSignal()
{
    static Signal<> signal;
    return signal;
}

const std::vector<std::string>& MiscText::getTexts(const std::string& key)
{
    static const std::vector<std::string> NONE;
    const auto list = lists().find(key);
    return list == lists().end() ? NONE : list->second;
}

std::string MiscText::get(const std::string& key, int index, const std::vector<std::string>& values)
{
    const std::vector<std::string>& texts = getTexts(key);
    if (index >= 0 && index < int(texts.size()))
        return fillParameters(texts[std::size_t(index)], values);
    logWarning("There is no text \"" + key + "\" " + std::to_string(index));
    return {};
}
