#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"

#include <string>

// Something that will happen in this life, and the day on which it is due.
class GameEventSchedule : public ILoadable {
public:
    static constexpr int RECURRING_NONE = 0;
    static constexpr int RECURRING_MONTHLY = 1;
    static constexpr int RECURRING_YEARLY = 2;
    static constexpr int RECURRING_BIRTHDAY = 3;
    static constexpr int RECURRING_LAST_DAY_OF_MONTH = 4;

    GameEventSchedule() = default;
    GameEventSchedule(
        const Date& date, std::string id, bool isRandom = false, int data = 0, int recurringType = RECURRING_NONE);
    static GameEventSchedule getNewPassiveEventSchedule(const Date& date, const std::string& id);

    const Date& date() const { return _date; }
    const std::string& gameEventId() const { return _gameEventId; }
    bool isRandomEvent() const { return _isRandomEvent; }
    int data() const { return _data; } // the child or the pet it is about
    int recurringType() const { return _recurringType; }

    // A passive event happens by itself, without anybody coming to visit.
    bool isPassive() const { return _isPassive; }
    void setIsPassive(bool isPassive) { _isPassive = isPassive; }

    // Earlier days first, and on one day those that somebody has to play.
    bool isBefore(const GameEventSchedule& other) const;

    // Moves a recurring event on to its first day after `now`.
    void next(Date now);

    void reset() override {}
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    int placeInDay() const;

    Date _date;
    std::string _gameEventId;
    bool _isRandomEvent = false;
    int _data = 0;
    bool _isPassive = false;
    int _recurringType = RECURRING_NONE;
};
