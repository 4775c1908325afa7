#include "world/FamilyIcons.h"

#include "life/GameManager.h"
#include "life/person/Kids.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/story/NpcId.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Image.h"

namespace {

constexpr double GAP = 5;
constexpr const char* THUMBNAIL = "thumbnail_";

}

FamilyIcons::FamilyIcons()
{
    setPosition(GAP, 60); // below the timeline
    setScale(0.85); // and five in a column end above the wallet
    setTouchable(false);
}

void FamilyIcons::init()
{
    life().player().onMaritalStatusChangeSignal.add(this, &FamilyIcons::update);
    life().kids().onNewKidSignal.add(this, &FamilyIcons::update);
    life().pets().onPetsChangeSignal.add(this, &FamilyIcons::update);
    update();
}

void FamilyIcons::deinit()
{
    life().player().onMaritalStatusChangeSignal.removeAll(this);
    life().kids().onNewKidSignal.removeAll(this);
    life().pets().onPetsChangeSignal.removeAll(this);
}

void FamilyIcons::update()
{
    std::vector<std::string> spouse, kids, pets;
    if (life().player().isMarried())
        spouse.push_back(Textures::thumbnailSpouse());
    for (int i = 0; i < life().kids().getNumKids(); ++i)
        kids.push_back(THUMBNAIL + Textures::npcIdle(NpcId::ID_CHILD, i));
    for (int i = 0; i < life().pets().numPetsOwn(); ++i)
        pets.push_back(THUMBNAIL + Textures::npcIdle(NpcId::ID_PET, life().pets().getPetAt(i).index()));
    set(_pets, pets);
    set(_spouse, spouse);
    set(_kids, kids);
    placeKids();
    placePets();
}

// Whoever is there already only gets another face.
void FamilyIcons::set(Icons& icons, const std::vector<std::string>& pictures)
{
    while (icons.size() > pictures.size()) {
        icons.back()->removeFromParent();
        icons.pop_back();
    }
    for (std::size_t i = 0; i < pictures.size(); ++i) {
        const Texture face = AssetManager::instance().getTexture(pictures[i]);
        if (i == icons.size())
            icons.push_back(addChild(std::make_shared<Image>(face)));
        icons[i]->setTexture(face);
        icons[i]->readjustSize();
    }
}

// Below the spouse; more than three share the room of three.
void FamilyIcons::placeKids()
{
    const int count = int(_kids.size());
    for (int i = 0; i < count; ++i) {
        const double place = _kids[std::size_t(i)]->height() + GAP;
        _kids[std::size_t(i)]->setY(count <= 3 ? place * (i + 1) : place + i * place * 2 / (count - 1));
    }
}

// Below the family, side by side where there would be no room for a column.
void FamilyIcons::placePets()
{
    constexpr double COVERED = 0.6;
    const auto& above = _kids.empty() ? _spouse : _kids;
    const double top = above.empty() || _spouse.empty() ? 0 : above.back()->y() + above.back()->height() + GAP;
    const bool isColumn = _spouse.empty() || _kids.size() + _pets.size() <= 4;
    for (std::size_t i = 0; i < _pets.size(); ++i) {
        const Image& pet = *_pets[i];
        _pets[i]->setPosition(
            isColumn ? 0 : pet.width() * COVERED * double(i), top + (isColumn ? (pet.height() + GAP) * double(i) : 0));
    }
}
