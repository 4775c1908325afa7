#pragma once
#include "life/ILoadable.h"

#include <string>

// Pays for the hospital, and is itself paid from the CPF MediSave account.
class IntegratedShield : public ILoadable {
public:
    static constexpr int TYPE_PRIVATE = 0;
    static constexpr int TYPE_CLASS_A = 1;
    static constexpr int TYPE_CLASS_B = 2;

    static void parseLoadedData(const std::string& table, const std::string& text);
    static int getPremiumCost(int type, int age = 0); // a year; 0: the player's age

    IntegratedShield() = default; // to be loaded
    explicit IntegratedShield(int type);

    void endOfMonth();

    int type() const { return _type; }
    int premiumCost() const { return _premiumCost; }
    int monthsPassed() const { return _monthsPassed; }

    void reset() override { *this = {}; }
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    int _type = TYPE_PRIVATE;
    int _premiumCost = 0;
    int _monthsPassed = 0;
};
