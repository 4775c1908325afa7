#pragma once
#include <string>
#include <utility>
#include <vector>

// The people behind the game, as the credits roll them.
class Credits {
public:
    Credits() = delete;

    struct Section {
        std::string title;
        std::vector<std::pair<std::string, std::string>> people; // name, and what they are
    };

    static void parseLoadedData(const std::string& table, const std::string& text);
    static const std::vector<Section>& sections();
};
