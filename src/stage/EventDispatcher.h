#pragma once
#include "base/Signal.h"
#include "stage/Event.h"

#include <concepts>
#include <map>

// Anything that tells its listeners about events by type. They are called at
// once, in the order in which they were added; one added meanwhile to the
// object now speaking waits for the next event, one added to its parent still
// hears this event when it gets there.
//
//     button->addEventListener(Event::TRIGGERED, this, &Wallet::close);
//     quad->addEventListener(TouchEvent::TOUCH, this, &Wallet::onTouch);
class EventDispatcher : public Listener {
public:
    virtual ~EventDispatcher() = default;

    // The same owner and method are held once. The method takes the event (of
    // the class that comes with this type) or nothing.
    template <class Owner, class Class, class AnyEvent>
    void addEventListener(const std::string& type, Owner* owner, void (Class::*method)(AnyEvent&))
    {
        Class* self = owner;
        add(type, owner, method, [self, method](Event& event) { (self->*method)(static_cast<AnyEvent&>(event)); });
    }
    template <class Owner, class Class>
    void addEventListener(const std::string& type, Owner* owner, void (Class::*method)())
    {
        Class* self = owner;
        add(type, owner, method, [self, method](Event&) { (self->*method)(); });
    }
    template <class Owner, class Method>
    void removeEventListener(const std::string& type, Owner* owner, Method method)
    {
        _signals[type].remove(owner, method);
        listenersChanged(type);
    }

    // A plain function, which ends with its owner. It takes the event or nothing.
    void addEventListener(const std::string& type, const Listener* owner, std::function<void(Event&)> call);
    template <std::invocable Call>
    void addEventListener(const std::string& type, const Listener* owner, Call call)
    {
        addEventListener(
            type, owner, std::function<void(Event&)>{[call = std::move(call)](Event&) mutable { call(); }});
    }
    // One that nobody owns is called as long as this object lives.
    void addForever(const std::string& type, std::function<void(Event&)> call);
    void removeEventListeners(const std::string& type, const Listener* owner);
    void removeEventListeners(const std::string& type);
    void removeEventListeners();

    bool hasEventListener(const std::string& type) const;

    virtual void dispatchEvent(Event& event);
    void dispatchEventWith(const std::string& type, bool bubbles = false, std::any data = {});

protected:
    // Somebody began or ceased to listen: some objects watch the finger only
    // while it matters to someone.
    virtual void listenersChanged(const std::string& type) {}

    void tellListeners(Event& event);

private:
    template <class Method>
    void add(const std::string& type, const Listener* owner, Method method, std::function<void(Event&)> call)
    {
        if (_signals[type].add(owner, method, std::move(call)))
            listenersChanged(type);
    }

    std::map<std::string, Signal<Event&>> _signals; // by type
};
