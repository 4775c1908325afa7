#pragma once
#include "Sketch.h"

#include <filesystem>

// Makes sure that each screen finds its pictures: every name that a set of
// folders needs is there, no name is there twice, and no picture that the game
// names has been forgotten. Lists all that is wrong, then fails.
void checkNeeds(const Sketch& sketch, const std::filesystem::path& vocabulary);
