/*
 * Loads the icon set once and hands out copies of single drawings, recoloured on request by
 * replacing fill attributes in the SVG text.
 */
#include "Icons.h"

#include "Element.h"

#include <nlohmann/json.hpp>

#include <fstream>
#include <sstream>

struct Icons::Set {
    nlohmann::json all;
};

Icons::Icons(const std::filesystem::path& file)
    : _set(std::make_unique<Set>())
{
    std::ifstream stream(file);
    if (!stream)
        fail(file.string(), "cannot be read");
    _set->all = nlohmann::json::parse(stream)["icons"];
}

// Stands here and not in the header because the unique_ptr can delete a Set only where its
// definition is known.
Icons::~Icons() = default;

std::string Icons::drawing(const std::string& name, const std::string& swap, const std::string& place) const
{
    const auto found = _set->all.find(name);
    if (found == _set->all.end())
        fail(place, "there is no icon \"" + name + "\"");
    std::string body = (*found)["body"];

    // Each pair works on the result of the one before: "a:b b:c" turns both a and b into c.
    std::istringstream pairs(swap);
    for (std::string pair; pairs >> pair;) {
        const size_t colon = pair.find(':');
        if (colon == std::string::npos)
            fail(place, "\"" + pair + "\" is no pair old:new");
        const std::string from = "fill=\"" + pair.substr(0, colon) + "\"";
        const std::string to = "fill=\"" + pair.substr(colon + 1) + "\"";
        if (body.find(from) == std::string::npos)
            fail(place, "icon \"" + name + "\" has nothing coloured " + pair.substr(0, colon));
        // Goes on behind the new text; searching it again would never end for a pair such as
        // "red:red".
        for (size_t at = 0; (at = body.find(from, at)) != std::string::npos; at += to.size())
            body.replace(at, from.size(), to);
    }
    return body;
}
