/*
 * Builds a head as SVG text from the strokes of a face icon and from the hair and extras of the
 * wardrobe. The constructor takes the skin tones and the face's strokes out of the icons once;
 * behind() and front() then draw from them without changing them, so one head can be drawn with
 * many looks. The order in which the strings are joined is the order of the layers: what comes
 * later covers what came before.
 */
#include "Head.h"

#include "Element.h"

#include <sstream>

namespace {

// The whole skull, as our hair may show more of it than the icon's does.
const char* SKULL = "M16 4.2C9.8 4.2 6.1 8.6 6.3 14.5L6.6 19H25.4L25.7 14.5C25.9 8.6 22.2 4.2 16 4.2Z";

std::string shaped(const std::string& colour, const std::string& shape)
{
    return "<path fill=\"" + colour + "\" d=\"" + shape + "\"/>";
}

std::string moved(double x, const std::string& drawing)
{
    return "<g transform=\"translate(" + written(x) + " 0)\">" + drawing + "</g>";
}

// A key that the person lacks gives "otherwise"; a key with an empty value stays empty.
std::string word(const Names& names, const std::string& key, const std::string& otherwise = "")
{
    const auto found = names.find(key);
    return found == names.end() ? otherwise : found->second;
}

}

Head::Head(const Names& person, const Icons& icons, const Wardrobe& wardrobe, const std::string& place)
    : _wardrobe(wardrobe)
    , _place(place)
    , _face(word(person, "face", "man-bald"))
    , _hair(word(person, "hair"))
    , _extras(word(person, "extras"))
{
    const std::string tone = word(person, "skin", "medium");
    // A bald man begins with ears, skull and nose: the three tones of a skin.
    const auto tones = strokes(icons.drawing("man-bald-" + tone, "", place));
    _ears = tones.at(0).fill;
    _skin = tones.at(1).fill;
    _skinShade = tones.at(2).fill;
    // Strokes ahead of the first one in the main skin tone are dropped and all later ones kept, so
    // _strokes[0] is the skull. This needs _skin to be set already.
    for (const Stroke& stroke : strokes(icons.drawing(_face + "-" + tone, "", place)))
        if (!_strokes.empty() || stroke.fill == _skin)
            _strokes.push_back(stroke);
    // front() takes the first stroke without a check, so the list must not stay empty.
    if (_strokes.size() < 6)
        fail(place, "there is no face in \"" + _face + "\"");
}

std::vector<Head::Stroke> Head::strokes(const std::string& drawing)
{
    std::vector<Stroke> found;
    for (size_t at = 0; (at = drawing.find("<path", at)) != std::string::npos; ++at) {
        const std::string tag = drawing.substr(at, drawing.find('>', at) - at);
        const auto value = [&](const std::string& key) {
            // The leading space keeps "d" from being found at the end of a longer key such as
            // "id".
            const size_t start = tag.find(" " + key + "=\"");
            if (start == std::string::npos)
                return std::string();
            // Skips the space, the key, the equals sign and the quote: for "d" the value begins 4
            // characters after the start.
            const size_t begin = start + key.size() + 3;
            return tag.substr(begin, tag.find('"', begin) - begin);
        };
        found.push_back({value("fill"), value("d")});
    }
    return found;
}

std::string Head::behind(const Looks& looks) const
{
    return _wardrobe.has(_hair + "-back") ? _wardrobe.draw(_hair + "-back", looks, _place) : "";
}

std::string Head::brows(const std::string& colour, bool sad) const
{
    // "man" counts only at the start, so a "woman" keeps the thin brows.
    const bool strong = _face.find("man") == 0 || _face == "old-man";
    // Sad brows fall towards the temples.
    return "<path fill=\"none\" stroke=\"" + colour + "\" stroke-linecap=\"round\" stroke-width=\""
        + (strong ? "1.7" : "1.05") + "\" d=\""
        + (sad ? "M8.7 14.8Q11.2 14 13.2 12M23.3 14.8Q20.8 14 18.8 12"
               : "M9 13.9Q11 12.2 13.3 13M23 13.9Q21 12.2 18.7 13")
        + "\"/>";
}

std::string Head::front(const Looks& looks, double turn, bool sad) const
{
    std::string face;
    // Begins at 1 because the skull is drawn apart, below, and does not turn with the face.
    for (size_t i = 1; i < _strokes.size(); ++i) {
        // With eight strokes, number 7 is taken for brows and left out, while 6 stays unless it is
        // grey. brows() draws new ones in their stead.
        const Stroke& stroke = _strokes[i];
        // Brows come last, but for the wrinkles of the old.
        const bool isBrow
            = i > 5 && (stroke.fill == "#9b9b9b" || i + 1 == _strokes.size()) && stroke.fill != _skinShade;
        // Compares five digits only, so colours that differ in the last one are mouths too.
        const bool isMouth = stroke.fill.find("#99083") == 0;
        if (isBrow)
            continue;
        if (isMouth && sad)
            face += "<path fill=\"none\" stroke=\"#990838\" stroke-width=\"1.1\" stroke-linecap=\"round\""
                    " d=\"M13.2 25.2Q16 22.4 18.8 25.2\"/>";
        else
            face += shaped(stroke.fill, stroke.shape);
    }
    face += brows(looks.at("brow"), sad);

    // Beards, earrings and what is worn over the hair keep to the head, all else turns with the face.
    std::string worn, grown;
    std::istringstream extras(_extras);
    for (std::string extra; extras >> extra;) {
        // The "-under" part of an extra lies between the skull and the features, so eyes and mouth
        // stay visible above it.
        if (_wardrobe.has(extra + "-under"))
            grown += _wardrobe.draw(extra + "-under", looks, _place);
        const bool onHead = extra == "earrings" || extra == "cap" || extra == "songkok" || extra == "goggles";
        (onHead ? worn : face) += _wardrobe.draw(extra, looks, _place);
    }
    // Ears shift against the turn and less far: a turn of 2 moves the face by 2 and the ears by
    // -0.8. They come first so that the skull hides their inner halves; hair covers the face, and
    // worn things cover the hair.
    return moved(-turn * 0.4, shaped(_ears, "M3.6 18a3 3 0 1 0 6 0a3 3 0 1 0-6 0M22.3 18a3 3 0 1 0 6 0a3 3 0 1 0-6 0"))
        + shaped(_skin, SKULL) + shaped(_skin, _strokes.front().shape) + grown + moved(turn, face)
        + (_hair.empty() ? "" : _wardrobe.draw(_hair, looks, _place)) + worn;
}
