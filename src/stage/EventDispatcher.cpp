#include "stage/EventDispatcher.h"

void EventDispatcher::addForever(const std::string& type, std::function<void(Event&)> call)
{
    push({type, nullptr, {}, {}, std::move(call)});
}

void EventDispatcher::addEventListener(const std::string& type, const Listener* owner, std::function<void(Event&)> call)
{
    push({type, owner, owner->lifetime(), {}, std::move(call)});
}

void EventDispatcher::push(Entry entry)
{
    const std::string type = entry.type;
    // The stage lives on, and hears of a new listener with every other page.
    std::erase_if(_entries, [](const auto& known) { return !known->alive(); });
    _entries.push_back(std::make_shared<Entry>(std::move(entry)));
    listenersChanged(type);
}

void EventDispatcher::remove(
    const std::string& type, const Listener* owner, const std::function<bool(const std::any&)>& isMethod)
{
    std::erase_if(_entries,
        [&](const auto& entry) { return entry->owner == owner && entry->type == type && isMethod(entry->method); });
    listenersChanged(type);
}

void EventDispatcher::removeEventListeners(const std::string& type, const Listener* owner)
{
    remove(type, owner, [](const std::any&) { return true; });
}

void EventDispatcher::removeEventListeners(const std::string& type)
{
    std::erase_if(_entries, [&](const auto& entry) { return entry->type == type; });
    listenersChanged(type);
}

void EventDispatcher::removeEventListeners()
{
    while (!_entries.empty())
        removeEventListeners(std::string{_entries.back()->type});
}

bool EventDispatcher::hasEventListener(const std::string& type) const
{
    return std::any_of(
        _entries.begin(), _entries.end(), [&](const auto& entry) { return entry->type == type && entry->alive(); });
}

void EventDispatcher::tellListeners(Event& event)
{
    std::vector<std::shared_ptr<Entry>> snapshot;
    for (const auto& entry : _entries) {
        if (entry->type == event.type())
            snapshot.push_back(entry);
    }
    for (const auto& entry : snapshot) {
        if (entry->alive())
            entry->call(event);
    }
}

void EventDispatcher::dispatchEvent(Event& event)
{
    tellListeners(event);
}

void EventDispatcher::dispatchEventWith(const std::string& type, bool bubbles, std::any data)
{
    Event event(type, bubbles, std::move(data));
    dispatchEvent(event);
}
