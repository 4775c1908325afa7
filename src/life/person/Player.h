#pragma once
#include "base/Date.h"
#include "base/Signal.h"
#include "life/ILoadable.h"

#include <string>

// The person whose life is played, and the family around them.
class Player : public ILoadable {
public:
    static constexpr int GENDER_MALE = 0;
    static constexpr int GENDER_FEMALE = 1;
    static constexpr int RACE_CHINESE = 0;
    static constexpr int RACE_EURASIAN = 1;
    static constexpr int RACE_MALAY = 2;
    static constexpr int RACE_INDIAN = 3;
    static constexpr int STATE_NORMAL = 0;
    static constexpr int STATE_FALLING_SICK = 1;
    static constexpr int STATE_SICK = 2;
    static constexpr int STATE_OVERTIME = 3;

    Signal<int> onStateChangedSignal;
    Signal<int> onAgeChangedSignal;
    Signal<> onMaritalStatusChangeSignal;

    const std::string& name() const { return _name; }
    void setName(const std::string& name) { _name = name; }
    std::string getDefaultName() const;
    std::string getSpouseName() const;

    int gender() const { return _gender; }
    void setGender(int gender); // and with it the start age
    bool isMale() const { return _gender == GENDER_MALE; }
    int race() const { return _race; }
    void setRace(int race) { _race = race; }

    int startAge() const; // at which the game begins
    int startAge(const Date& birthday) const; // a year younger if it is still to come
    int age() const { return _age; }
    void setAge(int age) { _age = age; }
    const Date& birthday() const { return _birthday; }
    // Brings the birthday into the calendar; who has one before the first
    // year is over begins a year younger.
    void setBirthday(const Date& date);
    bool isBirthdayLeapYear() const;
    void onBirthday();

    bool isMarried() const { return _isMarried; }
    void setIsMarried(bool isMarried);
    bool isSpouseWorking() const { return _isSpouseWorking; }
    void setIsSpouseWorking(bool isWorking) { _isSpouseWorking = isWorking; }
    bool isMarriedAndSpouseWorking() const { return _isMarried && _isSpouseWorking; }
    bool isMumHelping() const { return _isMumHelping; }
    void setIsMumHelping(bool isHelping) { _isMumHelping = isHelping; }

    int annualSalary() const;

    bool isFinLitTutorialShown() const { return _isFinLitTutorialShown; }
    void setIsFinLitTutorialShown(bool isShown) { _isFinLitTutorialShown = isShown; }
    int travelCount() const { return _travelCount; }
    void setTravelCount(int count) { _travelCount = count; }
    int travelCurse() const { return _travelCurse; } // the trip that ends in a hospital
    int accidentCount() const { return _accidentCount; }
    void setAccidentCount(int count) { _accidentCount = count; }

    int state() const { return _state; }
    void setState(int state);
    bool isSick() const { return _state == STATE_SICK; }

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    std::string _name;
    int _gender = GENDER_MALE;
    int _race = RACE_CHINESE;
    int _age = 0;
    bool _isMarried = false;
    bool _isSpouseWorking = true;
    bool _isMumHelping = false;
    bool _isFinLitTutorialShown = false;
    int _travelCount = 0;
    int _travelCurse = 0;
    int _accidentCount = 0;
    int _state = STATE_NORMAL; // never saved
    Date _birthday;
};
