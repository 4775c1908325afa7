#include "life/clock/GameEventSchedule.h"

#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"

GameEventSchedule::GameEventSchedule(const Date& date, std::string id, bool isRandom, int data, int recurringType)
    : _date(date)
    , _gameEventId(std::move(id))
    , _isRandomEvent(isRandom)
    , _data(data)
    , _recurringType(recurringType)
{
}

GameEventSchedule GameEventSchedule::getNewPassiveEventSchedule(const Date& date, const std::string& id)
{
    GameEventSchedule entry(date, id);
    entry._isPassive = true;
    return entry;
}

bool GameEventSchedule::isBefore(const GameEventSchedule& other) const
{
    return _date != other._date ? _date < other._date : placeInDay() < other.placeInDay();
}

// An act ends when everything else is told: nobody talks of a raise in a hospital.
int GameEventSchedule::placeInDay() const
{
    return _gameEventId == CommonEvents::ID_ACT_1_ENDED ? 2 : int(_isPassive);
}

void GameEventSchedule::next(Date now)
{
    while (now >= _date) {
        const int year = _date.year(), month = _date.month(), day = _date.day();
        switch (_recurringType) {
        case RECURRING_MONTHLY: _date = {year, month + 1, day}; break;
        case RECURRING_YEARLY: _date = {year + 1, month, day}; break;
        case RECURRING_BIRTHDAY:
            // Who was born on 29 February celebrates a day early in most years.
            if (life().player().isBirthdayLeapYear())
                _date = {year + 1, 1, (year + 1) % 4 == 0 ? 29 : 28};
            else
                _date = {year + 1, month, day};
            break;
        case RECURRING_LAST_DAY_OF_MONTH: _date = Utils::getLastDayOfMonth(year, month + 1); break;
        default: return;
        }
    }
}

Tree GameEventSchedule::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "date", _date);
    saveVariable(tree, "gameEventId", _gameEventId);
    saveVariable(tree, "isRandomEvent", _isRandomEvent);
    saveVariable(tree, "data", _data);
    saveVariable(tree, "isPassive", _isPassive);
    saveVariable(tree, "recurringType", _recurringType);
    return tree;
}

void GameEventSchedule::load(const Tree& tree)
{
    _date = loadVariable(tree, "date", _date);
    _gameEventId = loadVariable(tree, "gameEventId", _gameEventId);
    _isRandomEvent = loadVariable(tree, "isRandomEvent", _isRandomEvent);
    _data = loadVariable(tree, "data", _data);
    _isPassive = loadVariable(tree, "isPassive", _isPassive);
    _recurringType = loadVariable(tree, "recurringType", _recurringType);
}
