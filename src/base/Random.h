#pragma once
#include <cstdint>
#include <deque>
#include <random>
#include <vector>

// Where chance comes from. A test seeds it, or scripts the next draws.
class Random {
public:
    // The life's own chance, that of the share market and that of the words: a
    // redrawn price, or what a friend is called, moves nothing else in a life.
    static Random& life();
    static Random& market();
    static Random& words();
    static Random& looks(); // what is only seen: which friend walks in
    static void seedAll(std::uint64_t seed);

    double real(); // from 0 up to, not including, 1
    int between(int lowest, int highest); // both ends included

    void seed(std::uint64_t seed);
    // These come first, in this order; after them chance goes on as before.
    void script(const std::vector<double>& draws);

private:
    std::mt19937_64 _engine{std::random_device{}()};
    std::deque<double> _scripted;
};
