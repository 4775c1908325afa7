#include "stage/EventDispatcher.h"

void EventDispatcher::addForever(const std::string& type, std::function<void(Event&)> call)
{
    _signals[type].addForever(std::move(call));
    listenersChanged(type);
}

void EventDispatcher::addEventListener(const std::string& type, const Listener* owner, std::function<void(Event&)> call)
{
    _signals[type].add(owner, std::move(call));
    listenersChanged(type);
}

void EventDispatcher::removeEventListeners(const std::string& type, const Listener* owner)
{
    _signals[type].removeAll(owner);
    listenersChanged(type);
}

void EventDispatcher::removeEventListeners(const std::string& type)
{
    _signals.erase(type);
    listenersChanged(type);
}

void EventDispatcher::removeEventListeners()
{
    while (!_signals.empty())
        removeEventListeners(std::string{_signals.begin()->first});
}

bool EventDispatcher::hasEventListener(const std::string& type) const
{
    const auto signal = _signals.find(type);
    return signal != _signals.end() && signal->second.numListeners() > 0;
}

void EventDispatcher::tellListeners(Event& event)
{
    if (const auto signal = _signals.find(event.type()); signal != _signals.end())
        signal->second.dispatch(event);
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
