#pragma once
#include "base/Signal.h"
#include "life/ILoadable.h"
#include "life/person/Pet.h"

#include <memory>
#include <string>
#include <vector>

// The player's pets, and the names that the shelter has left to give.
class Pets : public ILoadable {
public:
    Signal<> onPetsChangeSignal;

    // The last name is the one from the shelter, which no other pet will get.
    void addPet(int type, const std::string& name, int gender, int foodType, const Date& dateBorn,
        const std::string& drawnName);
    bool removePet(int index);

    // A pet's place changes when an older one dies, its index never.
    Pet& getPetAt(int position) const;
    Pet* getPetByIndex(int index) const;
    int numPetsOwn() const { return int(_pets.size()); }

    // The male names first.
    std::vector<std::string> getDogNames() const;
    std::vector<std::string> getCatNames() const;
    int getDogMaleNamesLength() const { return int(_dogMaleNames.size()); }
    int getCatMaleNamesLength() const { return int(_catMaleNames.size()); }

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    std::vector<std::string> _dogMaleNames;
    std::vector<std::string> _dogFemaleNames;
    std::vector<std::string> _catMaleNames;
    std::vector<std::string> _catFemaleNames;
    int _nextPetIndex = 0;
    std::vector<std::shared_ptr<Pet>> _pets;
};
