#pragma once
#include <nlohmann/json_fwd.hpp>

// A branch of a save: keys and values, as JSON writes them.
using Tree = nlohmann::json;

// Everything in a life that is kept in a save.
class ILoadable {
public:
    virtual ~ILoadable() = default;

    virtual void reset() = 0; // as on the first day of a new game
    virtual Tree save() const = 0;
    virtual void load(const Tree& tree) = 0; // a missing key reads as 0, false or nothing
};
