#pragma once
#include "Element.h"

#include <filesystem>
#include <map>
#include <string>

// The colours of one person, by the names that clothes and hair use: "main",
// "trim", "low", "shoe", "skin", "hair"; the same with a 2 is the shade.
using Looks = std::map<std::string, std::string>;

// All clothes, hair and things in hands, as shapes without colours.
class Wardrobe {
public:
    explicit Wardrobe(const std::filesystem::path& folder);

    bool has(const std::string& shape) const { return _shapes.count(shape); }
    std::string draw(const std::string& shape, const Looks& looks, const std::string& place) const;

private:
    void keep(const Element& element);
    void write(const Element& element, const Looks& looks, std::string& out) const;

    std::map<std::string, Element> _shapes;
};
