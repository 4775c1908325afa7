/*
 * Reads an XML file into a tree of elements that remember their file and line. Expat calls
 * start(), text() and end() while it parses, and these keep a stack of the elements still open,
 * moving each finished one into its parent. Lookups go through attribute(), and whatever is
 * missing or malformed ends in fail(), which throws.
 */
#include "Element.h"

#include <expat.h>

#include <fstream>
#include <iterator>
#include <stdexcept>

void fail(const std::string& place, const std::string& message)
{
    throw std::runtime_error(place + ": " + message);
}

const std::string* Element::attribute(const std::string& key) const
{
    // The first match wins. The pointer leads into this element and holds only as long as its
    // attributes are unchanged.
    for (const auto& [name, value] : attributes)
        if (name == key)
            return &value;
    return nullptr;
}

const std::string& Element::required(const std::string& key) const
{
    const std::string* value = attribute(key);
    if (!value)
        fail(place, "<" + name + "> needs \"" + key + "\"");
    return *value;
}

namespace {

struct Reading {
    XML_Parser parser;
    std::string file;
    // Starts with one nameless element that acts as parent of the root, so that end() finds a
    // parent for every element it closes.
    std::vector<Element> open{1};

    std::string place() const { return file + ":" + std::to_string(XML_GetCurrentLineNumber(parser)); }

    static void start(void* data, const char* name, const char** attributes)
    {
        auto& reading = *static_cast<Reading*>(data);
        Element element;
        element.name = name;
        element.place = reading.place();
        for (; *attributes; attributes += 2)
            element.attributes.emplace_back(attributes[0], attributes[1]);
        reading.open.push_back(std::move(element));
    }

    static void end(void* data, const char*)
    {
        auto& open = static_cast<Reading*>(data)->open;
        Element done = std::move(open.back());
        open.pop_back();
        open.back().children.push_back(std::move(done));
    }

    static void text(void* data, const char* text, int length)
    {
        auto& reading = *static_cast<Reading*>(data);
        auto& siblings = reading.open.back().children;
        // Expat may deliver one text in pieces, for example around "&amp;". They join the last
        // child as long as that is text; after an element a new piece begins.
        if (siblings.empty() || !siblings.back().name.empty()) {
            siblings.emplace_back();
            siblings.back().place = reading.place();
        }
        siblings.back().text.append(text, length);
    }
};

}

Element Element::read(const std::filesystem::path& file)
{
    std::ifstream stream(file, std::ios::binary);
    if (!stream)
        fail(file.string(), "cannot be read");
    const std::string content(std::istreambuf_iterator<char>(stream), {});

    Reading reading{XML_ParserCreate(nullptr), file.string()};
    XML_SetUserData(reading.parser, &reading);
    XML_SetElementHandler(reading.parser, Reading::start, Reading::end);
    XML_SetCharacterDataHandler(reading.parser, Reading::text);
    const bool good = XML_Parse(reading.parser, content.data(), content.size(), true) == XML_STATUS_OK;
    // Line and error must be fetched before the parser is freed.
    const std::string place = reading.place();
    const std::string message = good ? "" : XML_ErrorString(XML_GetErrorCode(reading.parser));
    XML_ParserFree(reading.parser);
    if (!good)
        fail(place, message);
    // A well-formed file has exactly one root, so the nameless parent has it as its child.
    return std::move(reading.open.front().children.front());
}
