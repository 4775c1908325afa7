#pragma once
#include "life/ILoadable.h"

#include <string>
#include <vector>

// A sum for the player who falls seriously ill, early or late in the illness.
class CriticalIllness : public ILoadable {
public:
    static constexpr int TYPE_EARLY = 0;
    static constexpr int TYPE_LATE = 1;
    // The first three are priced anew when they run out.
    static constexpr int TERM_10_YEARS = 0;
    static constexpr int TERM_15_YEARS = 1;
    static constexpr int TERM_20_YEARS = 2;
    static constexpr int TERM_UNTIL_75 = 3;
    static constexpr int TERM_UNTIL_99 = 4;

    static void parseLoadedData(const std::string& table, const std::string& text);
    static std::vector<int> getAllCoverages();
    static std::vector<int> getTerms(int type); // that are on offer
    // A year's premium for the player; 0 past the entry age.
    static int getPremiumCost(int type, int coverage, int term, int age);

    CriticalIllness() = default; // to be loaded
    CriticalIllness(int type, int coverage, int term);

    void endOfMonth();
    void terminate();

    int type() const { return _type; }
    int coverage() const { return _coverage; }
    int termType() const { return _termType; }
    int premiumCost() const { return _premiumCost; }
    int monthsPassed() const { return _monthsPassed; }

    void reset() override { *this = {}; }
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    void budget() const;
    void renew();

    int _type = TYPE_EARLY;
    int _coverage = 0;
    int _termType = 0;
    int _ageBought = 0;
    int _premiumCost = 0;
    int _monthsPassed = 0;
};
