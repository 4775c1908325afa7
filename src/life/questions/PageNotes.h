#pragma once
#include <any>
#include <map>

// What the pages of one event remember for each other, each under a number: an
// amount stays chosen when the player goes back to it.
class PageNotes {
public:
    // The chosen amount, and the name of the band that it lies in.
    static constexpr int COST = 0;
    static constexpr int CATEGORY = 1;
    static constexpr int ASKED_BY = -1; // the table's question that noted them

    template <class Value>
    void set(int slot, Value value)
    {
        _notes[slot] = std::move(value);
    }
    template <class Value>
    const Value* get(int slot) const
    {
        const auto note = _notes.find(slot);
        return note == _notes.end() ? nullptr : std::any_cast<Value>(&note->second);
    }
    void clear() { _notes.clear(); }

private:
    std::map<int, std::any> _notes;
};
