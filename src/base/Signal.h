#pragma once
#include <algorithm>
#include <any>
#include <functional>
#include <memory>
#include <typeinfo>
#include <utility>
#include <vector>

// Says whether its owner still lives. Anything that listens with
// `signal.add(this, &Class::method)` holds one (most inherit it): when the
// owner dies, its listeners fall silent by themselves.
class Listener {
public:
    Listener() = default;
    Listener(const Listener&) {}
    Listener& operator=(const Listener&) { return *this; }

    std::weak_ptr<void> lifetime() const { return _life; }

private:
    std::shared_ptr<void> _life = std::make_shared<char>();
};

// A callback for somebody who may outlive its owner, such as a tween or a
// request: after the owner's death it does nothing.
//
//     tween->onComplete = whileAlive(this, [this] { hide(); });
template <class Call>
auto whileAlive(const Listener* owner, Call call)
{
    return [life = owner->lifetime(), call = std::move(call)](auto&&... args) {
        if (!life.expired())
            call(std::forward<decltype(args)>(args)...);
    };
}

// A callback for what must happen once, however often somebody calls back.
template <class Call>
auto once(Call call)
{
    return [call = std::move(call), isDone = std::make_shared<bool>()] {
        if (!std::exchange(*isDone, true))
            call();
    };
}

// A list of those who want to know. Dispatching calls them at once, in the
// order in which they were added, over the list as it stood at that moment:
// one removed meanwhile is still called (unless its owner has died), one added
// meanwhile waits for the next time. A listener may destroy the signal.
template <class... Args>
class Signal {
public:
    // The same owner and method are held once, and removed by the same pair.
    template <class Owner, class Class, class... Params>
    void add(Owner* owner, void (Class::*method)(Params...))
    {
        insert(owner, method, false);
    }
    template <class Owner, class Class, class... Params>
    void addOnce(Owner* owner, void (Class::*method)(Params...))
    {
        insert(owner, method, true);
    }
    // The same for a method that takes something else: the call gives it that.
    // False when it is held already.
    template <class Method>
    bool add(const Listener* owner, Method method, std::function<void(Args...)> call)
    {
        return insert(owner, method, std::move(call), false);
    }
    template <class Method>
    void remove(const Listener* owner, Method method)
    {
        erase([&](const Entry& entry) { return entry.is(owner, method); });
    }

    // A plain function; the owner ends it with its life and can take it off with
    // removeAll(owner).
    void add(const Listener* owner, std::function<void(Args...)> call)
    {
        push({owner->lifetime(), true, owner, {}, std::move(call), false});
    }
    void addOnce(const Listener* owner, std::function<void(Args...)> call)
    {
        push({owner->lifetime(), true, owner, {}, std::move(call), true});
    }
    // One that nobody owns is called as long as the signal lives.
    void addForever(std::function<void(Args...)> call) { push({{}, false, nullptr, {}, std::move(call), false}); }
    void removeAll(const Listener* owner)
    {
        erase([&](const Entry& entry) { return entry.owner == owner; });
    }
    void removeAll() { _entries.clear(); }

    int numListeners() const
    {
        return int(std::count_if(_entries.begin(), _entries.end(), [](const auto& entry) { return entry->alive(); }));
    }

    void dispatch(Args... args)
    {
        erase([](const Entry& entry) { return !entry.alive(); });
        const auto snapshot = _entries;
        erase([](const Entry& entry) { return entry.once; });
        // From here on the signal itself may be gone.
        for (const auto& entry : snapshot) {
            if (entry->alive())
                entry->call(args...);
        }
    }

private:
    struct Entry {
        std::weak_ptr<void> life;
        bool owned;
        const Listener* owner;
        std::any method;
        std::function<void(Args...)> call;
        bool once;

        bool alive() const { return !owned || !life.expired(); }

        template <class Method>
        bool is(const Listener* someone, Method other) const
        {
            const Method* mine = std::any_cast<Method>(&method);
            return owner == someone && mine && *mine == other;
        }
    };

    template <class Owner, class Class, class... Params>
    void insert(Owner* owner, void (Class::*method)(Params...), bool once)
    {
        Class* self = owner;
        insert(
            owner, method, [self, method](Args... args) { (self->*method)(args...); }, once);
    }

    template <class Method>
    bool insert(const Listener* owner, Method method, std::function<void(Args...)> call, bool once)
    {
        const bool known = std::any_of(_entries.begin(), _entries.end(),
            [&](const auto& entry) { return entry->alive() && entry->is(owner, method); });
        if (!known)
            push({owner->lifetime(), true, owner, method, std::move(call), once});
        return !known;
    }

    // Some signals are seldom sent, and hear of a new listener with every page.
    void push(Entry entry)
    {
        erase([](const Entry& known) { return !known.alive(); });
        _entries.push_back(std::make_shared<Entry>(std::move(entry)));
    }

    template <class Test>
    void erase(Test test)
    {
        std::erase_if(_entries, [&](const auto& entry) { return test(*entry); });
    }

    std::vector<std::shared_ptr<Entry>> _entries;
};
