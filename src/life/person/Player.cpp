#include "life/person/Player.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Career.h"
#include "life/person/Thoughts.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"

namespace {

constexpr const char* DEFAULT_NAME_MALE = "Stan";
constexpr const char* DEFAULT_NAME_FEMALE = "Tessa";

}

std::string Player::getDefaultName() const
{
    return isMale() ? DEFAULT_NAME_MALE : DEFAULT_NAME_FEMALE;
}

std::string Player::getSpouseName() const
{
    return isMale() ? DEFAULT_NAME_FEMALE : DEFAULT_NAME_MALE;
}

int Player::startAge() const
{
    return isMale() ? Constants::START_AGE_MALE : Constants::START_AGE_FEMALE;
}

int Player::startAge(const Date& birthday) const
{
    const Date next{life().GAME_START_YEAR(), birthday.month(), birthday.day()};
    return startAge() - (next > life().GAME_START_DATE_OBJECT() ? 1 : 0);
}

void Player::setGender(int gender)
{
    _gender = gender;
    _age = startAge();
    onAgeChangedSignal.dispatch(_age);
}

void Player::setBirthday(const Date& date)
{
    _birthday = date;
    GameEventSchedule entry(date, CommonEvents::ID_BIRTHDAY, false, 0, GameEventSchedule::RECURRING_BIRTHDAY);
    entry.next(life().GAME_START_DATE_OBJECT());
    _age -= startAge() - startAge(date);
    life().gameTimeline().addGameEventSchedule(std::move(entry));
}

bool Player::isBirthdayLeapYear() const
{
    return _birthday.month() == 1 && _birthday.day() == 29;
}

void Player::onBirthday()
{
    ++_age;
    onAgeChangedSignal.dispatch(_age);
}

void Player::setIsMarried(bool isMarried)
{
    _isMarried = isMarried;
    life().thoughts().renewDefaultThoughts();
    onMaritalStatusChangeSignal.dispatch();
}

int Player::annualSalary() const
{
    return life().career().salary() * 12;
}

void Player::setState(int state)
{
    _state = state;
    onStateChangedSignal.dispatch(state);
}

void Player::reset()
{
    _name.clear();
    _gender = GENDER_MALE;
    _race = RACE_CHINESE;
    _age = 0;
    _isMarried = false;
    _isSpouseWorking = true;
    _isMumHelping = false;
    _isFinLitTutorialShown = false;
    _travelCount = 0;
    _travelCurse = Utils::getRandomInt(0, 2);
    _accidentCount = 0;
    _state = STATE_NORMAL;
    _birthday = Date::today();
}

Tree Player::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "name", _name);
    saveVariable(tree, "birthday", _birthday);
    saveVariable(tree, "gender", _gender);
    saveVariable(tree, "race", _race);
    saveVariable(tree, "age", _age);
    saveVariable(tree, "isMarried", _isMarried);
    saveVariable(tree, "isSpouseWorking", _isSpouseWorking);
    saveVariable(tree, "isMumHelping", _isMumHelping);
    saveVariable(tree, "isFinLitTutorialShown", _isFinLitTutorialShown);
    saveVariable(tree, "travelCount", _travelCount);
    saveVariable(tree, "travelCurse", _travelCurse);
    saveVariable(tree, "accidentCount", _accidentCount);
    return tree;
}

void Player::load(const Tree& tree)
{
    _name = loadVariable(tree, "name", _name);
    _birthday = loadVariable(tree, "birthday", _birthday);
    _gender = loadVariable(tree, "gender", _gender);
    _race = loadVariable(tree, "race", _race);
    _age = loadVariable(tree, "age", _age);
    _isMarried = loadVariable(tree, "isMarried", _isMarried);
    _isSpouseWorking = loadVariable(tree, "isSpouseWorking", _isSpouseWorking);
    _isMumHelping = loadVariable(tree, "isMumHelping", _isMumHelping);
    _isFinLitTutorialShown = loadVariable(tree, "isFinLitTutorialShown", _isFinLitTutorialShown);
    _travelCount = loadVariable(tree, "travelCount", _travelCount);
    _travelCurse = loadVariable(tree, "travelCurse", _travelCurse);
    _accidentCount = loadVariable(tree, "accidentCount", _accidentCount);
    _state = STATE_NORMAL;
}
