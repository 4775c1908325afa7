#include "Body.h"

std::string drawBody(const Names&, const Icons&, const std::string& place)
{
    fail(place, "nobody has drawn bodies yet");
}
