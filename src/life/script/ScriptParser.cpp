#include "life/script/ScriptParser.h"

#include "base/Log.h"
#include "base/Text.h"
#include "life/script/CustomFunctions.h"
#include "life/script/ScriptExpression.h"

#include <cctype>
#include <unordered_map>

namespace {

std::vector<std::string> splitTrimmed(const std::string& text, const std::string& separator)
{
    std::vector<std::string> pieces = split(text, separator);
    for (std::string& piece : pieces)
        piece = trim(piece);
    return pieces;
}

std::vector<std::string> argumentsOf(const std::string& inner)
{
    std::vector<std::string> arguments = split(inner, ",");
    for (std::string& argument : arguments) {
        while (argument.size() > 1 && argument.front() == ' ')
            argument.erase(0, 1);
    }
    return arguments;
}

CallList readCalls(const std::string& cell, std::string& fault)
{
    CallList calls;
    std::size_t at = 0;
    while (true) {
        while (at < cell.size() && !std::isalpha(static_cast<unsigned char>(cell[at])))
            ++at;
        const std::size_t open = cell.find('(', at);
        if (open == std::string::npos)
            return calls;
        const std::size_t close = ScriptExpression::closingBracket(cell, open);
        if (close == std::string::npos) {
            fault = "a bracket stays open in \"" + cell.substr(at) + "\"";
            return calls;
        }
        calls.push_back({cell.substr(at, open - at), argumentsOf(cell.substr(open + 1, close - open - 1))});
        at = close + 1;
    }
}

// The six comparisons and "!", in the order in which a condition is searched.
constexpr const char* COMPARISONS[] = {">=", "<=", ">", "<", "==", "!=", "!"};

std::string comparisonIn(const std::string& condition)
{
    for (const char* comparison : COMPARISONS) {
        if (contains(condition, comparison))
            return comparison;
    }
    return {};
}

std::string junctionIn(const std::string& condition)
{
    return contains(condition, "&&") ? "&&" : contains(condition, "||") ? "||" : "";
}

// The commands of a function row.
class FunctionCommands : public CommandTarget {
public:
    void parseCommand(const std::string& name, const std::vector<std::string>& arguments) override
    {
        if (name == "direct")
            ScriptParser::direct(arguments);
        else if (name == "addNextEvent")
            ScriptParser::addNextEvent(arguments);
        else if (name == "custom")
            ScriptParser::custom(arguments);
        else
            logWarning("Script: a function has no command \"" + name + "\"");
    }
};

}

void ScriptParser::parseFunction(const FunctionRow& row, int data)
{
    constexpr std::size_t CELLS = 6;
    if (row.size() < CELLS)
        return;
    const auto filled = [&](std::size_t cell) {
        return contains(row[cell], DATA) ? replaceAll(row[cell], DATA, std::to_string(data)) : row[cell];
    };
    FunctionCommands commands;
    readLines(commands, parseCell(filled(1)));
    readLines(commands, parseCell(filled(parseIfStatement(filled(2)) ? 3 : 4)));
    readLines(commands, parseCell(filled(5)));
}

bool ScriptParser::parseBoolean(const std::string& text)
{
    return text.size() == 4 && lowerCase(text) == "true";
}

const CallList& ScriptParser::parseCell(const std::string& cell)
{
    static const CallList NONE;
    if (cell.empty())
        return NONE;
    static std::unordered_map<std::string, CallList> known;
    const auto found = known.find(cell);
    if (found != known.end())
        return found->second;
    std::string fault;
    CallList calls = readCalls(cell, fault);
    if (!fault.empty())
        logWarning("Script: " + fault);
    return known[cell] = std::move(calls);
}

void ScriptParser::readLines(
    CommandTarget& target, const CallList& calls, bool isSecondPass, const std::string& stopCommand)
{
    for (const ScriptCall& call : calls) {
        const bool isStop = !stopCommand.empty() && call.name == stopCommand;
        if (isStop && isSecondPass)
            continue;
        target.parseCommand(call.name, call.arguments);
        if (isStop)
            return;
    }
}

bool ScriptParser::parseIfStatement(const std::string& condition)
{
    if (condition.empty())
        return true;
    if (const std::string junction = junctionIn(condition); !junction.empty()) {
        std::vector<bool> values;
        for (const std::string& piece : splitTrimmed(condition, junction))
            values.push_back(parseIfStatement(piece));
        return parseAndOrStatements(junction, values);
    }
    const std::string comparison = comparisonIn(condition);
    if (comparison.empty())
        return resolveExpression(condition).truth();
    const std::vector<std::string> sides = splitTrimmed(condition, comparison);
    if (comparison == "!")
        return !resolveExpression(sides[1]).truth();
    const ScriptValue left = resolveExpression(sides[0]);
    const ScriptValue right = resolveExpression(sides[1]);
    if (comparison == "==" || comparison == "!=")
        return left.equals(right) == (comparison == "==");
    return left.compares(comparison, right);
}

bool ScriptParser::parseAndOrStatements(const std::string& operation, const std::vector<bool>& values)
{
    const auto isTrue = [](bool value) { return value; };
    return operation == "&&" ? std::all_of(values.begin(), values.end(), isTrue)
        : operation == "||"  ? std::any_of(values.begin(), values.end(), isTrue)
                             : true;
}

ScriptValue ScriptParser::resolveExpression(const std::string& expression)
{
    return ScriptExpression::evaluate(expression);
}

void ScriptParser::direct(const std::vector<std::string>& arguments)
{
    if (!arguments.empty())
        resolveExpression(arguments.front());
}

void ScriptParser::addNextEvent(const std::vector<std::string>& arguments)
{
    CustomFunctions::addNextEvent(arguments);
}

void ScriptParser::custom(const std::vector<std::string>& arguments)
{
    CustomFunctions::execute(arguments);
}

std::string ScriptParser::faultInCalls(const std::string& cell, const std::vector<std::string>& commands)
{
    std::string fault;
    for (const ScriptCall& call : readCalls(cell, fault)) {
        if (std::find(commands.begin(), commands.end(), call.name) == commands.end())
            return "there is no command \"" + call.name + "\"";
        if (call.name == "direct") {
            if (const std::string inner = faultInExpression(call.arguments.front()); !inner.empty())
                return inner;
        }
    }
    return fault;
}

std::string ScriptParser::faultInCondition(const std::string& condition)
{
    const std::string junction = junctionIn(condition);
    const std::string separator = junction.empty() ? comparisonIn(condition) : junction;
    if (separator.empty())
        return condition.empty() ? std::string{} : faultInExpression(condition);
    const std::vector<std::string> pieces = splitTrimmed(condition, separator);
    for (std::size_t i = separator == "!" ? 1 : 0; i < pieces.size(); ++i) {
        const std::string fault = junction.empty() ? faultInExpression(pieces[i]) : faultInCondition(pieces[i]);
        if (!fault.empty())
            return fault;
    }
    return {};
}

std::string ScriptParser::faultInExpression(const std::string& expression)
{
    return ScriptExpression::faultIn(expression);
}
