#pragma once
#include "tests/player/Character.h"

#include <ostream>

// What the numbers of a player's sex and race stand for.
inline const std::vector<std::string> SEXES{"male", "female"};
inline const std::vector<std::string> RACES{"chinese", "eurasian", "malay", "indian"};

// One of many: every mixture of character, sex and race comes up.
struct Somebody {
    explicit Somebody(int number)
        : character(Character::names()[std::size_t(number) % 4])
        , gender(number / 4 % 2)
        , race(number / 8 % 4)
        , seed(std::uint64_t(number))
    {
    }
    std::string character;
    int gender;
    int race;
    std::uint64_t seed;
};

inline std::ostream& operator<<(std::ostream& out, const Somebody& somebody)
{
    return out << "live --seed " << somebody.seed << " --character " << somebody.character << " --sex "
               << SEXES.at(std::size_t(somebody.gender)) << " --race " << RACES.at(std::size_t(somebody.race));
}
