#pragma once
#include "Canvas.h"

#include <filesystem>
#include <string>

// Lays painted pictures side by side on as few sheets as hold them and writes
// each sheet with its list: "game.png" and "game.xml", then "game-2.png" ….
// Returns the paths written, without their endings.
std::vector<std::string> pack(
    const Atlas& atlas, const std::vector<Canvas>& painted, const std::filesystem::path& data);
