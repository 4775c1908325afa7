#pragma once
#include <string_view>

// What a developer should hear about and a player need not: written to the
// standard error stream, each line once a run, so that a fault met at every
// frame does not drown the others.
void logWarning(std::string_view message);
