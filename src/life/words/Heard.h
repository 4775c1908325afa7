#pragma once
#include "life/ILoadable.h"

#include <map>
#include <string>

// How far a life has come in every list of wordings. Nothing is said again before
// the list is through, however often the game was left meanwhile.
class Heard : public ILoadable {
public:
    // What is said next: in turn, beginning with the first; or, by chance, beginning
    // somewhere else in every life.
    std::size_t next(const std::string& list, std::size_t size, bool isRandom);

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    int _seed = 0;
    std::map<std::string, int> _last;
};
