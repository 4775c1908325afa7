#pragma once
#include "Element.h"
#include "Formula.h"
#include "Icons.h"
#include "Lettering.h"
#include "Wardrobe.h"

#include <map>
#include <string>
#include <vector>

// A picture as described: its drawing is finished SVG, in points.
struct Picture {
    std::string name;
    double width, height;
    // A picture that the game stretches sideways keeps this many pixels of
    // each end and one pixel between them; 0 for every other picture.
    int leftEnd = 0, rightEnd = 0;
    std::string drawing;
    std::string place;
};

struct Atlas {
    std::string path; // folder and name below the game's data
    std::vector<Picture> pictures;
};

// Reads descriptions and works out what they say: repeats, choices, templates,
// icons, words. What it doesn't know is SVG and stays as it is.
class Sketch {
public:
    Sketch(const Icons& icons, Lettering& lettering, const std::filesystem::path& art);

    void read(const std::filesystem::path& file);
    const std::map<std::string, Atlas>& atlases() const { return _atlases; }

    // Names asked for by <need>, by the folders among which they must lie.
    struct Need {
        std::string folders, name, place;
    };
    const std::vector<Need>& needs() const { return _needs; }

private:
    void draw(const Element& element, Names& names, std::string& out);
    void drawChildren(const Element& element, const Names& names, std::string& out);
    void repeat(const Element& element, const Names& names, std::string& out);
    void useTemplate(const Element& plan, const Element& use, const Names& names, std::string& out);
    void addPicture(const Element& element, const Names& names);
    void addText(const Element& element, const Names& names, std::string& out);
    void addIcon(const Element& element, const Names& names, std::string& out);
    std::string given(
        const Element& element, const std::string& key, const Names& names, const std::string& otherwise = "") const;

    const Icons& _icons;
    Lettering& _lettering;
    Wardrobe _wardrobe;
    std::map<std::string, Element> _templates;
    Names _names;
    std::map<std::string, Atlas> _atlases;
    std::vector<Need> _needs;
    std::string _atlas, _folders;
    std::vector<std::string> _content; // what the uses of templates have inside
};
