/*
 * Checks descriptions for element and attribute names that mean nothing. Word tables, built on
 * first use, hold the fixed vocabulary: the attributes that shapes share, the SVG elements and the
 * elements of this tool. A reader walks through the files once to collect the templates they
 * define, then again to compare names with the tables and those templates. The walks can't be
 * merged, as an element may use a template from further down or from a later file.
 */
#include "Spelling.h"

#include <algorithm>
#include <iterator>
#include <map>
#include <regex>
#include <set>
#include <sstream>

namespace {

using Words = std::set<std::string>;

// Splits at blanks. Neighbouring literals are joined as they stand, so a list that goes on in the
// next line needs a blank at the end of the first; without it "stroke-width" and "stroke-opacity"
// would become one word.
Words wordsOf(const std::string& text)
{
    std::istringstream stream(text);
    return {std::istream_iterator<std::string>(stream), {}};
}

// What any shape may have.
const Words& dress()
{
    static const Words WORDS
        = wordsOf("id class transform opacity fill fill-opacity fill-rule stroke stroke-width "
                  "stroke-opacity stroke-linecap stroke-linejoin stroke-miterlimit "
                  "stroke-dasharray stroke-dashoffset paint-order clip-path clip-rule mask filter");
    return WORDS;
}

const std::map<std::string, Words>& shapes()
{
    // The empty set of "g" still lets the shared attributes through, as has() asks dress() too.
    static const std::map<std::string, Words> SHAPES{
        {"svg", wordsOf("xmlns viewBox")},
        {"g", {}},
        {"use", wordsOf("href x y")},
        {"path", wordsOf("d")},
        {"rect", wordsOf("x y width height rx ry")},
        {"circle", wordsOf("cx cy r")},
        {"ellipse", wordsOf("cx cy rx ry")},
        {"line", wordsOf("x1 y1 x2 y2")},
        {"polygon", wordsOf("points")},
        {"polyline", wordsOf("points")},
        {"clipPath", wordsOf("clipPathUnits")},
        {"mask", wordsOf("x y width height maskUnits maskContentUnits")},
        {"linearGradient", wordsOf("x1 y1 x2 y2 gradientUnits gradientTransform spreadMethod")},
        {"radialGradient", wordsOf("cx cy r fx fy gradientUnits gradientTransform spreadMethod")},
        {"stop", wordsOf("offset stop-color stop-opacity")},
        {"filter", wordsOf("x y width height filterUnits color-interpolation-filters")},
        {"feColorMatrix", wordsOf("in type values")},
        {"feGaussianBlur", wordsOf("in stdDeviation")},
    };
    return SHAPES;
}

// The elements of our own, as art/README.md explains them.
const std::map<std::string, Words>& elements()
{
    // For these elements has() accepts just what is listed and doesn't ask dress(), so "text"
    // names fill, stroke and opacity itself.
    static const std::map<std::string, Words> ELEMENTS{
        {"art", {}},
        {"templates", {}},
        {"fonts", {}},
        {"font", wordsOf("name file")},
        {"licence", wordsOf("name file")},
        {"loaded", wordsOf("folders")},
        {"need", wordsOf("pictures")},
        {"atlas", wordsOf("to")},
        {"picture", wordsOf("name size ends alone")},
        {"if", wordsOf("that")},
        {"content", {}},
        {"icon", wordsOf("name x y size turn mirror opacity swap")},
        {"text", wordsOf("x y size font align room fill stroke stroke-width stroke-linejoin paint-order opacity")},
        {"body",
            wordsOf("x y build proportions skin face hair hairColour browColour extras top main trim scarf sleeve "
                    "sleeveLook loose cuff tail tailFlare bottom low wide length flare shoes shoe arms armsMeet holds "
                    "holdsFar lean tilt turn stance mood looks frame")},
    };
    return ELEMENTS;
}

// Whether a template asks for the value somewhere: "{wide / 2}".
bool asksFor(const Element& plan, const std::string& name)
{
    // The name must stand alone: "wide" is found in "wide / 2", but not in "wider" or in "a.wide".
    const std::regex word("(^|[^\\w.])" + name + "($|\\W)");
    const auto isInFormula = [&](const std::string& text) {
        // Looks at one pair of braces after another. In "{wide / 2}" the searched part is "{wide /
        // 2", whose brace counts as the character before the word. Without a closing brace the
        // rest of the text is searched.
        for (size_t open = text.find('{'); open != std::string::npos; open = text.find('{', open + 1))
            if (std::regex_search(text.substr(open, text.find('}', open) - open), word))
                return true;
        return false;
    };
    // The condition in "that" is a formula without braces, so it gets a pair here to be searched
    // like the others.
    for (const auto& [key, value] : plan.attributes)
        if (isInFormula(key == "that" ? "{" + value + "}" : value))
            return true;
    return isInFormula(plan.text) || std::any_of(plan.children.begin(), plan.children.end(), [&](const Element& child) {
        return asksFor(child, name);
    });
}

class Reader {
public:
    void learnTemplates(const Element& element)
    {
        if (element.name == "define")
            _templates.emplace(element.required("name"), &element);
        for (const Element& child : element.children)
            learnTemplates(child);
    }

    void check(const Element& element) const
    {
        if (element.name.empty()) // words
            return;
        if (!isKnown(element.name))
            fail(element.place, "there is no <" + element.name + ">");
        for (const auto& [key, value] : element.attributes)
            if (!has(element, key))
                fail(element.place, "<" + element.name + "> has no \"" + key + "\"");
        for (const Element& child : element.children)
            check(child);
    }

private:
    // These give names of their own to what they hold.
    static bool isFree(const std::string& name) { return name == "define" || name == "set" || name == "for"; }

    bool isKnown(const std::string& name) const
    {
        return isFree(name) || elements().contains(name) || shapes().contains(name) || _templates.contains(name);
    }

    // The order decides when names collide: a template called like a built-in element is checked
    // by the built-in list.
    bool has(const Element& element, const std::string& attribute) const
    {
        const std::string& name = element.name;
        if (isFree(name))
            return true;
        if (const auto own = elements().find(name); own != elements().end())
            return own->second.contains(attribute);
        if (const auto shape = shapes().find(name); shape != shapes().end())
            return shape->second.contains(attribute) || dress().contains(attribute);
        // Files may have templates of the same name.
        const auto [first, last] = _templates.equal_range(name);
        // One fitting template is enough. It fits if its define carries the attribute itself or if
        // a formula somewhere inside uses it.
        return std::any_of(first, last,
            [&](const auto& known) { return known.second->attribute(attribute) || asksFor(*known.second, attribute); });
    }

    // Points into the vector given to checkSpelling(), which must not change while the reader is
    // in use.
    std::multimap<std::string, const Element*> _templates;
};

}

void checkSpelling(const std::vector<Element>& files)
{
    Reader reader;
    for (const Element& file : files)
        reader.learnTemplates(file);
    for (const Element& file : files)
        reader.check(file);
}
