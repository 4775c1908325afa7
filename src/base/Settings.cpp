#include "base/Settings.h"

#include "base/Text.h"

#include <cstdlib>

std::string setting(const std::string& name)
{
    const char* value = std::getenv(("FERNWICK_" + name).c_str());
    return value ? value : "";
}

bool isAddress(const std::string& url)
{
    return !url.empty() && !contains(url, ".example");
}
