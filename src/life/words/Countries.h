#pragma once
#include <string>
#include <vector>

// Where a player may live.
class Countries {
public:
    Countries() = delete;

    static void parseLoadedData(const std::string& table, const std::string& text);
    static const std::vector<std::string>& list();
};
