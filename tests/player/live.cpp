// Prints a life: live --seed 5 --character saver --sex female --race malay
#include "life/Outside.h"
#include "life/story/SystemData.h"
#include "tests/player/AutomaticPlayer.h"

#include <algorithm>
#include <iostream>

namespace {

const std::vector<std::string> SEXES{"male", "female"};
const std::vector<std::string> RACES{"chinese", "eurasian", "malay", "indian"};

int placeOf(const std::string& word, const std::vector<std::string>& words)
{
    const auto place = std::find(words.begin(), words.end(), word);
    return place == words.end() ? -1 : int(place - words.begin());
}

int explain()
{
    std::cerr << "live [--seed NUMBER] [--character saver|spender|refuser|dice] [--sex male|female]\n"
                 "     [--race chinese|eurasian|malay|indian] [--years NUMBER]\n";
    return 2;
}

}

int main(int count, char** words)
{
    std::uint64_t seed = 1;
    std::string character = "saver";
    int gender = 0, race = 0, years = 100;
    for (int i = 1; i + 1 < count; i += 2) {
        const std::string option = words[i], value = words[i + 1];
        if (option == "--seed")
            seed = std::strtoull(value.c_str(), nullptr, 10);
        else if (option == "--character")
            character = value;
        else if (option == "--sex")
            gender = placeOf(value, SEXES);
        else if (option == "--race")
            race = placeOf(value, RACES);
        else if (option == "--years")
            years = std::atoi(value.c_str());
        else
            return explain();
    }
    if (count % 2 == 0 || gender < 0 || race < 0 || placeOf(character, Character::names()) < 0)
        return explain();

    Outside::instance().readTablesFrom(FERNWICK_SOURCE "/data/sysdata");
    SystemData::init();
    AutomaticPlayer player{character, seed, &std::cout};
    player.beginLife(gender, race);
    player.live(years);
    for (const std::string& fault : player.faults())
        std::cerr << fault << '\n';
}
