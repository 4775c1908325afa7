#pragma once
#include "base/Date.h"
#include "base/Money.h"
#include "life/ILoadable.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <optional>
#include <string>
#include <type_traits>
#include <vector>

// How every part of a life writes its values into its branch of the save, and
// reads them back. Dates are stored as milliseconds, lists of records as
// branches "0", "1", "2" up to the first that is missing. What is absent, or of
// another kind than expected, reads as 0, false, empty or nothing: the second
// argument only tells the kind.

template <class T>
void saveVariable(Tree& tree, const std::string& key, const T& value)
{
    if constexpr (std::is_same_v<T, Date>)
        tree[key] = value.milliseconds();
    else
        tree[key] = value;
}

template <class T>
void saveVariable(Tree& tree, const std::string& key, const std::optional<T>& value)
{
    if (value)
        saveVariable(tree, key, *value);
}

namespace saved {

// One value of a save, which may have been damaged: never throws.
template <class T>
T read(const Tree& value)
{
    if constexpr (std::is_same_v<T, Date>)
        return value.is_number() ? Date::fromMilliseconds(value.get<double>()) : Date{};
    else if constexpr (std::is_same_v<T, bool>)
        return value.is_boolean() ? value.get<bool>() : value.is_number() && value.get<double>() != 0;
    else if constexpr (std::is_integral_v<T> || std::is_enum_v<T>)
        return value.is_number() ? T(std::clamp(wholeDollars(value.get<double>()), -A_BILLION, A_BILLION)) : T{};
    else if constexpr (std::is_floating_point_v<T>)
        return value.is_number() ? std::clamp(value.get<T>(), T(-A_BILLION), T(A_BILLION)) : T{};
    else if constexpr (std::is_same_v<T, std::string>)
        return value.is_string() ? value.get<std::string>() : std::string{};
    else {
        T list;
        if (value.is_array()) {
            for (const Tree& item : value)
                list.push_back(read<typename T::value_type>(item));
        }
        return list;
    }
}

}

inline bool hasVariable(const Tree& tree, const std::string& key)
{
    return tree.is_object() && tree.contains(key) && !tree.at(key).is_null();
}

template <class T>
T loadVariable(const Tree& tree, const std::string& key, const T& /*kind*/)
{
    return hasVariable(tree, key) ? saved::read<T>(tree.at(key)) : T{};
}

template <class T>
std::optional<T> loadVariable(const Tree& tree, const std::string& key, const std::optional<T>& /*kind*/)
{
    return hasVariable(tree, key) ? std::optional{saved::read<T>(tree.at(key))} : std::nullopt;
}

inline std::string textOf(const Tree& tree, const std::string& key)
{
    return loadVariable(tree, key, std::string{});
}

// The branch under a key, or an empty one.
inline const Tree& branch(const Tree& tree, const std::string& key)
{
    static const Tree NONE = Tree::object();
    return hasVariable(tree, key) && tree.at(key).is_object() ? tree.at(key) : NONE;
}

// save(record) gives the branch of one record.
template <class List, class Save>
Tree saveList(const List& list, Save save)
{
    Tree tree = Tree::object();
    int index = 0;
    for (const auto& record : list)
        tree[std::to_string(index++)] = save(record);
    return tree;
}

// load(branch) is called for "0", "1", "2" and so on.
template <class Load>
void loadList(const Tree& tree, Load load)
{
    for (int index = 0; hasVariable(tree, std::to_string(index)); ++index)
        load(tree.at(std::to_string(index)));
}
