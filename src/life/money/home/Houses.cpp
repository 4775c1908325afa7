#include "life/money/home/Houses.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Income.h"
#include "life/money/home/House.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/words/IncomeTitle.h"

namespace {

bool earnsLittleEnough()
{
    const Player& player = life().player();
    const int salary = life().career().salary();
    if (!player.isMarried())
        return salary <= Houses::HDB_INCOME_CEILING_SINGLE;
    return (player.isSpouseWorking() ? salary * 2 : salary) <= Houses::HDB_INCOME_CEILING_MARRIED;
}

}

Houses::Houses() = default;
Houses::~Houses() = default;

int Houses::checkEligibility(int type) const
{
    if (type == House::TYPE_CONDOMINIUM || type == House::TYPE_LANDED)
        return ELIGIBLE;
    if (type != House::TYPE_HDB_NEW && type != House::TYPE_HDB_RESALE)
        return 0;
    if (std::any_of(_houses.begin(), _houses.end(), [](const auto& house) { return house->isHdb(); }))
        return ERROR_ALREADY_OWN_HDB;
    if (ownHouse())
        return ERROR_ALREADY_OWN_HOUSE;
    const Player& player = life().player();
    if (player.age() < HDB_MIN_AGE && !player.isMarried())
        return ERROR_NOT_35_OR_MARRIED;
    return type == House::TYPE_HDB_NEW && !earnsLittleEnough() ? ERROR_ABOVE_INCOME_CEILING : ELIGIBLE;
}

int Houses::getGrantAmount(int type) const
{
    if (_hasTakenGrant || type != House::TYPE_HDB_RESALE || !earnsLittleEnough())
        return 0;
    return life().player().isMarried() ? 30000 : 15000;
}

void Houses::takeGrant(int amount)
{
    _hasTakenGrant = true;
    Account& account = life().account();
    account.setCpfOA(account.cpfOA() + amount);
}

House& Houses::buyHouse(int type, int cpfUsed)
{
    const auto house = std::make_shared<House>(_nextHouseIndex++, type, cpfUsed);
    house->updateMonthlyExpenses();
    _houses.push_back(house);
    return *house;
}

int Houses::sellHouse(int index)
{
    House* house = getHouse(index);
    if (!house)
        return 0;
    const int refund = house->sell();
    std::erase_if(_houses, [=](const auto& other) { return other.get() == house; });
    return refund;
}

int Houses::sellAllHouse()
{
    int refund = 0;
    while (ownHouse())
        refund += sellHouse(_houses.front()->index());
    return refund;
}

House* Houses::getHouse(int index) const
{
    const auto found
        = std::find_if(_houses.begin(), _houses.end(), [=](const auto& house) { return house->index() == index; });
    return found != _houses.end() ? found->get() : nullptr;
}

int Houses::getAllHousesValue() const
{
    int value = 0;
    for (const auto& house : _houses)
        value += House::getHouseValue(house->type());
    return value;
}

void Houses::payYearlyExpenses()
{
    for (const auto& house : _houses)
        house->payYearlyExpenses();
}

void Houses::compoundCpfInterest()
{
    for (const auto& house : _houses)
        house->compoundCpfInterest();
}

void Houses::addSpouseHousingContribution()
{
    if (!life().player().isMarriedAndSpouseWorking())
        return;
    int half = 0;
    for (const auto& house : _houses)
        half = wholeDollars(half + house->getMonthlyPayableAmount() / 2.0);
    const std::string title = IncomeTitle::getTitle(IncomeTitle::SPOUSE_CONTRIBUTION_HOUSE);
    life().account().addIncome({today(), title, half, Income::TYPE_SPOUSE_HOUSING_CONTRIBUTION});
}

void Houses::reset()
{
    _hasTakenGrant = false;
    _nextHouseIndex = 0;
    _houses.clear();
}

Tree Houses::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "hasTakenGrant", _hasTakenGrant);
    saveVariable(tree, "nextHouseIndex", _nextHouseIndex);
    tree["houses"] = saveList(_houses, [](const auto& house) { return house->save(); });
    return tree;
}

void Houses::load(const Tree& tree)
{
    _hasTakenGrant = loadVariable(tree, "hasTakenGrant", _hasTakenGrant);
    _nextHouseIndex = loadVariable(tree, "nextHouseIndex", _nextHouseIndex);
    if (!hasVariable(tree, "houses"))
        return;
    _houses.clear();
    loadList(tree.at("houses"), [&](const Tree& saved) {
        _houses.push_back(std::make_shared<House>(0, House::TYPE_HDB_RESALE));
        _houses.back()->load(saved);
    });
}
