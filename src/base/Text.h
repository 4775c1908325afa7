#pragma once
#include <string>
#include <string_view>
#include <vector>

// Small things that everybody does with texts (all are UTF-8).

std::vector<std::string> split(std::string_view text, std::string_view separator);
std::string join(const std::vector<std::string>& parts, std::string_view separator);
std::string replaceAll(std::string text, std::string_view find, std::string_view replacement);
std::string trim(std::string_view text); // blanks, tabs and line ends
std::string lowerCase(std::string_view text); // ASCII letters only
std::string upperCase(std::string_view text);
bool contains(std::string_view text, std::string_view part);

// To count and cut by letters instead of bytes. Broken bytes become U+FFFD.
std::u32string toLetters(std::string_view text);
std::string fromLetters(std::u32string_view letters);

// What a reader takes for one letter: it has its accents and vowel signs with it.
std::vector<std::string> toCharacters(std::string_view text);

// The whole text as a decimal number, blanks around it allowed; not-a-number
// when it is none. The empty text is 0.
double toNumber(std::string_view text);

// The shortest text that reads back as the same number: 3, 0.5, 1e+21.
std::string numberText(double number);
std::string fixedText(double number, int decimals);
