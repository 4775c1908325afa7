#pragma once
#include <any>
#include <memory>
#include <string>
#include <variant>

// What a cell can speak of: nothing, null, yes or no, a number, a text, or some
// thing of the life that is only handed on.
class ScriptValue {
public:
    ScriptValue() = default; // nothing
    ScriptValue(std::nullptr_t) { _value = Null{}; }
    ScriptValue(bool value) { _value = value; }
    ScriptValue(double value) { _value = value; }
    ScriptValue(int value) { _value = double(value); }
    ScriptValue(std::string value) { _value = std::move(value); }
    ScriptValue(const char* value) { _value = std::string{value}; }
    static ScriptValue thing(std::any thing);

    bool isNothing() const { return std::holds_alternative<Nothing>(_value); }
    bool isNull() const { return std::holds_alternative<Null>(_value); }
    const std::string* text() const { return std::get_if<std::string>(&_value); }

    bool truth() const; // 0, nothing and null are false
    double number() const; // as in a comparison: not-a-number for what is none
    int integer() const; // the fraction dropped, 0 for what is no number
    std::string asText() const;
    template <class Thing>
    const Thing* as() const
    {
        const auto* thing = std::get_if<std::shared_ptr<const std::any>>(&_value);
        return thing ? std::any_cast<Thing>(thing->get()) : nullptr;
    }

    // "==" compares loosely: "3" equals 3, and null equals nothing, but not 0.
    bool equals(const ScriptValue& other) const;
    // "<", ">", "<=" and ">=".
    bool compares(const std::string& operation, const ScriptValue& other) const;

private:
    struct Nothing {};
    struct Null {};
    std::variant<Nothing, Null, bool, double, std::string, std::shared_ptr<const std::any>> _value;
};
