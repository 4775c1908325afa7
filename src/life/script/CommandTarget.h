#pragma once
#include <string>
#include <vector>

// Whatever can carry out the commands that a table cell holds: a dialog its
// own ("addExpense(true, Drinks), skip(1)"), the function table the rest.
class CommandTarget {
public:
    virtual ~CommandTarget() = default;
    virtual void parseCommand(const std::string& name, const std::vector<std::string>& arguments) = 0;
};
