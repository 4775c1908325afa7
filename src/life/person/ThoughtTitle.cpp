#include "life/person/ThoughtTitle.h"

#include "base/Random.h"
#include "base/Text.h"
#include "life/GameManager.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Pets.h"
#include "life/story/CommonEvents.h"
#include "life/words/MiscText.h"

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
        return MiscText::getText(MiscText::THOUGHT_NEW_HOBBY);
    return lastHobby = hobbies[std::size_t(Random::looks().between(0, int(hobbies.size()) - 1))];
}

}

std::string ThoughtTitle::getText(const std::string& id, int data)
{
    static const std::map<std::string, const char*> TITLES{
        {CommonEvents::ID_EXERCISE, MiscText::THOUGHT_EXERCISE},
        {CommonEvents::ID_MEET_FRIENDS, MiscText::THOUGHT_MEET_FRIENDS},
        {CommonEvents::ID_UPGRADE_SKILLS, MiscText::THOUGHT_UPGRADE_SKILLS},
        {CommonEvents::ID_HOLIDAY, MiscText::THOUGHT_HOLIDAY},
        {CommonEvents::ID_WISDOM_TOOTH_THOUGHT, MiscText::THOUGHT_WISDOM_TOOTH},
        {CommonEvents::ID_DAD_DIALYSIS_THOUGHT, MiscText::THOUGHT_DAD_DIALYSIS},
        {CommonEvents::ID_DOG_ACTIVITY, MiscText::THOUGHT_WALK_DOG},
        {CommonEvents::ID_CAT_ACTIVITY, MiscText::THOUGHT_PLAY_WITH_CAT},
    };
    if (id == CommonEvents::ID_HOBBY_THOUGHT)
        return drawHobby();
    const auto title = TITLES.find(id);
    return title == TITLES.end() ? id : MiscText::getText(title->second, petName(data));
}

const std::string& ThoughtTitle::randomHobbyTitle()
{
    return lastHobby;
}
