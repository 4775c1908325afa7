#pragma once
#include <cstdint>
#include <memory>
#include <random>
#include <string>
#include <vector>

struct Budget;

// How somebody decides about money, whatever the question is.
class Character {
public:
    // "saver", "spender", "refuser" or "dice"; none for any other name.
    static std::unique_ptr<Character> create(const std::string& name, std::uint64_t seed);
    static const std::vector<std::string>& names();
    explicit Character(std::uint64_t seed)
        : _dice(seed)
    {
    }
    virtual ~Character() = default;

    // An offer, at once and every month: an evening out, a newspaper card.
    virtual bool accepts(int cost, int monthly = 0) = 0;
    // Something big that nobody asked for: a home, a wedding, a car.
    virtual bool dares(int cost, int monthly = 0) = 0;
    // How much of what could be spent, from 0 to 1.
    virtual double appetite() = 0;
    virtual bool isCareful() const { return false; } // insures, and buys shares with what is left

    virtual bool heedsWarnings() { return true; } // when the money runs out
    virtual bool tellsFriends() { return isLucky(50); } // of a wedding, a home, a baby

    int amount(int lowest, int highest, int step);
    int amount(const Budget& budget);
    int pick(int options); // from 1

protected:
    bool isLucky(int percent) { return int(_dice() % 100) < percent; }

    // What is left beside half a year's reserve.
    static int spareMoney();
    static int spareIncome(); // a month

    std::mt19937_64 _dice; // not the life's own chance
};
