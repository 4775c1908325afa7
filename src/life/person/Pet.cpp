#include "life/person/Pet.h"

#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Inflation.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"

Pet::Pet(int index, int type, const std::string& name, int gender, int foodType, const Date& dateBorn)
    : _index(index)
    , _type(type)
    , _name(name)
    , _gender(gender)
    , _dateBorn(dateBorn)
{
    updateFoodExpense(foodType);
    addLicenseEvent();
    addVaccinationEvent(true);
    addDeathEvent();
}

bool Pet::isMale() const
{
    return _gender == Player::GENDER_MALE;
}

void Pet::updateFoodExpense(int foodType)
{
    if (foodType == _foodType)
        return;
    _foodType = foodType;
    const bool isWet = foodType == FOOD_WET;
    const std::string id = RecurringExpense::ID_PET_FOOD + std::to_string(_index);
    const auto title = RecurringExpense::getTitle(RecurringExpense::ID_PET_FOOD, isWet ? "Wet" : "Dry", _name);
    Lifestyle& lifestyle = life().lifestyle();
    lifestyle.setExpense(id, getFoodCost(_type, isWet), title);
    // An expense that is there already keeps its title.
    lifestyle.getExpense(id)->setTitle(title.value_or(""));
}

void Pet::addLicenseEvent() const
{
    if (_type != TYPE_DOG)
        return;
    GameTimeline& calendar = life().gameTimeline();
    const Date nextJanuary{calendar.currentDate().year() + 1, 0, 18};
    calendar.addGameEvent(nextJanuary, CommonEvents::ID_PET_LICENSE_FEE, _index);
}

void Pet::addVaccinationEvent(bool isVaccinatedNow)
{
    if (isVaccinatedNow)
        vaccinate();
    GameTimeline& calendar = life().gameTimeline();
    const Date today = calendar.currentDate();
    calendar.addGameEvent(today.plusYears(1), CommonEvents::ID_PET_VACCINATION, _index);

    constexpr int YEARS_OF_PROTECTION = 3;
    if (today.year() - _yearLastVaccinated >= YEARS_OF_PROTECTION && Utils::getRandomInt(1, 100) <= 40) {
        const int days = 60 + Utils::getRandomInt(0, 240);
        calendar.addGameEvent(today.plusDays(days), CommonEvents::ID_PET_SICK, _index);
    }
}

void Pet::vaccinate()
{
    _yearLastVaccinated = today().year();
}

void Pet::addDeathEvent() const
{
    const Date first = _dateBorn.plusYears(10);
    const Date last = _dateBorn.plusYears(_type == TYPE_DOG ? 13 : 14);
    const int days = Utils::getRandomInt(1, Utils::getDateDaysDifference(first, last));
    life().gameTimeline().addGameEvent(first.plusDays(days), CommonEvents::ID_PET_DEATH_CUTSCENE, _index);
}

void Pet::die()
{
    const std::shared_ptr<Pet> self = shared_from_this(); // the list lets go of it here
    life().lifestyle().removeExpense(RecurringExpense::ID_PET_FOOD + std::to_string(_index));
    for (const char* id :
        {CommonEvents::ID_PET_LICENSE_FEE, CommonEvents::ID_PET_VACCINATION, CommonEvents::ID_PET_SICK})
        life().gameTimeline().removeGameEvent(id, {}, _index);
    life().pets().removePet(_index);
}

int Pet::getAdoptionCost(int type)
{
    return type == TYPE_DOG ? 180 : 100;
}

int Pet::getVaccinationCost(int type)
{
    return type == TYPE_DOG ? 120 : 80;
}

int Pet::getFoodCost(int type, bool isWet, bool isBaseAmount)
{
    const int cost = isWet ? 250 : type == TYPE_DOG ? 40 : 30;
    return isBaseAmount ? cost : life().inflation().getInflatedAmount(cost);
}

std::string Pet::getPetFoodButtonTitle(const std::string& label, int cost)
{
    return label + " ($" + std::to_string(cost) + "/mth)";
}

Tree Pet::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "index", _index);
    saveVariable(tree, "type", _type);
    saveVariable(tree, "name", _name);
    saveVariable(tree, "gender", _gender);
    saveVariable(tree, "foodType", _foodType);
    saveVariable(tree, "yearLastVaccinated", _yearLastVaccinated);
    saveVariable(tree, "dateBorn", _dateBorn);
    return tree;
}

void Pet::load(const Tree& tree)
{
    _index = loadVariable(tree, "index", _index);
    _type = loadVariable(tree, "type", _type);
    _name = loadVariable(tree, "name", _name);
    _gender = loadVariable(tree, "gender", _gender);
    _foodType = loadVariable(tree, "foodType", _foodType);
    _yearLastVaccinated = loadVariable(tree, "yearLastVaccinated", _yearLastVaccinated);
    _dateBorn = loadVariable(tree, "dateBorn", _dateBorn);
}
