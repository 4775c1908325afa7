#include "life/person/LifeCards.h"

#include "life/GameManager.h"
#include "life/money/car/Cars.h"
#include "life/money/home/Houses.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "life/save/Variables.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"

namespace {

struct Face {
    const char* title;
    const char* icon;
};

const Face* faceOf(const std::string& id)
{
    static const std::map<std::string, Face> FACES{
        {LifeCards::ID_GET_A_JOB, {MiscText::LIFE_CARD_GET_JOB, Textures::LIFECARD_GET_A_JOB}},
        {LifeCards::ID_FIND_A_JOB, {MiscText::LIFE_CARD_FIND_JOB, Textures::LIFECARD_GET_A_JOB}},
        {LifeCards::ID_MARRIAGE, {MiscText::LIFE_CARD_MARRIAGE, Textures::LIFECARD_MARRIAGE}},
        {LifeCards::ID_CHILD, {MiscText::LIFE_CARD_CHILD, Textures::LIFECARD_CHILD}},
        {LifeCards::ID_HOUSE, {MiscText::LIFE_CARD_HOUSE, Textures::LIFECARD_HOUSE}},
        {LifeCards::ID_SELL_HOUSE, {MiscText::LIFE_CARD_SELL_HOUSE, Textures::LIFECARD_SELL_HOUSE}},
        {LifeCards::ID_CAR, {MiscText::LIFE_CARD_CAR, Textures::LIFECARD_CAR}},
        {LifeCards::ID_SELL_CAR, {MiscText::LIFE_CARD_SELL_CAR, Textures::LIFECARD_SELL_CAR}},
        {LifeCards::ID_RETIRE, {MiscText::LIFE_CARD_RETIRE, Textures::LIFECARD_RETIRE}},
        {LifeCards::ID_UNRETIRE, {MiscText::LIFE_CARD_UNRETIRE, Textures::LIFECARD_UNRETIRE}},
        {LifeCards::ID_PET, {MiscText::LIFE_CARD_PET, Textures::LIFECARD_PET}},
        {LifeCards::ID_GRADUATION, {MiscText::LIFE_CARD_GRADUATION, Textures::LIFECARD_GRADUATION}},
    };
    const auto face = FACES.find(id);
    return face == FACES.end() ? nullptr : &face->second;
}

}

LifeCardRecord::LifeCardRecord(std::string id, int yearPlayed)
    : _id(std::move(id))
    , _yearPlayed(yearPlayed)
{
}

Tree LifeCardRecord::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "id", _id);
    saveVariable(tree, "yearPlayed", _yearPlayed);
    return tree;
}

void LifeCardRecord::load(const Tree& tree)
{
    _id = loadVariable(tree, "id", _id);
    _yearPlayed = loadVariable(tree, "yearPlayed", _yearPlayed);
}

std::string LifeCards::getTitle(const std::string& id)
{
    return faceOf(id) ? MiscText::getText(faceOf(id)->title) : "";
}

std::string LifeCards::getIconTextureName(const std::string& id)
{
    return faceOf(id) ? faceOf(id)->icon : "";
}

std::vector<std::string> LifeCards::getActiveLifeCards() const
{
    const SpecialEvents& story = life().specialEvents();
    const bool isWorking = life().career().isWorking();
    constexpr int MOST_PETS = 3;

    std::vector<std::string> ids;
    if (story.isRetirementLifeCardUnlocked() && isWorking)
        ids.push_back(ID_RETIRE);
    if (story.isFindAJobLifeCardUnlocked() && !isWorking)
        ids.push_back(ID_FIND_A_JOB);
    if (!life().player().isMarried())
        ids.push_back(ID_MARRIAGE);
    else if (life().kids().isReadyToConceive())
        ids.push_back(ID_CHILD);
    ids.push_back(life().houses().numHouseOwn() <= 0 ? ID_HOUSE : ID_SELL_HOUSE);
    ids.push_back(life().cars().numCarsOwn() <= 0 ? ID_CAR : ID_SELL_CAR);
    if (story.isAdoptAPetLifeCardUnlocked() && life().pets().numPetsOwn() < MOST_PETS)
        ids.push_back(ID_PET);
    if (life().mode() == GameManager::MODE_SIMULATOR && life().isTutorial())
        ids.push_back(ID_GET_A_JOB);
    return ids;
}

void LifeCards::addRecord(const std::string& id, int year)
{
    _records.emplace_back(id, year ? year : today().year());
}

std::vector<LifeCardRecord> LifeCards::getCardsOfEpisode() const
{
    std::vector<LifeCardRecord> cards;
    for (auto played = _records.begin() + _currentEpisodeIndex; played != _records.end(); ++played) {
        const auto card = std::find_if(
            cards.begin(), cards.end(), [&](const LifeCardRecord& other) { return other.id() == played->id(); });
        if (card == cards.end())
            cards.push_back(*played);
        else
            card->setCount(card->count() + 1);
    }
    return cards;
}

void LifeCards::reset()
{
    _records.clear();
    _currentEpisodeIndex = 0;
}

Tree LifeCards::save() const
{
    Tree tree = saveList(_records, [](const LifeCardRecord& record) { return record.save(); });
    saveVariable(tree, "currentEpisodeIndex", _currentEpisodeIndex);
    return tree;
}

void LifeCards::load(const Tree& tree)
{
    _records.clear();
    loadList(tree, [this](const Tree& record) { _records.emplace_back().load(record); });
    const int index = loadVariable(tree, "currentEpisodeIndex", _currentEpisodeIndex);
    _currentEpisodeIndex = std::clamp(index, 0, int(_records.size()));
}
