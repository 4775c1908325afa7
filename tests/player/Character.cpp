#include "tests/player/Character.h"

#include "life/GameManager.h"
#include "life/money/Budget.h"
#include "life/money/Lifestyle.h"
#include "tests/player/Purse.h"

#include <algorithm>
#include <cmath>

namespace {

// Pays for what is worth it, and keeps a reserve.
class Saver : public Character {
public:
    using Character::Character;
    bool accepts(int cost, int monthly) override
    {
        return cost <= std::max(spareMoney() / 10, money() / 50) && monthly <= std::max(spareIncome() / 3, 0);
    }
    bool dares(int cost, int monthly) override { return cost <= spareMoney() && monthly <= spareIncome() / 2; }
    double appetite() override { return 0.2; }
    bool isCareful() const override { return true; }
};

// Lives once, and on the best that the money still buys.
class Spender : public Character {
public:
    using Character::Character;
    bool accepts(int, int) override { return true; }
    bool dares(int cost, int) override { return cost <= money() && isLucky(50); }
    double appetite() override { return 0.65; }
    bool heedsWarnings() override { return isLucky(75); }
};

class Refuser : public Character {
public:
    using Character::Character;
    bool accepts(int, int) override { return false; }
    bool dares(int, int) override { return false; }
    double appetite() override { return 0; }
    bool tellsFriends() override { return false; }
};

class Dice : public Character {
public:
    using Character::Character;
    bool accepts(int, int) override { return isLucky(50); }
    bool dares(int cost, int) override { return cost <= money() && isLucky(10); }
    double appetite() override { return double(_dice() % 101) / 100; }
    bool isCareful() const override { return true; }
};

}

std::unique_ptr<Character> Character::create(const std::string& name, std::uint64_t seed)
{
    if (name == "saver")
        return std::make_unique<Saver>(seed);
    if (name == "spender")
        return std::make_unique<Spender>(seed);
    if (name == "refuser")
        return std::make_unique<Refuser>(seed);
    if (name == "dice")
        return std::make_unique<Dice>(seed);
    return nullptr;
}

const std::vector<std::string>& Character::names()
{
    static const std::vector<std::string> NAMES{"saver", "spender", "refuser", "dice"};
    return NAMES;
}

int Character::amount(int lowest, int highest, int step)
{
    const double steps = double(highest - lowest) / std::max(step, 1);
    return std::min(highest, lowest + int(std::lround(steps * appetite())) * std::max(step, 1));
}

int Character::amount(const Budget& budget)
{
    return amount(budget.lowest, budget.highest, budget.step);
}

int Character::pick(int options)
{
    return options < 1 ? 1 : 1 + int(_dice() % std::uint64_t(options));
}

int Character::spareMoney()
{
    return money() - 6 * life().lifestyle().getAllExpenses();
}

int Character::spareIncome()
{
    return life().lifestyle().getCashflow();
}
