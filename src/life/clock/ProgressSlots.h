#pragma once
#include <string>
#include <vector>

// How far the player is with something to be done once in every period.
struct ProgressSlots {
    bool complete = false;
    std::vector<std::string> slots;

    void setSlot(int index, const std::string& text);
    int length() const; // the slots there are to fill
};
