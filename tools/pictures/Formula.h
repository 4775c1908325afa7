#pragma once
#include <map>
#include <string>

// The names that a description has given to numbers, colours and words.
using Names = std::map<std::string, std::string>;

// Puts the value of every {formula} in its place.
std::string fillIn(const std::string& text, const Names& names, const std::string& place);

// The value of one formula; "0" and nothing count as no.
std::string valueOf(const std::string& formula, const Names& names, const std::string& place);
bool holds(const std::string& value);

std::string written(double number); // as short as it can be: 2.5, 3
