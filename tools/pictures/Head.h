#pragma once
#include "Formula.h"
#include "Icons.h"
#include "Wardrobe.h"

#include <string>
#include <vector>

// A face from the icons under hair of our own, turned a little towards whoever
// is being talked to. Drawn in the 32 units of the icons; the chin is near 30.
class Head {
public:
    Head(const Names& person, const Icons& icons, const Wardrobe& wardrobe, const std::string& place);

    // The skin's tones, for the rest of the body.
    const std::string& skin() const { return _skin; }
    const std::string& skinShade() const { return _skinShade; }

    // What falls behind the shoulders, and all the rest.
    std::string behind(const Looks& looks) const;
    std::string front(const Looks& looks, double turn, bool sad) const;

private:
    struct Stroke {
        std::string fill, shape;
    };
    static std::vector<Stroke> strokes(const std::string& drawing);
    std::string brows(const std::string& colour, bool sad) const;

    const Wardrobe& _wardrobe;
    const std::string _place, _face, _hair, _extras;
    std::vector<Stroke> _strokes; // from the skull on
    std::string _ears, _skin, _skinShade;
};
