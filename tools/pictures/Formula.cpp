/*
 * Works out the small formulas written in braces within descriptions. fillIn() copies text and
 * replaces each {...} by what valueOf() returns. Formula reads its text once from left to right,
 * with one method for each level of binding, from choice() down to single(), and calculates as it
 * reads. Values travel as text between these levels and become numbers only where an operator or
 * function needs them, so colours and words pass through unchanged.
 */
#include "Formula.h"

#include "Element.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <cstdio>
#include <cstdlib>
#include <vector>

std::string written(double number)
{
    char buffer[40];
    std::snprintf(buffer, sizeof buffer, "%.3f", number);
    std::string text = buffer;
    // The search stops at the point at the latest, so 2.500 becomes "2.5" and 100.000 becomes
    // "100." and then "100". Since every step of a calculation passes through here, 1 / 3 * 3
    // gives 0.999.
    text.erase(text.find_last_not_of('0') + 1);
    if (text.back() == '.')
        text.pop_back();
    // Tiny negative numbers such as -0.0004 round to "-0", which would count as true in holds()
    // and differ from "0" in a comparison.
    return text == "-0" ? "0" : text;
}

bool holds(const std::string& value)
{
    return !value.empty() && value != "0";
}

namespace {

// Moves a colour "#rrggbb" towards another one.
std::string mixed(const std::string& colour, unsigned towards, double amount)
{
    // The first character is skipped unread. Each of the three parts moves by itself: "#ff8000"
    // towards white by 0.25 gives "#ffa040", as 128 + 127 * 0.25 rounds to 160.
    const unsigned from = std::strtoul(colour.substr(1).c_str(), nullptr, 16);
    unsigned result = 0;
    for (int shift = 16; shift >= 0; shift -= 8) {
        const int a = from >> shift & 255, b = towards >> shift & 255;
        result |= unsigned(std::lround(a + (b - a) * amount)) << shift;
    }
    char buffer[8];
    std::snprintf(buffer, sizeof buffer, "#%06x", result);
    return buffer;
}

// The same seed gives the same chance, so a picture never changes by itself.
double chance(double seed)
{
    // Seeds are told apart to three decimals, as written() keeps them. The multiplication wraps
    // around on purpose of mixing the bits; 32 of them give a number from 0 to just below 1, which
    // written() may still round to 1.
    uint64_t x = uint64_t(std::llround(seed * 1000)) * 0x9E3779B97F4A7C15ull + 0x632BE59BD9B4E019ull;
    x = (x ^ x >> 31) * 0xBF58476D1CE4E5B9ull;
    return double((x ^ x >> 29) >> 11 & 0xFFFFFFFF) / 4294967296.0;
}

class Formula {
public:
    Formula(const std::string& text, const Names& names, const std::string& place)
        : _text(text)
        , _names(names)
        , _place(place)
    {
    }

    std::string value()
    {
        const std::string result = choice();
        // Anything left over is an error, for example a second comparison in "1 < 2 < 3".
        if (peek())
            wrong();
        return result;
    }

private:
    [[noreturn]] void wrong() const { fail(_place, "cannot understand {" + _text + "}"); }

    char peek()
    {
        while (_at < _text.size() && std::isspace(static_cast<unsigned char>(_text[_at])))
            ++_at;
        return _at < _text.size() ? _text[_at] : 0;
    }

    // Steps over the sign if it comes next. Otherwise only spaces are skipped, so the caller can
    // try another sign.
    bool take(const char* sign)
    {
        peek();
        const std::string wanted = sign;
        if (_text.compare(_at, wanted.size(), wanted) != 0)
            return false;
        _at += wanted.size();
        return true;
    }

    double number(const std::string& value) const
    {
        char* end;
        const double result = std::strtod(value.c_str(), &end);
        // The whole text must be a number: "12px" is refused rather than read as 12.
        if (end == value.c_str() || *end)
            fail(_place, "\"" + value + "\" in {" + _text + "} is no number");
        return result;
    }

    std::string choice()
    {
        const std::string condition = comparison();
        if (!take("?"))
            return condition;
        // Both answers are worked out whatever the condition says, because reading is the only way
        // past them. An unknown name in the answer not chosen therefore still fails.
        const std::string yes = choice();
        if (!take(":"))
            wrong();
        const std::string no = choice();
        return holds(condition) ? yes : no;
    }

    std::string comparison()
    {
        const std::string left = sum();
        // Equality compares text, not numbers: 1.0 == 1 gives "0", but 1.0 + 0 == 1 gives "1",
        // because calculating brings the left side into its short form.
        if (take("=="))
            return left == sum() ? "1" : "0";
        if (take("!="))
            return left != sum() ? "1" : "0";
        if (take(">"))
            return number(left) > number(sum()) ? "1" : "0";
        if (take("<"))
            return number(left) < number(sum()) ? "1" : "0";
        return left;
    }

    std::string sum()
    {
        std::string left = product();
        // The loop groups from the left, so 8 - 3 - 2 is 3.
        for (;;) {
            if (take("+"))
                left = written(number(left) + number(product()));
            else if (take("-"))
                left = written(number(left) - number(product()));
            else
                return left;
        }
    }

    std::string product()
    {
        std::string left = single();
        for (;;) {
            if (take("*"))
                left = written(number(left) * number(single()));
            else if (take("/"))
                left = written(number(left) / number(single()));
            else if (take("%"))
                left = written(std::fmod(number(left), number(single())));
            else
                return left;
        }
    }

    std::string single()
    {
        const char next = peek();
        if (take("("))
            return closed(choice());
        if (take("-"))
            return written(-number(single()));
        if (take("'")) {
            const size_t end = _text.find('\'', _at);
            if (end == std::string::npos)
                wrong();
            const std::string word = _text.substr(_at, end - _at);
            _at = end + 1;
            return word;
        }
        size_t end = _at;
        while (end < _text.size()
            && (std::isalnum(static_cast<unsigned char>(_text[end])) || _text[end] == '.' || _text[end] == '_'
                || _text[end] == '#'))
            ++end;
        if (end == _at)
            wrong();
        const std::string word = _text.substr(_at, end - _at);
        _at = end;
        // Numbers and colours start with a digit, a point or "#" and stay as written. Other words
        // are functions if a bracket follows, else names to look up.
        if (std::isdigit(static_cast<unsigned char>(next)) || next == '.' || next == '#')
            return word;
        if (take("("))
            return call(word);
        const auto found = _names.find(word);
        if (found == _names.end())
            fail(_place, "nothing is called \"" + word + "\"");
        return found->second;
    }

    std::string closed(std::string value)
    {
        if (!take(")"))
            wrong();
        return value;
    }

    std::string call(const std::string& name)
    {
        std::vector<std::string> given;
        do
            given.push_back(choice());
        while (take(","));
        closed("");
        // An argument that may be left out: the amount for "dark" and "light" is then 0.25, the
        // other side of "min" and "max" is 0.
        const auto part = [&](size_t i, double otherwise) { return given.size() > i ? number(given[i]) : otherwise; };
        if (name == "dark")
            return mixed(given[0], 0x1A0A10, part(1, 0.25));
        if (name == "light")
            return mixed(given[0], 0xFFFFFF, part(1, 0.25));
        if (name == "pick") {
            const size_t chosen = size_t(number(given[0]));
            // The first argument chooses among the rest and wraps around: pick(4, 'a', 'b', 'c')
            // takes 4 % 3 = 1, which is 'b'.
            return given[1 + chosen % (given.size() - 1)];
        }
        if (name == "chance")
            return written(chance(number(given[0])));
        if (name == "sin")
            return written(std::sin(number(given[0]) * M_PI / 180));
        if (name == "cos")
            return written(std::cos(number(given[0]) * M_PI / 180));
        if (name == "floor")
            return written(std::floor(number(given[0])));
        if (name == "min")
            return written(std::min(number(given[0]), part(1, 0)));
        if (name == "max")
            return written(std::max(number(given[0]), part(1, 0)));
        fail(_place, "no function is called \"" + name + "\"");
    }

    // Only references are kept, so a Formula must not outlive the texts it was made from.
    const std::string& _text;
    const Names& _names;
    const std::string& _place;
    size_t _at = 0;
};

}

std::string valueOf(const std::string& formula, const Names& names, const std::string& place)
{
    return Formula(formula, names, place).value();
}

std::string fillIn(const std::string& text, const Names& names, const std::string& place)
{
    std::string result;
    size_t at = 0;
    for (size_t open; (open = text.find('{', at)) != std::string::npos;) {
        // The first closing brace ends the formula, even inside quotes, so braces cannot be
        // nested. "a{1+1}b" becomes "a2b".
        const size_t close = text.find('}', open);
        if (close == std::string::npos)
            fail(place, "a { is never closed");
        result.append(text, at, open - at);
        result += valueOf(text.substr(open + 1, close - open - 1), names, place);
        at = close + 1;
    }
    return result.append(text, at);
}
