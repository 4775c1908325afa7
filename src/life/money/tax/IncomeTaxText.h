#pragma once
#include <string>

// The words on the tax form.
class IncomeTaxText {
public:
    IncomeTaxText() = delete;

    static std::string getText(const std::string& line); // the title of a line; empty when it has none
    static std::string getBlurbMessage(const std::string& title); // what the line with that title means
};
