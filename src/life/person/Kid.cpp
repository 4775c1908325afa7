#include "life/person/Kid.h"

#include "base/Random.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Income.h"
#include "life/money/Inflation.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/story/GameEventParser.h"
#include "life/words/IncomeTitle.h"

Kid::Kid(int index)
    : _index(index)
{
    Random& chance = Random::life();
    _gender = chance.real() < 0.5 ? Player::GENDER_MALE : Player::GENDER_FEMALE;
    _isGoingJc = chance.real() < 0.5;
    _isGoingUni = _isGoingJc || chance.real() < 0.75;
    if (_isGoingUni && chance.real() < 0.25)
        _uniState = chance.real() < 0.5 ? UNI_AUSSIE : UNI_AMERICA;
    _isGivingParentsAllowance = chance.real() < 0.6;
    _birthday = today();
}

void Kid::addFixedEvents() const
{
    for (const GameEventSchedule& event : GameEventParser::getKidEvents(_index, _birthday))
        life().gameTimeline().addGameEventSchedule(event);
}

std::string Kid::getRecurringExpenseId(int state)
{
    switch (state) {
    case STATE_BORN: return RecurringExpense::ID_KID_NECESSITIES;
    case STATE_PRESCHOOL: return RecurringExpense::ID_KID_PRESCHOOL;
    case STATE_PRIMARY: return RecurringExpense::ID_KID_PRIMARY;
    case STATE_SECONDARY: return RecurringExpense::ID_KID_SECONDARY;
    case STATE_JC: return RecurringExpense::ID_KID_JC;
    case STATE_POLY: return RecurringExpense::ID_KID_POLY;
    case STATE_UNI: return RecurringExpense::ID_KID_UNI;
    default: return {};
    }
}

void Kid::removeExpense(const std::string& baseId) const
{
    if (!baseId.empty())
        life().lifestyle().removeExpense(baseId + std::to_string(_index));
}

void Kid::updateState(int state, int amount)
{
    if (state != _state || amount <= 0) // another fee for the same school is paid as before
        removeExpense(getRecurringExpenseId(_state));
    if (_state == STATE_BORN)
        removeExpense(RecurringExpense::ID_KID_CARE);
    _state = state;

    const std::string fee = getRecurringExpenseId(state);
    if (!fee.empty() && amount > 0) {
        life().lifestyle().setExpense(fee + std::to_string(_index), amount, RecurringExpense::getTitle(fee, _name));
    }

    const bool isLeavingHome
        = state == STATE_ARMY || state == STATE_WORKING || (state == STATE_UNI && _uniState != UNI_LOCAL);
    if (isLeavingHome)
        removeExpense(RecurringExpense::ID_KID_TRANSPORT);
    if (state == STATE_SECONDARY)
        removeExpense(RecurringExpense::ID_KID_ENRICHMENT);
}

bool Kid::isMale() const
{
    return _gender == Player::GENDER_MALE;
}

int Kid::age() const
{
    return today().year() - _birthday.year();
}

void Kid::giveParentsPay() const
{
    if (_state != STATE_WORKING || !_isGivingParentsAllowance)
        return;
    constexpr int ALLOWANCE = 300;
    life().account().addIncome({today(), IncomeTitle::getTitle(IncomeTitle::KID_GIVES, _name),
        life().inflation().getInflatedAmount(ALLOWANCE), Income::TYPE_KID_GIVES_MONEY});
}

void Kid::buyBag(int durability)
{
    _bagBought = today().year();
    _bagDurability = durability;
}

bool Kid::isBagSpoiled() const
{
    return today().year() - _bagBought >= _bagDurability;
}

Tree Kid::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "kidIndex", _index);
    saveVariable(tree, "kidState", _state);
    saveVariable(tree, "kidName", _name);
    saveVariable(tree, "kidGender", _gender);
    saveVariable(tree, "kidBirthday", _birthday);
    saveVariable(tree, "isGoingJc", _isGoingJc);
    saveVariable(tree, "isGoingUni", _isGoingUni);
    saveVariable(tree, "uniState", _uniState);
    saveVariable(tree, "isGivingParentsAllowance", _isGivingParentsAllowance);
    saveVariable(tree, "bagBought", _bagBought);
    saveVariable(tree, "bagDurability", _bagDurability);
    return tree;
}

void Kid::load(const Tree& tree)
{
    _index = loadVariable(tree, "kidIndex", _index);
    _state = loadVariable(tree, "kidState", _state);
    _name = loadVariable(tree, "kidName", _name);
    _gender = loadVariable(tree, "kidGender", _gender);
    _birthday = loadVariable(tree, "kidBirthday", _birthday);
    _isGoingJc = loadVariable(tree, "isGoingJc", _isGoingJc);
    _isGoingUni = loadVariable(tree, "isGoingUni", _isGoingUni);
    _uniState = loadVariable(tree, "uniState", _uniState);
    _isGivingParentsAllowance = loadVariable(tree, "isGivingParentsAllowance", _isGivingParentsAllowance);
    _bagBought = loadVariable(tree, "bagBought", _bagBought);
    _bagDurability = loadVariable(tree, "bagDurability", _bagDurability);
}
