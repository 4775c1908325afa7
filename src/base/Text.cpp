#include "base/Text.h"

#include <charconv>
#include <cmath>
#include <cstdio>
#include <limits>

std::vector<std::string> split(std::string_view text, std::string_view separator)
{
    std::vector<std::string> parts;
    std::size_t start = 0;
    for (auto end = text.find(separator); end != std::string_view::npos; end = text.find(separator, start)) {
        parts.emplace_back(text.substr(start, end - start));
        start = end + separator.size();
    }
    parts.emplace_back(text.substr(start));
    return parts;
}

std::string join(const std::vector<std::string>& parts, std::string_view separator)
{
    std::string text;
    for (std::size_t i = 0; i < parts.size(); ++i) {
        if (i)
            text += separator;
        text += parts[i];
    }
    return text;
}

std::string replaceAll(std::string text, std::string_view find, std::string_view replacement)
{
    for (auto at = text.find(find); at != std::string::npos; at = text.find(find, at + replacement.size()))
        text.replace(at, find.size(), replacement);
    return text;
}

std::string trim(std::string_view text)
{
    constexpr auto WHITE = " \t\r\n";
    const auto first = text.find_first_not_of(WHITE);
    if (first == std::string_view::npos)
        return {};
    return std::string{text.substr(first, text.find_last_not_of(WHITE) - first + 1)};
}

std::string lowerCase(std::string_view text)
{
    std::string result{text};
    for (char& c : result)
        c = c >= 'A' && c <= 'Z' ? char(c - 'A' + 'a') : c;
    return result;
}

std::string upperCase(std::string_view text)
{
    std::string result{text};
    for (char& c : result)
        c = c >= 'a' && c <= 'z' ? char(c - 'a' + 'A') : c;
    return result;
}

bool contains(std::string_view text, std::string_view part)
{
    return text.find(part) != std::string_view::npos;
}

std::u32string toLetters(std::string_view text)
{
    std::u32string letters;
    for (std::size_t i = 0; i < text.size();) {
        const auto first = static_cast<unsigned char>(text[i]);
        const int more = first < 0x80 ? 0
            : first < 0xC0            ? -1
            : first < 0xE0            ? 1
            : first < 0xF0            ? 2
            : first < 0xF8            ? 3
                                      : -1;
        char32_t letter = more <= 0 ? first : first & (0x3F >> more);
        bool isWhole = more >= 0 && i + std::size_t(more) < text.size();
        for (int j = 1; isWhole && j <= more; ++j) {
            const auto next = static_cast<unsigned char>(text[i + std::size_t(j)]);
            isWhole = (next & 0xC0) == 0x80;
            letter = letter << 6 | (next & 0x3F);
        }
        // Some phones send an emoji as two halves, which nobody else takes for text.
        constexpr char32_t LOWEST[]{0, 0x80, 0x800, 0x10000};
        isWhole = isWhole && letter >= LOWEST[more] && letter <= 0x10FFFF && (letter < 0xD800 || letter > 0xDFFF);
        letters += isWhole ? letter : U'\uFFFD';
        i += isWhole ? std::size_t(more) + 1 : 1;
    }
    return letters;
}

std::string fromLetters(std::u32string_view letters)
{
    std::string text;
    for (const char32_t letter : letters) {
        if (letter < 0x80) {
            text += char(letter);
        } else if (letter < 0x800) {
            text += char(0xC0 | letter >> 6);
            text += char(0x80 | (letter & 0x3F));
        } else if (letter < 0x10000) {
            text += char(0xE0 | letter >> 12);
            text += char(0x80 | (letter >> 6 & 0x3F));
            text += char(0x80 | (letter & 0x3F));
        } else {
            text += char(0xF0 | letter >> 18);
            text += char(0x80 | (letter >> 12 & 0x3F));
            text += char(0x80 | (letter >> 6 & 0x3F));
            text += char(0x80 | (letter & 0x3F));
        }
    }
    return text;
}

std::vector<std::string> toCharacters(std::string_view text)
{
    const auto belongsToTheOneBefore = [](char32_t letter) {
        const bool isAccent = letter >= 0x300 && letter < 0x370;
        const bool isTamilSign = letter == 0xB82 || (letter >= 0xBBE && letter <= 0xBCD) || letter == 0xBD7;
        const bool isJoiner = letter == 0x200C || letter == 0x200D;
        return isAccent || isTamilSign || isJoiner;
    };
    std::vector<std::string> characters;
    for (const char32_t letter : toLetters(text)) {
        if (characters.empty() || !belongsToTheOneBefore(letter))
            characters.emplace_back();
        characters.back() += fromLetters({&letter, 1});
    }
    return characters;
}

double toNumber(std::string_view text)
{
    constexpr double NOT_A_NUMBER = std::numeric_limits<double>::quiet_NaN();
    std::string digits = trim(text);
    if (digits.empty())
        return 0;
    if (digits.front() == '+')
        digits.erase(0, 1);
    if (digits.find_first_not_of("0123456789+-.eE") != std::string::npos)
        return NOT_A_NUMBER;
    double number = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), number);
    return error == std::errc{} && end == digits.data() + digits.size() ? number : NOT_A_NUMBER;
}

std::string numberText(double number)
{
    if (std::isnan(number))
        return "NaN";
    if (std::isinf(number))
        return number < 0 ? "-Infinity" : "Infinity";
    if (number == 0)
        return "0";
    char buffer[64];
    const bool plain = std::fabs(number) >= 1e-6 && std::fabs(number) < 1e21;
    const auto result = std::to_chars(
        buffer, buffer + sizeof buffer, number, plain ? std::chars_format::fixed : std::chars_format::scientific);
    return {buffer, result.ptr};
}

std::string fixedText(double number, int decimals)
{
    std::string text(std::size_t(std::snprintf(nullptr, 0, "%.*f", decimals, number)), '\0');
    std::snprintf(text.data(), text.size() + 1, "%.*f", decimals, number);
    return text;
}
