#include "life/story/ScriptParser.h"

#include "base/Log.h"
#include "base/Text.h"
#include "life/story/CustomFunctions.h"
#include "life/story/Equation.h"
#include "life/story/ScriptNames.h"

#include <cmath>
#include <memory>
#include <unordered_map>

namespace {

bool isLetter(char c)
{
    return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
}

std::string trimBlanks(const std::string& text)
{
    const auto first = text.find_first_not_of(' ');
    return first == std::string::npos ? std::string{} : text.substr(first, text.find_last_not_of(' ') - first + 1);
}

std::vector<std::string> splitTrimmed(const std::string& text, const std::string& separator)
{
    std::vector<std::string> pieces = split(text, separator);
    for (std::string& piece : pieces)
        piece = trimBlanks(piece);
    return pieces;
}

// Where the bracket that opens at the given place closes again.
std::size_t closingBracket(const std::string& text, std::size_t open)
{
    int depth = 0;
    for (std::size_t i = open; i < text.size(); ++i) {
        if (text[i] == '(')
            ++depth;
        else if (text[i] == ')' && --depth == 0)
            return i;
    }
    return std::string::npos;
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
        while (at < cell.size() && !isLetter(cell[at]))
            ++at;
        const std::size_t open = cell.find('(', at);
        if (open == std::string::npos)
            return calls;
        const std::size_t close = closingBracket(cell, open);
        if (close == std::string::npos) {
            fault = "a bracket stays open in \"" + cell.substr(at) + "\"";
            return calls;
        }
        calls.push_back({cell.substr(at, open - at), argumentsOf(cell.substr(open + 1, close - open - 1))});
        at = close + 1;
    }
}

// An expression that begins with a letter, understood once and then run as
// often as it takes.
struct Expression {
    ScriptValue word;
    const ScriptNames::Name* name = nullptr; // of a path; none for a word
    std::vector<const Expression*> arguments;

    std::string assignment; // "=", "+=" or "-="
    std::vector<const Expression*> targets;
    const Expression* source = nullptr;
    ScriptValue step; // in place of a source, for "++" and "--"

    std::string fault;
};

ScriptValue evaluate(const Expression& expression);
const Expression& understand(const std::string& text);

bool isNumberOrFormula(const std::string& text)
{
    return text.empty() || !isLetter(text.front());
}

double numberOrFormula(const std::string& text)
{
    const double number = toNumber(text);
    if (!std::isnan(number))
        return number;
    const double value = Equation{text}.evaluate();
    if (std::isnan(value))
        logWarning("Script: \"" + text + "\" is no formula");
    return value;
}

Expression readAssignment(const std::string& text, const std::string& operation)
{
    Expression expression;
    std::vector<std::string> pieces = splitTrimmed(text, operation);
    if (operation == "++" || operation == "--") {
        expression.assignment = operation == "++" ? "+=" : "-=";
        expression.step = 1;
        pieces.resize(1);
    } else {
        expression.assignment = operation;
        expression.source = &understand(pieces.back());
        expression.fault = expression.source->fault;
        pieces.pop_back();
    }
    for (const std::string& piece : pieces) {
        const Expression& target = understand(piece);
        if (!target.fault.empty())
            expression.fault = target.fault;
        else if (!target.name || !target.name->write)
            expression.fault = "\"" + piece + "\" cannot be changed";
        expression.targets.push_back(&target);
    }
    return expression;
}

// "GameManager.instance.kids.getKidAt(0).age" is the name "kids.getKidAt().age"
// with the argument 0.
Expression readPath(const std::string& text)
{
    Expression expression;
    std::string path;
    for (std::size_t at = 0; at < text.size(); ++at) {
        path += text[at];
        if (text[at] != '(')
            continue;
        const std::size_t close = closingBracket(text, at);
        if (close == std::string::npos) {
            expression.fault = "a bracket stays open in \"" + text + "\"";
            return expression;
        }
        if (close > at + 1) {
            expression.arguments.push_back(&understand(text.substr(at + 1, close - at - 1)));
            if (!expression.arguments.back()->fault.empty())
                expression.fault = expression.arguments.back()->fault;
        }
        path += ')';
        at = close;
    }
    if (!contains(path, ".")) {
        const std::string lower = lowerCase(text);
        expression.word = lower == "true" ? ScriptValue{true} : lower == "false" ? ScriptValue{false} : ScriptValue{text};
        return expression;
    }
    constexpr std::string_view ROOT = "GameManager.instance.";
    expression.name = ScriptNames::find(path.starts_with(ROOT) ? path.substr(ROOT.size()) : path);
    if (!expression.name)
        expression.fault = "there is no \"" + path + "\"";
    return expression;
}

Expression read(const std::string& text)
{
    if (isNumberOrFormula(text)) {
        Expression expression;
        expression.word = numberOrFormula(text);
        if (std::isnan(expression.word.number()))
            expression.fault = "\"" + text + "\" is no formula";
        return expression;
    }
    if (text == "null") {
        Expression expression;
        expression.word = nullptr;
        return expression;
    }
    for (const char* operation : {"+=", "-=", "=", "++", "--"}) {
        if (contains(text, operation))
            return readAssignment(text, operation);
    }
    return readPath(text);
}

const Expression& understand(const std::string& text)
{
    static std::unordered_map<std::string, std::unique_ptr<const Expression>> known;
    const auto found = known.find(text);
    if (found != known.end())
        return *found->second;
    auto expression = std::make_unique<const Expression>(read(text));
    return *(known[text] = std::move(expression));
}

ScriptValue readName(const Expression& path)
{
    ScriptNames::Arguments arguments;
    for (const Expression* argument : path.arguments)
        arguments.push_back(evaluate(*argument));
    return path.name->read(arguments);
}

ScriptValue evaluate(const Expression& expression)
{
    if (!expression.fault.empty()) {
        logWarning("Script: " + expression.fault);
        return {};
    }
    if (expression.assignment.empty())
        return expression.name ? readName(expression) : expression.word;

    const ScriptValue value = expression.source ? evaluate(*expression.source) : expression.step;
    for (const Expression* target : expression.targets) {
        if (expression.assignment == "=")
            target->name->write(value);
        else
            target->name->write(
                readName(*target).number() + (expression.assignment == "+=" ? value.number() : -value.number()));
    }
    return expression.source ? value : ScriptValue{};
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
    // Formulas are full of today's prices: nothing to remember.
    return isNumberOrFormula(expression) ? ScriptValue{numberOrFormula(expression)} : evaluate(understand(expression));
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
    return understand(expression).fault;
}
