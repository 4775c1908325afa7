/*
 * Compares three lists: the pictures drawn, the names that screens need, and the names in the
 * game's code. Pictures are first grouped by folder, then gathered into one sorted list of names
 * for each set of folders, in which the needs are looked up. Faults are collected and printed
 * together at the end, so one run shows them all.
 */
#include "Needs.h"

#include <fstream>
#include <iostream>
#include <regex>
#include <set>
#include <sstream>

void checkNeeds(const Sketch& sketch, const std::filesystem::path& vocabulary)
{
    // What is wrong, and with which folders: the same fault often shows in many.
    std::map<std::string, std::set<std::string>> wrong;
    std::set<std::string> needed;

    std::map<std::string, std::vector<const Picture*>> folders;
    for (const auto& [path, atlas] : sketch.atlases())
        for (const Picture& picture : atlas.pictures)
            folders[path.substr(0, path.rfind('/'))].push_back(&picture);

    std::map<std::string, std::set<std::string>> sets;
    for (const Sketch::Need& need : sketch.needs()) {
        // A set of folders is gathered only at its first need; later needs with the same text use
        // it again, and its doubles are noted just once.
        auto [found, isNew] = sets.try_emplace(need.folders);
        std::set<std::string>& names = found->second;
        if (isNew) {
            std::istringstream list(need.folders);
            for (std::string folder; list >> folder;)
                for (const Picture* picture : folders[folder])
                    if (!names.insert(picture->name).second)
                        wrong[picture->place + ": \"" + picture->name + "\" is twice in "].insert(need.folders);
        }
        // Names come from words() in the sketch, which gives no empty ones, so back() has a
        // character to read.
        needed.insert(need.name);
        // A name that ends in "*" begins those of a row of pictures.
        const bool isRow = need.name.back() == '*';
        const std::string start = isRow ? need.name.substr(0, need.name.size() - 1) : need.name;
        // The first name not below "start". If any name begins with it, this one does, so a single
        // look is enough for a row as well.
        const auto first = names.lower_bound(start);
        if (first == names.end() || (isRow ? first->compare(0, start.size(), start) != 0 : *first != start))
            if (!sketch.atlases().count("textures/" + start))
                wrong[need.place + ": \"" + start + "\" is missing in "].insert(need.folders);
        // The game's code may name a row by its beginning, without the star.
        if (isRow)
            needed.insert(start);
    }

    std::ifstream stream(vocabulary);
    const std::string code(std::istreambuf_iterator<char>(stream), {});
    // Finds only constants in capitals with a text that is not empty, written with exactly these
    // spaces.
    const std::regex constant("const char\\* [A-Z0-9_]+ = \"([^\"]+)\"");
    for (std::sregex_iterator at(code.begin(), code.end(), constant), end; at != end; ++at)
        if (!needed.count((*at)[1]))
            wrong[vocabulary.string() + ": \"" + (*at)[1].str() + "\" is needed by no screen in art/needed.xml"];

    for (const auto& [fault, sets] : wrong) {
        std::cerr << fault;
        // Faults from the vocabulary belong to no set of folders, so theirs is empty.
        if (!sets.empty())
            std::cerr << *sets.begin();
        if (sets.size() > 1)
            std::cerr << ", and " << sets.size() - 1 << " more sets";
        std::cerr << "\n";
    }
    if (!wrong.empty())
        fail("art", std::to_string(wrong.size()) + " pictures are not where the game looks for them");
}
