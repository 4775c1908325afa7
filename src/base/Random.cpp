#include "base/Random.h"

#include <cmath>

Random& Random::life()
{
    static Random random;
    return random;
}

Random& Random::market()
{
    static Random random;
    return random;
}

Random& Random::words()
{
    static Random random;
    return random;
}

Random& Random::looks()
{
    static Random random;
    return random;
}

void Random::seedAll(std::uint64_t seed)
{
    life().seed(seed);
    market().seed(seed + 1);
    words().seed(seed + 2);
    looks().seed(seed + 3);
}

double Random::real()
{
    if (!_scripted.empty()) {
        const double draw = _scripted.front();
        _scripted.pop_front();
        return draw;
    }
    // The upper 53 bits: the same number on every machine.
    return double(_engine() >> 11) * 0x1.0p-53;
}

int Random::between(int lowest, int highest)
{
    return int(std::floor(real() * (double(highest) - lowest + 1))) + lowest;
}

void Random::seed(std::uint64_t seed)
{
    _engine.seed(seed);
    _scripted.clear();
}

void Random::script(const std::vector<double>& draws)
{
    _scripted.assign(draws.begin(), draws.end());
}
