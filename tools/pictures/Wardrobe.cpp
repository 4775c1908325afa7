/*
 * Collects the shapes with an id from the SVG files of one folder and writes them out again as SVG
 * text in the colours of one person. A class in a shape is the name of a colour, looked up only
 * when drawing, so one shape serves many people. Drawing and writing call each other: a link
 * inside a shape is replaced by the shape it points to.
 */
#include "Wardrobe.h"

Wardrobe::Wardrobe(const std::filesystem::path& folder)
{
    if (std::filesystem::exists(folder))
        for (const auto& entry : std::filesystem::directory_iterator(folder))
            if (entry.path().extension() == ".svg")
                keep(Element::read(entry.path()));
}

void Wardrobe::keep(const Element& element)
{
    // Shapes inside shapes are kept under their own ids too; of two with the same id the later one
    // stays.
    if (const std::string* id = element.attribute("id"))
        _shapes[*id] = element;
    for (const Element& child : element.children)
        keep(child);
}

std::string Wardrobe::draw(const std::string& shape, const Looks& looks, const std::string& place) const
{
    const auto found = _shapes.find(shape);
    if (found == _shapes.end())
        fail(place, "nobody has drawn \"" + shape + "\"");
    std::string out;
    write(found->second, looks, out);
    return out;
}

void Wardrobe::write(const Element& element, const Looks& looks, std::string& out) const
{
    if (element.name.empty())
        return;
    const std::string* link = element.attribute("href");
    // A link becomes a moved group: href "#cup" with x 3 and no y gives a "g" with "translate(3
    // 0)" around the drawing of "cup".
    out += link ? "<g" : "<" + element.name;
    std::string x = "0", y = "0";
    for (const auto& [key, value] : element.attributes) {
        if (key == "id" || key == "href")
            continue;
        if (link && (key == "x" || key == "y")) {
            (key == "x" ? x : y) = value;
        } else if (key == "class") {
            const auto colour = looks.find(value);
            if (colour == looks.end())
                fail(element.place, "there is no colour \"" + value + "\"");
            // A stroke width marks a shape as a line, so the colour goes to its stroke instead of
            // its fill.
            out += (element.attribute("stroke-width") ? " stroke=\"" : " fill=\"") + colour->second + "\"";
        } else {
            out += " " + key + "=\"" + value + "\"";
        }
    }
    if (link)
        out += " transform=\"translate(" + x + " " + y + ")\"";
    out += ">";
    for (const Element& child : element.children)
        write(child, looks, out);
    if (link)
        out += draw(link->substr(1), looks, element.place);
    out += link ? "</g>" : "</" + element.name + ">";
}
