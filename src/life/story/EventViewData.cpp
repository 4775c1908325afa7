#include "life/story/EventViewData.h"

#include "life/story/GameEventParser.h"

EventViewData::EventViewData(int background, int npc, int kidIndex, std::string sound)
    : _background(background)
    , _npc(npc)
    , _kidIndex(kidIndex)
    , _sound(std::move(sound))
{
}

void EventViewData::addChatData(std::string text, int direction)
{
    _pages.push_back({.type = TYPE_CHAT, .chat = {std::move(text), direction}});
}

void EventViewData::addDialogPage(std::string className, const DialogData* row, int data)
{
    _pages.push_back({.type = TYPE_DIALOG, .className = std::move(className), .dialogData = row, .data = data});
}

void EventViewData::addDialog(std::string className, int data)
{
    addDialogPage(std::move(className), nullptr, data);
}

void EventViewData::addFlow(std::string className, int data)
{
    _pages.push_back({.type = TYPE_FLOW, .className = std::move(className), .data = data});
}

void EventViewData::addFunctionPage(std::string functionId, int data)
{
    _pages.push_back({.type = TYPE_FUNCTION, .data = data, .functionId = std::move(functionId)});
}

void EventViewData::addFunction(std::function<void()> function)
{
    _pages.push_back({.type = TYPE_FUNCTION, .data = 0, .function = std::move(function)});
}

int EventViewData::getPageType(int page) const
{
    return page >= 0 && page < int(_pages.size()) ? _pages[std::size_t(page)].type : -1;
}

void EventViewData::runFunction(int page) const
{
    if (getPageType(page) != TYPE_FUNCTION)
        return;
    const EventPage& function = _pages[std::size_t(page)];
    if (function.function)
        function.function();
    else
        ScriptParser::parseFunction(GameEventParser::getFunction(function.functionId), function.data);
}
