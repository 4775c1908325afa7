#include "life/save/SaveCheck.h"

#include "base/Text.h"
#include "life/GameManager.h"
#include "life/save/Variables.h"

#include <string_view>

namespace {

struct Range {
    const char* path; // "*" stands for every record of a list
    double lowest;
    double highest;
};

// What the game looks up by number.
constexpr Range NUMBERS[]{
    {"actId", 0, 3},
    {"mode", 0, 1},
    {"gameDate/yearOffset", 0, 1},
    {"gameTimeline/chapterId", 0, 4},
    {"gameTimeline/gameEventSchedules/*/recurringType", 0, 4},
    {"player/gender", 0, 1},
    {"player/race", 0, 3},
    {"player/age", 0, 200},
    {"attributes/attributes/*", 0, 100},
    {"attributes/prevAttributes/*", 0, 100},
    {"career/occupationId", 0, 8},
    {"career/rank", 0, 8},
    {"kids/conceivingState", 0, 2},
    {"kids/kids/*/kidState", 0, 8},
    {"kids/kids/*/kidGender", 0, 1},
    {"kids/kids/*/uniState", 0, 2},
    {"pets/pets/*/type", 0, 1},
    {"pets/pets/*/gender", 0, 1},
};

// From these days the clock goes on: none may lie outside a lifetime.
constexpr const char* DAYS[]{
    "gameTimeline/currentDate",
    "gameTimeline/episodeStartDate",
    "gameTimeline/episodeEndDate",
    "gameTimeline/gameEventSchedules/*/date",
};

bool isInRange(const Tree& value, double lowest, double highest)
{
    return value.is_number() && value.get<double>() >= lowest && value.get<double>() <= highest;
}

// Finds the first value on the path that the test refuses.
template <class Test>
std::string findFault(const Tree& tree, std::string_view path, const Test& isSound)
{
    const std::size_t slash = path.find('/');
    const std::string key(path.substr(0, slash));
    const auto check = [&](const std::string& name, const Tree& value) -> std::string {
        const bool isLeaf = slash == std::string_view::npos;
        const std::string rest = isLeaf ? "" : findFault(value, path.substr(slash + 1), isSound);
        return isLeaf ? (isSound(value) ? "" : name) : rest.empty() ? "" : name + "/" + rest;
    };
    if (key != "*")
        return hasVariable(tree, key) ? check(key, tree.at(key)) : "";
    for (const auto& [name, value] : tree.items()) {
        if (const std::string fault = check(name, value); !fault.empty())
            return fault;
    }
    return "";
}

// A branch must be a branch, a text a text: what can't be read would be lost.
std::string findOtherKind(const Tree& present, const Tree& save)
{
    for (const auto& [key, value] : save.items()) {
        if (!hasVariable(present, key) || value.is_null())
            continue;
        const Tree& expected = present.at(key);
        const bool isSameKind
            = value.is_structured() == expected.is_structured() && value.is_string() == expected.is_string();
        if (!isSameKind)
            return key;
        if (!value.is_object())
            continue;
        if (const std::string fault = findOtherKind(expected, value); !fault.empty())
            return key + "/" + fault;
    }
    return "";
}

}

std::string SaveCheck::faultIn(const Tree& save)
{
    if (!save.is_object() || !hasVariable(save, "gameTimeline") || !hasVariable(save, "player"))
        return "the life itself";
    if (const std::string fault = findOtherKind(GameManager::instance().save(), save); !fault.empty())
        return fault;
    if (!hasVariable(save.at("gameTimeline"), "currentDate"))
        return "gameTimeline/currentDate";

    for (const Range& range : NUMBERS) {
        const auto isSound = [&](const Tree& value) { return isInRange(value, range.lowest, range.highest); };
        if (const std::string fault = findFault(save, range.path, isSound); !fault.empty())
            return fault;
    }
    const double first = double(Date(2013, 0, 1).milliseconds());
    const double last = double(Date(2200, 0, 1).milliseconds());
    for (const char* path : DAYS) {
        const auto isSound = [&](const Tree& value) { return isInRange(value, first, last); };
        if (const std::string fault = findFault(save, path, isSound); !fault.empty())
            return fault;
    }
    return "";
}
