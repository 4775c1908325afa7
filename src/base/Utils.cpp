#include "base/Utils.h"

#include "base/Money.h"
#include "base/Random.h"
#include "base/Text.h"

#include <array>
#include <cctype>
#include <cstdlib>
#include <regex>

namespace {

constexpr std::array MONTHS{"January", "February", "March", "April", "May", "June", "July", "August", "September",
    "October", "November", "December"};

// Typed names may begin with a letter of more than one byte: é becomes É.
void raiseFirstLetter(std::string& text)
{
    if (text.empty())
        return;
    const auto first = static_cast<unsigned char>(text[0]);
    if (first < 0x80)
        text[0] = char(std::toupper(first));
    else if (first == 0xC3 && text.size() > 1) {
        const auto second = static_cast<unsigned char>(text[1]);
        if (second >= 0xA0 && second <= 0xBE && second != 0xB7)
            text[1] = char(second - 0x20);
    }
}

}

int Utils::getRandomInt(int min, int max)
{
    return Random::life().between(min, max);
}
double Utils::getRandomNumber(double min, double max)
{
    return Random::life().real() * (max - min) + min;
}

int Utils::getDateYearDifference(const Date& a, const Date& b)
{
    return getDateDaysDifference(a, b) / 365;
}
int Utils::getDateDaysDifference(const Date& a, const Date& b)
{
    return std::abs(a.dayNumber() - b.dayNumber());
}

std::string Utils::getMonthName(int month)
{
    return isInRange(month, 0, 11) ? MONTHS[std::size_t(month)] : "";
}

std::string Utils::getShortMonthName(int month)
{
    return upperCase(getMonthName(month).substr(0, 3));
}

std::string Utils::getMonthAndYear(const Date& date)
{
    return getShortMonthName(date.month()) + " '" + getIntStringWithLeadingZero(date.year() % 100, 2);
}

std::string Utils::getDateString(const Date& date, const std::string& separator)
{
    return getIntStringWithLeadingZero(date.day(), 2) + separator + getIntStringWithLeadingZero(date.month() + 1, 2)
        + separator + std::to_string(date.year());
}

int Utils::roundToMultiple(int value, int step)
{
    return clampToInt(double(roundHalfUp(double(value) / step)) * step);
}

std::string dollars(double amount)
{
    return Utils::getNumberWithCommas(amount, 0, "$");
}

std::string Utils::getNumberWithCommas(double value, int decimals, const std::string& prefix)
{
    const double unit = std::pow(10, -decimals);
    std::string digits
        = decimals == -1 ? numberText(value) : fixedText(std::floor(value / unit + 0.5) * unit, decimals);
    // What rounds to nothing is shown as nothing, not as a minus before a 0.
    const bool isNegative = toNumber(digits) < 0;
    if (digits.front() == '-')
        digits.erase(0, 1);
    const auto point = digits.find('.');
    const std::string fraction = point == std::string::npos ? "" : digits.substr(point);
    digits.resize(digits.size() - fraction.size());
    for (int at = int(digits.size()) - 3; at > 0; at -= 3)
        digits.insert(std::size_t(at), ",");
    return (isNegative ? "-" : "") + prefix + digits + fraction;
}

std::string Utils::getIntStringWithLeadingZero(int number, int width)
{
    std::string text = std::to_string(number);
    while (int(text.size()) < width)
        text.insert(0, "0");
    return text;
}

bool Utils::isEmail(const std::string& text)
{
    constexpr std::size_t LONGEST = 254;
    static const std::regex ADDRESS(R"([\w.-]+@\w[\w.-]+\.[\w.-]*[a-z]{2})", std::regex::icase);
    return text.size() <= LONGEST && std::regex_match(text, ADDRESS);
}

std::string Utils::capitalizeFirstLetters(const std::string& text)
{
    auto words = split(text, " ");
    for (std::string& word : words)
        raiseFirstLetter(word);
    return join(words, " ");
}

std::string Utils::formatSentence(const std::string& text)
{
    std::string sentence = text;
    raiseFirstLetter(sentence);
    return sentence.ends_with('.') ? sentence : sentence + ".";
}
