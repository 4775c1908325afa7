#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"

#include <string>

// A child of the player, from the cradle to the first job.
class Kid : public ILoadable {
public:
    static constexpr int STATE_BORN = 0;
    static constexpr int STATE_PRESCHOOL = 1;
    static constexpr int STATE_PRIMARY = 2;
    static constexpr int STATE_SECONDARY = 3;
    static constexpr int STATE_JC = 4;
    static constexpr int STATE_POLY = 5;
    static constexpr int STATE_ARMY = 6;
    static constexpr int STATE_UNI = 7;
    static constexpr int STATE_WORKING = 8;
    static constexpr int UNI_LOCAL = 0;
    static constexpr int UNI_AUSSIE = 1;
    static constexpr int UNI_AMERICA = 2;

    Kid() = default; // to load into
    explicit Kid(int index); // born today with traits of its own

    void addFixedEvents() const; // its whole childhood, into the calendar

    int state() const { return _state; }
    // Ends what the old stage of life cost each month and begins the new fee.
    void updateState(int state, int amount = 0);
    static std::string getRecurringExpenseId(int state); // empty for a stage without a fee

    const std::string& name() const { return _name; }
    void setName(const std::string& name) { _name = name; }
    int gender() const { return _gender; }
    bool isMale() const;
    const Date& birthday() const { return _birthday; }
    int age() const; // in calendar years

    bool isGoingJc() const { return _isGoingJc; }
    bool isGoingUni() const { return _isGoingUni; }
    int uniState() const { return _uniState; }

    bool isGivingParentsAllowance() const { return _isGivingParentsAllowance; }
    void giveParentsPay() const;

    void buyBag(int durability); // in years
    bool isBagSpoiled() const; // no bag counts as a spoiled one

    void reset() override {}
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    void removeExpense(const std::string& baseId) const;

    int _index = -1;
    int _state = STATE_BORN;
    std::string _name;
    int _gender = 0;
    Date _birthday;
    bool _isGoingJc = false;
    bool _isGoingUni = false;
    int _uniState = UNI_LOCAL;
    bool _isGivingParentsAllowance = false;
    int _bagBought = 0;
    int _bagDurability = 0;
};
