#include "life/person/PetAdoption.h"

#include "base/Text.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/person/Attributes.h"
#include "life/person/LifeCards.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/Warnings.h"

namespace {

// The male names come first. The age goes with the place in the row.
std::vector<PetAdoption::Candidate> drawCandidates(std::vector<std::string> names, int maleNames)
{
    std::vector<PetAdoption::Candidate> candidates;
    for (const int months : {6, 12, 24}) {
        if (names.empty())
            break;
        const int drawn = Utils::getRandomInt(0, int(names.size()) - 1);
        const bool isMale = drawn < maleNames;
        candidates.push_back({names[drawn], isMale ? Player::GENDER_MALE : Player::GENDER_FEMALE, months});
        names.erase(names.begin() + drawn);
        maleNames -= isMale;
    }
    return candidates;
}

}

PetAdoption::PetAdoption()
{
    const Pets& pets = life().pets();
    _candidates[Pet::TYPE_DOG] = drawCandidates(pets.getDogNames(), pets.getDogMaleNamesLength());
    _candidates[Pet::TYPE_CAT] = drawCandidates(pets.getCatNames(), pets.getCatMaleNamesLength());
}

void PetAdoption::choose(int type, int candidate)
{
    _type = type;
    _candidate = candidate;
    _name = this->candidate().name;
}

void PetAdoption::setName(const std::string& name)
{
    if (const std::string word = trim(name); !word.empty())
        _name = word;
}

std::string PetAdoption::adopt() const
{
    if (!life().account().addExpense(
            {today(), ExpenseTitle::getTitle(ExpenseTitle::PET_ADOPTION, _name), Pet::getAdoptionCost(_type)}))
        return Warnings::getWarningMessage(Warnings::ID_NOT_ENOUGH_MONEY);
    life().pets().addPet(
        _type, _name, candidate().gender, _foodType, today().plusMonths(-candidate().months), candidate().name);
    life().lifecards().addRecord(LifeCards::ID_PET);
    life().attributes().addPoint(Attributes::SOCIAL, 3);
    life().attributes().addPoint(Attributes::STRESS, -3);
    return {};
}
