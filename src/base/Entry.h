#pragma once
#include "base/Log.h"

#include <iterator>
#include <string>

// An entry of a list by its place. One that isn't there is logged, and a blank
// one answers in its stead: a wrong number in a table ends nobody's life.
template <class List>
auto& entryOf(List& list, int place, const char* what)
{
    if (place >= 0 && place < int(std::size(list)))
        return list[std::size_t(place)];
    logWarning(std::string{"There is no "} + what + " " + std::to_string(place));
    static typename List::value_type blank;
    blank = {};
    return static_cast<decltype(list[0])>(blank);
}
