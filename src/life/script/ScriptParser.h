#pragma once
#include "life/script/CommandTarget.h"
#include "life/script/ScriptValue.h"

#include <string>
#include <vector>

// One command of a cell: "addExpense(true, Drinks)".
struct ScriptCall {
    std::string name;
    std::vector<std::string> arguments;
};
using CallList = std::vector<ScriptCall>;

// The six cells of a row of the function table.
using FunctionRow = std::vector<std::string>;

// The small language of the table cells: lists of commands, conditions, and
// paths into the life. A cell that makes no sense is logged and does nothing.
class ScriptParser {
public:
    ScriptParser() = delete;

    static constexpr const char* DATA = "<data>";

    // Runs a row of the function table with the event's data.
    static void parseFunction(const FunctionRow& row, int data = 0);

    static bool parseBoolean(const std::string& text); // "TRUE" in any case
    static const CallList& parseCell(const std::string& cell);

    // With a stop command, the first pass ends after the first command of that
    // name, and the second runs all the others: first the payment, then what
    // was paid for.
    static void readLines(
        CommandTarget& target, const CallList& calls, bool isSecondPass = false, const std::string& stopCommand = {});

    // "&&" binds weaker than "||", and there are no brackets: a && b || c asks
    // for a, and for b or c.
    static bool parseIfStatement(const std::string& condition);
    static bool parseAndOrStatements(const std::string& operation, const std::vector<bool>& values);

    static ScriptValue resolveExpression(const std::string& expression);

    // The commands that need no dialog.
    static void direct(const std::vector<std::string>& arguments);
    static void addNextEvent(const std::vector<std::string>& arguments);
    static void custom(const std::vector<std::string>& arguments);

    // What is wrong with a cell, empty when nothing is: for the table check.
    static std::string faultInCalls(const std::string& cell, const std::vector<std::string>& commands);
    static std::string faultInCondition(const std::string& condition);
    static std::string faultInExpression(const std::string& expression);
};
