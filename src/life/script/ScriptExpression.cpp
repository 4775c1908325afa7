#include "life/script/ScriptExpression.h"

#include "base/Log.h"
#include "base/Text.h"
#include "life/script/Equation.h"
#include "life/script/ScriptNames.h"

#include <cctype>
#include <cmath>
#include <memory>
#include <unordered_map>

namespace {

// An expression, understood once and then run as often as it takes.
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
    return text.empty() || !std::isalpha(static_cast<unsigned char>(text.front()));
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
    std::vector<std::string> pieces = split(text, operation);
    for (std::string& piece : pieces)
        piece = trim(piece);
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
        const std::size_t close = ScriptExpression::closingBracket(text, at);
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
        expression.word = lower == "true" ? ScriptValue{true}
            : lower == "false"            ? ScriptValue{false}
                                          : ScriptValue{text};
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

}

ScriptValue ScriptExpression::evaluate(const std::string& text)
{
    // Formulas are full of today's prices: nothing to remember.
    return isNumberOrFormula(text) ? ScriptValue{numberOrFormula(text)} : ::evaluate(understand(text));
}

const std::string& ScriptExpression::faultIn(const std::string& text)
{
    return understand(text).fault;
}

std::size_t ScriptExpression::closingBracket(const std::string& text, std::size_t open)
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
