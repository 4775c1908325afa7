#pragma once
#include "Wave.h"

#include <string>

// Notes, played by the instruments of a soundfont.
struct Performance {
    Wave wave;
    std::size_t lastBar; // where the written music ends and only the room rings on
};

Performance play(const std::string& soundfont, const std::string& midi);
