#pragma once
#include "life/ILoadable.h"

#include <memory>
#include <vector>

class House;

// The homes that the player owns, and the rules for who may have a public flat.
class Houses : public ILoadable {
public:
    static constexpr int HDB_MIN_AGE = 35;
    static constexpr int HDB_INCOME_CEILING_SINGLE = 5000; // a month
    static constexpr int HDB_INCOME_CEILING_MARRIED = 10000;

    static constexpr int ELIGIBLE = 1;
    static constexpr int ERROR_ALREADY_OWN_HOUSE = -1;
    static constexpr int ERROR_ALREADY_OWN_HDB = -2;
    static constexpr int ERROR_NOT_35_OR_MARRIED = -3;
    static constexpr int ERROR_ABOVE_INCOME_CEILING = -4;

    Houses();
    ~Houses() override;

    int checkEligibility(int type) const;
    // Help for a first flat, once in a life.
    int getGrantAmount(int type) const;
    void takeGrant(int amount);

    House& buyHouse(int type, int cpfUsed);
    // Whether it may be sold is the home's to say: isOverMinimumOccupationPeriod,
    // then canPaySellerStampDuty.
    int sellHouse(int index); // answers what goes back to the CPF ordinary account
    int sellAllHouse(); // the same for all of them

    House* getHouse(int index) const;
    int getAllHousesValue() const;
    int numHouseOwn() const { return int(_houses.size()); }
    bool ownHouse() const { return !_houses.empty(); }
    const std::vector<std::shared_ptr<House>>& houses() const { return _houses; }

    void payYearlyExpenses();
    void compoundCpfInterest();
    void addSpouseHousingContribution(); // a working spouse pays half

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    bool _hasTakenGrant = false;
    int _nextHouseIndex = 0;
    std::vector<std::shared_ptr<House>> _houses;
};
