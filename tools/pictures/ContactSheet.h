#pragma once
#include "Canvas.h"
#include "Lettering.h"

#include <filesystem>

// Lays all pictures of an atlas out with their names, to be looked at.
void drawContactSheets(const Atlas& atlas, Lettering& lettering, const std::filesystem::path& folder);
