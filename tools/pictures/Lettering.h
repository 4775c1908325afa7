#pragma once
#include "Element.h"

#include <filesystem>
#include <map>
#include <memory>
#include <string>

// Writes words into pictures as outlines of the game's own fonts, so that they
// look the same on every machine that draws them.
class Lettering {
public:
    // "fonts" lists the game's fonts, "packages" is where their files lie.
    Lettering(const Element& fonts, const std::filesystem::path& packages);
    ~Lettering();

    struct Line {
        std::string path;
        double width;
    };
    Line write(const std::string& text, const std::string& font, double size, const std::string& place);

private:
    struct Face;
    std::map<std::string, std::unique_ptr<Face>> _faces;
};
