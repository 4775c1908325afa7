#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <regex>
#include <set>

namespace fs = std::filesystem;

// The house has floors, and an include only points down.
TEST(Floors, noIncludePointsUp)
{
    const std::map<std::string, int> FLOORS{{"base", 0}, {"life", 1}, {"stage", 1}, {"velos", 2}, {"online", 3},
        {"app", 4}, {"world", 5}, {"events", 6}, {"flows", 7}, {"wallet", 8}, {"game", 9}, {"menus", 10},
        {"start", 11}};
    const auto floorOf = [&](const std::string& path) {
        const auto found = std::find_if(
            FLOORS.begin(), FLOORS.end(), [&](const auto& floor) { return path.starts_with(floor.first + "/"); });
        return found == FLOORS.end() ? std::string{} : found->first;
    };
    const fs::path src = fs::path(FERNWICK_SOURCE) / "src";
    const std::regex INCLUDE("#include \"([^\"]+)\"");
    for (const auto& entry : fs::recursive_directory_iterator(src)) {
        const std::string file = fs::relative(entry.path(), src).generic_string();
        const std::string here = floorOf(file);
        if (!entry.is_regular_file() || here.empty())
            continue;
        std::ifstream stream(entry.path());
        for (std::string line; std::getline(stream, line);) {
            std::smatch match;
            if (!std::regex_search(line, match, INCLUDE))
                continue;
            const std::string there = floorOf(match[1]);
            EXPECT_TRUE(there == here || (!there.empty() && FLOORS.at(there) < FLOORS.at(here)))
                << file << " includes " << match[1];
        }
    }
}
