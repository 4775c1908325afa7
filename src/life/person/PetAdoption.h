#pragma once
#include "base/Entry.h"
#include "life/person/Pet.h"

#include <array>
#include <string>
#include <vector>

// A visit to the animal shelter, where three dogs and three cats hope for a
// home. The player takes one along, with a name and a kind of food.
class PetAdoption {
public:
    struct Candidate {
        std::string name; // as the shelter calls it
        int gender;
        int months; // old
    };

    static constexpr int MAX_NAME_LENGTH = 10;

    PetAdoption();

    // Fewer than three, or none, when the shelter has run out of them.
    const std::vector<Candidate>& candidates(int type) const { return entryOf(_candidates, type, "kind of pet"); }

    void choose(int type, int candidate); // keeps the name that it has
    void setName(const std::string& name); // for good; nothing but blanks keeps the old one
    void setFoodType(int foodType) { _foodType = foodType; }
    int type() const { return _type; }
    const Candidate& candidate() const { return entryOf(candidates(_type), _candidate, "pet to adopt"); }
    const std::string& name() const { return _name; }
    int foodType() const { return _foodType; }

    std::string adopt() const; // a warning, or nothing when it moves in

private:
    std::array<std::vector<Candidate>, 2> _candidates; // by type
    int _type = Pet::TYPE_DOG;
    int _candidate = 0;
    std::string _name;
    int _foodType = Pet::FOOD_DRY;
};
