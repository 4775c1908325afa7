#pragma once
#include "base/Signal.h"
#include "life/ILoadable.h"

#include <string>
#include <vector>

// Something that the player could do just now: exercise, see friends, travel.
class Thought : public ILoadable {
public:
    Thought() = default;
    explicit Thought(std::string id, bool isDefault = false, int data = 0);

    const std::string& id() const { return _id; } // the event that it opens
    bool isDefault() const { return _isDefault; }
    int data() const { return _data; } // a pet's place among the pets
    std::string title() const;

    void reset() override {}
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    std::string _id;
    bool _isDefault = false;
    int _data = 0;
};

// All that is on the player's mind, and how much of it there is time for.
class Thoughts : public ILoadable {
public:
    Signal<const std::string& /*id*/, bool /*default*/, int /*data*/> clickedThoughtSignal;
    Signal<> thoughtsChangedSignal;

    std::vector<Thought> getThoughts() const; // none while there is no time
    void clickThought(const std::string& id, bool isDefault, int data);

    void setDefaultThoughts(const std::vector<std::string>& ids);
    void renewDefaultThoughts(); // after a wedding, with a new pet: what the chapter offers now
    void add(const std::string& id, bool isDefault = false);
    void remove(const std::string& id);
    void clearThoughts();

    int turnsLeft() const { return _turnsLeft; }
    void setTurnsLeft(int turns);
    void spendTurn() { setTurnsLeft(_turnsLeft - 1); }
    int turnsReduced() const { return _turnsReduced; } // spent in advance
    void setTurnsReduced(int turns) { _turnsReduced = turns; }
    bool isTurnsAllowed() const { return _isTurnsAllowed; }
    void setIsTurnsAllowed(bool isAllowed);

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    int _turnsLeft = 0;
    int _turnsReduced = 0;
    bool _isTurnsAllowed = false;
    std::vector<Thought> _defaultThoughts;
    std::vector<Thought> _thoughts;
};
