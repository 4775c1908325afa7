#pragma once
#include <string>

// How the lines of a bill or a tax form are called, and what they mean.
class BillText {
public:
    BillText() = delete;

    static void parseLoadedData(const std::string& table, const std::string& text);

    // Empty when there is none. A line is known by its title, too.
    static std::string getTitle(const std::string& line);
    static std::string getDescription(const std::string& line);
};
