#pragma once
#include "life/ILoadable.h"

#include <string>
#include <vector>

// A sum for the family should the player die: for a term, or for the whole life
// and then worth something when it is given up.
class LifeInsurance : public ILoadable {
public:
    static constexpr int TYPE_WHOLE = 0;
    static constexpr int TYPE_TERM = 1;
    // For how long premiums are paid.
    static constexpr int TERM_10_YEARS = 0;
    static constexpr int TERM_20_YEARS = 1;
    static constexpr int TERM_UNTIL_65 = 2;

    static void parseLoadedData(const std::string& table, const std::string& text);
    static std::vector<int> getAllCoverages();
    // A year's premium for the player; 0 past the entry age.
    static int getPremiumCost(int type, int coverage, int term, int age);

    LifeInsurance() = default; // to be loaded
    LifeInsurance(int type, int coverage, int term, int index);

    void endOfMonth();
    void terminate();
    int getSurrenderValue() const;

    int type() const { return _type; }
    int coverage() const { return _coverage; }
    int termType() const { return _termType; }
    int index() const { return _index; } // the number by which the wallet names it
    int premiumCost() const { return _premiumCost; }
    int monthsPassed() const { return _monthsPassed; }
    bool isFullyPaid() const { return _isFullyPaid; }

    void reset() override { *this = {}; }
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    int premiumYears() const;
    std::string expenseId() const;

    int _type = TYPE_WHOLE;
    int _coverage = 0;
    int _termType = 0;
    int _ageBought = 0;
    int _index = 0;
    int _premiumCost = 0;
    int _monthsPassed = 0;
    bool _isFullyPaid = false;
};
