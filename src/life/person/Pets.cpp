#include "life/person/Pets.h"

#include "base/Entry.h"
#include "life/GameManager.h"
#include "life/person/Thoughts.h"
#include "life/save/Variables.h"

namespace {

std::vector<std::string> together(std::vector<std::string> names, const std::vector<std::string>& others)
{
    names.insert(names.end(), others.begin(), others.end());
    return names;
}

bool strike(std::vector<std::string>& names, const std::string& name)
{
    const auto found = std::find(names.begin(), names.end(), name);
    if (found == names.end())
        return false;
    names.erase(found);
    return true;
}

}

void Pets::addPet(
    int type, const std::string& name, int gender, int foodType, const Date& dateBorn, const std::string& drawnName)
{
    _pets.push_back(std::make_shared<Pet>(_nextPetIndex, type, name, gender, foodType, dateBorn));
    ++_nextPetIndex;
    const bool isDog = type == Pet::TYPE_DOG;
    if (!strike(isDog ? _dogMaleNames : _catMaleNames, drawnName))
        strike(isDog ? _dogFemaleNames : _catFemaleNames, drawnName);
    life().thoughts().renewDefaultThoughts(); // a walk with each of them
    onPetsChangeSignal.dispatch();
}

bool Pets::removePet(int index)
{
    const auto pet
        = std::find_if(_pets.begin(), _pets.end(), [index](const auto& pet) { return pet->index() == index; });
    if (pet == _pets.end())
        return false;
    _pets.erase(pet);
    life().thoughts().renewDefaultThoughts();
    onPetsChangeSignal.dispatch();
    return true;
}

Pet& Pets::getPetAt(int position) const
{
    static Pet blank;
    if (const std::shared_ptr<Pet>& pet = entryOf(_pets, position, "pet"))
        return *pet;
    return blank = {};
}

Pet* Pets::getPetByIndex(int index) const
{
    const auto pet
        = std::find_if(_pets.begin(), _pets.end(), [index](const auto& pet) { return pet->index() == index; });
    return pet == _pets.end() ? nullptr : pet->get();
}

std::vector<std::string> Pets::getDogNames() const
{
    return together(_dogMaleNames, _dogFemaleNames);
}

std::vector<std::string> Pets::getCatNames() const
{
    return together(_catMaleNames, _catFemaleNames);
}

void Pets::reset()
{
    _dogMaleNames = {"Boomer", "Rocky", "Buster", "Diesel", "Maximus", "Milo", "Cooper"};
    _dogFemaleNames = {"Roxy", "Oreo", "Ruby", "Lady", "Lola", "Lucy", "Pepper"};
    _catMaleNames = {"Patches", "Boots", "Leo", "Garfield", "Simba", "Felix", "Smudge"};
    _catFemaleNames = {"Mittens", "Amber", "Snowball", "Kiara", "Buttons", "Waffles", "Luna"};
    _nextPetIndex = 0;
    _pets.clear();
}

Tree Pets::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "dogMaleNames", _dogMaleNames);
    saveVariable(tree, "dogFemaleNames", _dogFemaleNames);
    saveVariable(tree, "catMaleNames", _catMaleNames);
    saveVariable(tree, "catFemaleNames", _catFemaleNames);
    saveVariable(tree, "nextPetIndex", _nextPetIndex);
    tree["pets"] = saveList(_pets, [](const auto& pet) { return pet->save(); });
    return tree;
}

void Pets::load(const Tree& tree)
{
    _dogMaleNames = loadVariable(tree, "dogMaleNames", _dogMaleNames);
    _dogFemaleNames = loadVariable(tree, "dogFemaleNames", _dogFemaleNames);
    _catMaleNames = loadVariable(tree, "catMaleNames", _catMaleNames);
    _catFemaleNames = loadVariable(tree, "catFemaleNames", _catFemaleNames);
    _nextPetIndex = loadVariable(tree, "nextPetIndex", _nextPetIndex);
    if (!hasVariable(tree, "pets"))
        return;
    _pets.clear();
    loadList(tree.at("pets"), [this](const Tree& pet) { _pets.emplace_back(std::make_shared<Pet>())->load(pet); });
}
