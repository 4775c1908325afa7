#pragma once
#include <filesystem>
#include <string>
#include <utility>
#include <vector>

// One element of a description file, with all that stands inside it.
struct Element {
    std::string name; // empty for a piece of text
    std::string text;
    std::vector<std::pair<std::string, std::string>> attributes;
    std::vector<Element> children;
    std::string place; // file and line, for messages

    const std::string* attribute(const std::string& key) const;
    const std::string& required(const std::string& key) const;

    static Element read(const std::filesystem::path& file);
};

// Ends the drawing with a message that names the place in the descriptions.
[[noreturn]] void fail(const std::string& place, const std::string& message);
