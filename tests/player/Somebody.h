#pragma once
#include "tests/player/Character.h"

#include <ostream>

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
    constexpr const char* RACES[] = {"chinese", "eurasian", "malay", "indian"};
    return out << "live --seed " << somebody.seed << " --character " << somebody.character << " --sex "
               << (somebody.gender ? "female" : "male") << " --race " << RACES[somebody.race];
}
