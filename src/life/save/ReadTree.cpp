#include "life/save/ReadTree.h"

#include <nlohmann/json.hpp>

Tree readTree(const std::string& text)
{
    constexpr int DEEPEST = 50;
    constexpr bool THROWS = false;
    const auto isInReach = [](int depth, Tree::parse_event_t, const Tree&) { return depth < DEEPEST; };
    return Tree::parse(text, isInReach, THROWS);
}
