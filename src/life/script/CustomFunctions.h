#pragma once
#include <string>
#include <vector>

// The steps of the story that need more than a table row: deaths in the family,
// the tax letter, a worn-out school bag.
class CustomFunctions {
public:
    CustomFunctions() = delete;

    // The event's id, then perhaps whether it is a random one, and its data.
    static void addNextEvent(const std::vector<std::string>& arguments);

    // The name of the action, then perhaps the index of the child or the pet.
    static void execute(const std::vector<std::string>& arguments);
    static bool has(const std::string& action);
};
