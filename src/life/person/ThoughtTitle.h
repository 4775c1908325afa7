#pragma once
#include <string>

// What a thought is called on its button.
class ThoughtTitle {
public:
    ThoughtTitle() = delete;

    // Every reading draws the player's hobby anew: never ask only to measure.
    static std::string getText(const std::string& id, int data = 0);
    static const std::string& randomHobbyTitle(); // the hobby that was named last
};
