#include "life/script/Equation.h"

#include "base/Text.h"
#include "life/script/MathExt.h"

#include <cmath>
#include <limits>

namespace {

constexpr double NOT_A_NUMBER = std::numeric_limits<double>::quiet_NaN();

// Reads a formula from left to right, one function for each strength of binding.
class Reader {
public:
    Reader(const std::string& formula, double x)
        : _text(replaceAll(formula, " ", ""))
        , _x(x)
    {
    }

    double read()
    {
        const double value = sum();
        return _isBroken || _at != _text.size() ? NOT_A_NUMBER : value;
    }

private:
    static constexpr int DEEPEST = 200; // brackets in brackets

    char next() const { return _at < _text.size() ? _text[_at] : '\0'; }
    bool take(char c)
    {
        if (next() != c)
            return false;
        ++_at;
        return true;
    }
    double broken()
    {
        _isBroken = true;
        return NOT_A_NUMBER;
    }

    double sum()
    {
        double value = product();
        while (!_isBroken) {
            if (take('+'))
                value += product();
            else if (take('-'))
                value -= product();
            else
                break;
        }
        return value;
    }

    double product()
    {
        double value = power();
        while (!_isBroken) {
            if (take('*'))
                value *= power();
            else if (take('/'))
                value /= power();
            else if (take('%'))
                value = std::fmod(value, power());
            else
                break;
        }
        return value;
    }

    // A minus belongs to its number, so -2 ^ 2 is 4; and 2 ^ 3 ^ 2 is 64.
    double power()
    {
        double value = operand();
        while (!_isBroken && take('^'))
            value = std::pow(value, operand());
        return value;
    }

    double operand()
    {
        if (_depth >= DEEPEST)
            return broken();
        ++_depth;
        const double value = take('-') ? -operand() : take('(') ? group() : isLetter() ? name() : number();
        --_depth;
        return value;
    }

    double group()
    {
        const double value = sum();
        return take(')') ? value : broken();
    }

    bool isLetter() const { return next() >= 'a' && next() <= 'z'; }
    bool isDigit() const { return next() >= '0' && next() <= '9'; }

    double name()
    {
        std::string name;
        while (isLetter())
            name += _text[_at++];
        if (!take('('))
            return name == "x" ? _x : name == "pi" ? MathExt::PI : name == "e" ? MathExt::E : broken();
        std::vector<double> values;
        do
            values.push_back(sum());
        while (!_isBroken && take(','));
        return take(')') && MathExt::has(name) ? MathExt::call(name, values) : broken();
    }

    double number()
    {
        const std::size_t start = _at;
        while (isDigit())
            ++_at;
        if (_at == start)
            return broken();
        if (take('.')) {
            if (!isDigit())
                return broken();
            while (isDigit())
                ++_at;
        }
        return toNumber(std::string_view{_text}.substr(start, _at - start));
    }

    std::string _text;
    double _x;
    std::size_t _at = 0;
    int _depth = 0;
    bool _isBroken = false;
};

}

double Equation::evaluate(double x) const
{
    return Reader{equation, x}.read();
}
