#include "base/Log.h"

#include <iostream>
#include <set>
#include <string>

void logWarning(std::string_view message)
{
    static std::set<std::string, std::less<>> said;
    if (said.size() < 1000 && said.emplace(message).second)
        std::cerr << "fernwick: " << message << '\n';
}
