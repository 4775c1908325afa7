/*
 * Turns a name into its id by its position, so NAMES must keep the enum's order: "CBD" stands
 * second, giving 1.
 */
#include "life/story/BackgroundId.h"

#include <algorithm>
#include <iterator>

int BackgroundId::named(const std::string& name)
{
    constexpr const char* NAMES[]
        = {"HDB", "CBD", "NIGHT", "OFFICE", "BANK", "MARINA", "BEACH", "HOME", "ROM", "HOSPITAL"};
    const auto found = std::find(std::begin(NAMES), std::end(NAMES), name);
    return found == std::end(NAMES) ? ID_NON : int(found - std::begin(NAMES));
}
