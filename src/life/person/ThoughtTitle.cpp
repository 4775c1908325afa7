#include "life/person/ThoughtTitle.h"

#include "base/Random.h"
#include "base/Text.h"
#include "life/GameManager.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Pets.h"
#include "life/story/CommonEvents.h"

#include <map>
#include <vector>

namespace {

std::string lastHobby;

std::string petName(int place)
{
    const Pets& pets = life().pets();
    return place >= 0 && place < pets.numPetsOwn() ? pets.getPetAt(place).name() : "";
}

// Hobbies stand together among the monthly expenses; only the first group counts.
std::string drawHobby()
{
    std::vector<std::string> hobbies;
    for (const auto& expense : life().lifestyle().recurringExpenses()) {
        if (contains(expense->id(), RecurringExpense::ID_HOBBY))
            hobbies.push_back(expense->title());
        else if (!hobbies.empty())
            break;
    }
    if (hobbies.empty())
        return "New Hobby";
    return lastHobby = hobbies[std::size_t(Random::looks().between(0, int(hobbies.size()) - 1))];
}

}

std::string ThoughtTitle::getText(const std::string& id, int data)
{
    static const std::map<std::string, std::string> TITLES{
        {CommonEvents::ID_EXERCISE, "Exercise"},
        {CommonEvents::ID_MEET_FRIENDS, "Meet Friends"},
        {CommonEvents::ID_UPGRADE_SKILLS, "Upgrade Skills"},
        {CommonEvents::ID_HOLIDAY, "Holiday"},
        {CommonEvents::ID_WISDOM_TOOTH_THOUGHT, "Wisdom Tooth"},
        {CommonEvents::ID_DAD_DIALYSIS_THOUGHT, "Dad's Dialysis"},
    };
    if (id == CommonEvents::ID_DOG_ACTIVITY)
        return "Walk " + petName(data);
    if (id == CommonEvents::ID_CAT_ACTIVITY)
        return "Play With " + petName(data);
    if (id == CommonEvents::ID_HOBBY_THOUGHT)
        return drawHobby();
    const auto title = TITLES.find(id);
    return title == TITLES.end() ? id : title->second;
}

const std::string& ThoughtTitle::randomHobbyTitle()
{
    return lastHobby;
}
