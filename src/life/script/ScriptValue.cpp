/*
 * Holds the rules by which values of different kinds are read and compared. truth(), number() and
 * asText() ask the variant for the kinds they know and fall back at the end. integer() and both
 * comparisons build on number(), so a change there shifts them too.
 */
#include "life/script/ScriptValue.h"

#include "base/Money.h"
#include "base/Text.h"

ScriptValue ScriptValue::thing(std::any thing)
{
    ScriptValue value;
    // Copies of the value share this one box, and equals() relies on that.
    value._value = std::make_shared<const std::any>(std::move(thing));
    return value;
}

bool ScriptValue::truth() const
{
    if (const bool* flag = std::get_if<bool>(&_value))
        return *flag;
    if (const double* number = std::get_if<double>(&_value))
        return *number != 0;
    // A text or a thing is true whatever it holds, even "" or "0".
    return !isNothing() && !isNull();
}

double ScriptValue::number() const
{
    if (const double* number = std::get_if<double>(&_value))
        return *number;
    if (const bool* flag = std::get_if<bool>(&_value))
        return *flag;
    if (isNull())
        return 0;
    // Nothing and things end as not-a-number, which equals no number and fails all four orderings.
    return text() ? toNumber(*text()) : std::numeric_limits<double>::quiet_NaN();
}

int ScriptValue::integer() const
{
    return wholeDollars(number());
}

std::string ScriptValue::asText() const
{
    if (text())
        return *text();
    if (const bool* flag = std::get_if<bool>(&_value))
        return *flag ? "true" : "false";
    if (const double* number = std::get_if<double>(&_value))
        return numberText(*number);
    return {};
}

bool ScriptValue::equals(const ScriptValue& other) const
{
    const bool isNone = isNothing() || isNull();
    const bool isOtherNone = other.isNothing() || other.isNull();
    if (isNone || isOtherNone)
        return isNone && isOtherNone;
    if (text() && other.text())
        return *text() == *other.text();
    using Thing = std::shared_ptr<const std::any>;
    const Thing* mine = std::get_if<Thing>(&_value);
    const Thing* its = std::get_if<Thing>(&other._value);
    // Same box, not same contents: two things made apart from equal values differ.
    if (mine || its)
        return mine && its && *mine == *its;
    return number() == other.number();
}

bool ScriptValue::compares(const std::string& operation, const ScriptValue& other) const
{
    const auto compare = [&](const auto& a, const auto& b) {
        return operation == "<" ? a < b : operation == ">" ? a > b : operation == "<=" ? a <= b : a >= b;
    };
    // Two texts go character by character, so "10" < "9" holds, while "10" < 9 compares 10 with 9
    // and fails.
    if (text() && other.text())
        return compare(*text(), *other.text());
    return compare(number(), other.number());
}
