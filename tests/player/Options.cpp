#include "tests/player/Options.h"

#include "tests/player/Somebody.h"

#include <algorithm>

namespace {

int placeOf(const std::string& word, const std::vector<std::string>& words)
{
    const auto place = std::find(words.begin(), words.end(), word);
    return place == words.end() ? -1 : int(place - words.begin());
}

}

Options::Options(int count, char** words)
{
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
        else if (option == "--many")
            many = std::atoi(value.c_str());
        else if (option == "--shots")
            shots = value;
        else
            isGood = false;
    }
    isGood = isGood && count % 2 == 1 && gender >= 0 && race >= 0 && placeOf(character, Character::names()) >= 0;
}
