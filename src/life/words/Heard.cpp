#include "life/words/Heard.h"

#include "base/Random.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"

std::size_t Heard::next(const std::string& list, std::size_t size, bool isRandom)
{
    // No save can know how it has greeted whoever comes back to it.
    if (list.starts_with(CommonEvents::ID_INTRO_RESUME))
        return std::size_t(Random::words().between(0, int(size) - 1));
    const auto [last, isNew] = _last.try_emplace(list, -1);
    if (isNew && isRandom) {
        // Not drawn from Random::words(), which no save remembers.
        Random chance;
        chance.seed(std::uint64_t(_seed) + _last.size());
        last->second = chance.between(0, int(size) - 1);
    } else {
        last->second = (last->second + 1) % int(size);
    }
    return std::size_t(last->second);
}

void Heard::reset()
{
    _seed = Random::words().between(0, 999'999);
    _last.clear();
}

Tree Heard::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "seed", _seed);
    saveVariable(tree, "last", _last);
    return tree;
}

void Heard::load(const Tree& tree)
{
    _seed = loadVariable(tree, "seed", _seed);
    _last.clear();
    for (const auto& [list, last] : branch(tree, "last").items())
        _last[list] = std::max(0, saved::read<int>(last));
}
