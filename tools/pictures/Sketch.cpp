/*
 * Runs the picture files as a small language on top of SVG. draw() looks at the name of each
 * element and either acts on it, expands a template or copies it as SVG, adding its output to the
 * string it was given. Names pass down as copies, so they end with their surroundings, while
 * atlases, needs and templates gather in the sketch over all files. Templates and shared names
 * must be read before the files that use them.
 */
#include "Sketch.h"

#include "Body.h"

#include <cmath>
#include <fstream>
#include <iterator>
#include <sstream>

namespace {

// Splits at blanks and counts out ranges: "a 2..4" gives a, 2, 3 and 4. A range that runs
// backwards gives nothing.
std::vector<std::string> words(const std::string& text)
{
    std::istringstream stream(text);
    std::vector<std::string> result;
    for (std::string word; stream >> word;) {
        const size_t dots = word.find("..");
        if (dots == std::string::npos) {
            result.push_back(word);
            continue;
        }
        // Reads behind the two dots; the start below can be read from the whole word, as atoi
        // stops at the first dot.
        const int last = std::atoi(word.c_str() + dots + 2);
        for (int i = std::atoi(word.c_str()); i <= last; ++i)
            result.push_back(std::to_string(i));
    }
    return result;
}

// Makes text fit for SVG content and for attributes in double quotes. Formulas are filled in
// before this, so characters from their values are escaped too.
std::string escaped(const std::string& text)
{
    std::string result;
    for (char c : text)
        switch (c) {
        case '&': result += "&amp;"; break;
        case '<': result += "&lt;"; break;
        case '"': result += "&quot;"; break;
        default: result += c;
        }
    return result;
}

}

Sketch::Sketch(const Icons& icons, Lettering& lettering, const std::filesystem::path& art)
    : _icons(icons)
    , _lettering(lettering)
    , _wardrobe(art / "people")
{
}

void Sketch::read(const std::filesystem::path& file)
{
    const Element root = Element::read(file);
    // What a template file names holds everywhere; elsewhere it ends with the file.
    Names own = _names;
    // Pictures draw into strings of their own, so anything but blanks that arrives here was drawn
    // outside of them.
    std::string stray;
    for (const Element& child : root.children)
        draw(child, root.name == "templates" ? _names : own, stray);
    if (stray.find_first_not_of(" \t\r\n") != std::string::npos)
        fail(file.string(), "draws outside of any picture");
}

// An attribute that is present but empty gives an empty string, not "otherwise".
std::string Sketch::given(
    const Element& element, const std::string& key, const Names& names, const std::string& otherwise) const
{
    const std::string* value = element.attribute(key);
    return value ? fillIn(*value, names, element.place) : otherwise;
}

void Sketch::drawChildren(const Element& element, const Names& names, std::string& out)
{
    // What is named among the children ends with them.
    Names inner = names;
    for (const Element& child : element.children)
        draw(child, inner, out);
}

void Sketch::draw(const Element& element, Names& names, std::string& out)
{
    const std::string& name = element.name;
    // An element without a name is plain text. Blanks between tags are left out.
    if (name.empty()) {
        if (element.text.find_first_not_of(" \t\r\n") != std::string::npos)
            out += escaped(fillIn(element.text, names, element.place));
    } else if (name == "define") {
        // Kept undrawn, so its formulas are worked out anew at each use. A later template of the
        // same name replaces the earlier one.
        _templates[element.required("name")] = element;
    } else if (name == "set") {
        // Writes into the caller's names, not a copy, so the elements that follow beside this one
        // see them. A value may use those set before it in the same element.
        for (const auto& [key, value] : element.attributes)
            names[key] = fillIn(value, names, element.place);
    } else if (name == "for") {
        repeat(element, names, out);
    } else if (name == "if") {
        if (holds(valueOf(element.required("that"), names, element.place)))
            drawChildren(element, names, out);
    } else if (name == "content") {
        if (_content.empty())
            fail(element.place, "<content/> belongs into a template");
        // Already drawn by useTemplate(), so using it twice in a template repeats the same
        // drawing.
        out += _content.back();
    } else if (name == "atlas") {
        // The outer atlas is put back afterwards, so atlases can be nested. The entry is made even
        // if no picture follows.
        const std::string outer = std::exchange(_atlas, fillIn(element.required("to"), names, element.place));
        _atlases[_atlas].path = _atlas;
        drawChildren(element, names, out);
        _atlas = outer;
    } else if (name == "loaded") {
        const std::string outer = std::exchange(_folders, fillIn(element.required("folders"), names, element.place));
        drawChildren(element, names, out);
        _folders = outer;
    } else if (name == "need") {
        // Ranges count out here as well. Each need keeps the folders of the <loaded> around it, or
        // none.
        for (const std::string& wanted : words(given(element, "pictures", names)))
            _needs.push_back({_folders, wanted, element.place});
    } else if (name == "picture") {
        addPicture(element, names);
    } else if (name == "icon") {
        addIcon(element, names, out);
    } else if (name == "text") {
        addText(element, names, out);
    } else if (name == "body") {
        Names details;
        for (const auto& [key, value] : element.attributes)
            details[key] = fillIn(value, names, element.place);
        out += drawBody(details, _icons, _wardrobe, element.place);
    } else if (const auto plan = _templates.find(name); plan != _templates.end()) {
        // Looked up after all built-in names, so a template called "icon" or "text" would never be
        // used.
        useTemplate(plan->second, element, names, out);
    } else {
        // Anything unknown is taken for SVG and copied with its formulas filled in; a misspelt
        // template name therefore ends up in the drawing.
        out += "<" + name;
        for (const auto& [key, value] : element.attributes)
            out += " " + key + "=\"" + escaped(fillIn(value, names, element.place)) + "\"";
        out += ">";
        drawChildren(element, names, out);
        out += "</" + name + ">";
    }
}

// With n="1..3" and c="red blue green" the children are drawn three times, the second time with n
// = 2 and c = blue. Names set in one round are gone in the next.
void Sketch::repeat(const Element& element, const Names& names, std::string& out)
{
    // Several lists go side by side, each round taking the next word of each.
    std::vector<std::pair<std::string, std::vector<std::string>>> lists;
    for (const auto& [key, value] : element.attributes)
        lists.emplace_back(key, words(fillIn(value, names, element.place)));
    // The lines below take the length of the first list, so there must be one.
    if (lists.empty())
        fail(element.place, "<for> needs a list");
    for (const auto& list : lists)
        if (list.second.size() != lists.front().second.size())
            fail(element.place, "the lists of <for> differ in length");
    for (size_t i = 0; i < lists.front().second.size(); ++i) {
        Names inner = names;
        for (const auto& [key, list] : lists)
            inner[key] = list[i];
        drawChildren(element, inner, out);
    }
}

void Sketch::useTemplate(const Element& plan, const Element& use, const Names& names, std::string& out)
{
    std::string content;
    // The content belongs to the user, so it is drawn with the user's names and before the
    // template's own are set. It also comes before the push below, so a <content/> inside it still
    // means that of the template around.
    drawChildren(use, names, content);

    Names inner = names;
    for (const auto& [key, value] : use.attributes)
        inner[key] = fillIn(value, names, use.place);
    // A default may lean on what was given.
    for (const auto& [key, value] : plan.attributes)
        if (key != "name" && !use.attribute(key))
            inner[key] = fillIn(value, inner, plan.place);
    // A stack, because a template may use others: each <content/> takes the innermost one, and the
    // pop brings back the one before.
    _content.push_back(content);
    drawChildren(plan, inner, out);
    _content.pop_back();
}

// Draws into the picture's own string and files it under the current atlas; nothing reaches the
// text around it.
void Sketch::addPicture(const Element& element, const Names& names)
{
    if (_atlas.empty())
        fail(element.place, "<picture> belongs into an <atlas>");
    Picture picture;
    picture.name = fillIn(element.required("name"), names, element.place);
    picture.place = element.place;
    std::istringstream(fillIn(element.required("size"), names, element.place)) >> picture.width >> picture.height;
    std::istringstream(given(element, "ends", names, "0 0")) >> picture.leftEnd >> picture.rightEnd;
    Names inner = names;
    // Lets the children's formulas reckon with the picture's size as w and h.
    inner["w"] = written(picture.width);
    inner["h"] = written(picture.height);
    drawChildren(element, inner, picture.drawing);

    // Some screens want a picture while the atlas that holds it is not loaded.
    if (holds(given(element, "alone", names)))
        _atlases["textures/" + picture.name] = {"textures/" + picture.name, {picture}};
    // Comes last because it empties "picture", which the atlas of its own above still had to copy.
    _atlases[_atlas].pictures.push_back(std::move(picture));
}

void Sketch::addIcon(const Element& element, const Names& names, std::string& out)
{
    const double size = std::stod(given(element, "size", names, "32"));
    const std::string turn = given(element, "turn", names);
    // SVG applies the last transform first: the icon is mirrored, turned about its middle at 16
    // 16, scaled from its 32 units and then moved into place.
    out += "<g transform=\"translate(" + given(element, "x", names, "0") + " " + given(element, "y", names, "0")
        + ") scale(" + written(size / 32) + ")";
    if (!turn.empty())
        out += " rotate(" + turn + " 16 16)";
    // Flipping sends x = 10 to -10, and the shift by 32 brings it back to 22, inside the icon's
    // square.
    if (holds(given(element, "mirror", names)))
        out += " translate(32 0) scale(-1 1)";
    out += "\"";
    if (const std::string opacity = given(element, "opacity", names); !opacity.empty())
        out += " opacity=\"" + opacity + "\"";
    out += ">"
        + _icons.drawing(
            fillIn(element.required("name"), names, element.place), given(element, "swap", names), element.place)
        + "</g>";
}

void Sketch::addText(const Element& element, const Names& names, std::string& out)
{
    // Joins the text of the direct children only; elements nested among them are not drawn.
    std::string text;
    for (const Element& child : element.children)
        text += fillIn(child.text, names, element.place);
    const std::string font = given(element, "font", names, "poetsen_0");
    double size = std::stod(given(element, "size", names, "16"));
    Lettering::Line line = _lettering.write(text, font, size, element.place);
    // Words too long for their place are written smaller.
    const double room = std::stod(given(element, "room", names, "0"));
    // Width grows evenly with size, so one correction is enough: 100 wide in a room of 80 turns
    // size 16 into 12.8. A room of 0 means no limit.
    if (room > 0 && line.width > room)
        line = _lettering.write(text, font, size *= room / line.width, element.place);
    const std::string align = given(element, "align", names, "middle");
    const double back = align == "middle" ? line.width / 2 : align == "end" ? line.width : 0;
    out += "<path transform=\"translate(" + written(std::stod(given(element, "x", names, "0")) - back) + " "
        + given(element, "y", names, "0") + ")\" d=\"" + line.path + "\"";
    // Only attributes of paint are handed on; the others, such as "size" or "room", have done
    // their work and mean nothing on a path.
    for (const auto& [key, value] : element.attributes)
        if (key == "fill" || key == "stroke" || key == "stroke-width" || key == "opacity" || key == "stroke-linejoin"
            || key == "paint-order")
            out += " " + key + "=\"" + fillIn(value, names, element.place) + "\"";
    out += "/>";
}
