#include "life/story/NpcId.h"

#include <algorithm>
#include <iterator>

int NpcId::named(const std::string& name)
{
    constexpr const char* NAMES[] = {"AUNT", "UNCLE", "COUSIN", "BOSS", "PAPA", "MAMA", "LOAN_OFFICER",
        "FRIEND_MICHELLE", "FRIEND_ZAINAL", "DOCTOR", "MAILBOX", "PARTNER", "CHILD", "PET", "RANDOM_FRIEND", "SWIMMER"};
    if (isSad(name))
        return named(name.substr(4));
    if (name == "MICHELLE" || name == "ZAINAL")
        return named("FRIEND_" + name);
    const auto found = std::find(std::begin(NAMES), std::end(NAMES), name);
    return found == std::end(NAMES) ? ID_NON : int(found - std::begin(NAMES));
}
