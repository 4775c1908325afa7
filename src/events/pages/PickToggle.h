#pragma once
#include "velos/ToggleButton.h"

// A tile with a picture, to be chosen from a few: four homes, four cars.
class PickToggle : public ToggleButton {
public:
    PickToggle(
        const char* picture, const char* selectedPicture, const std::string& name, const std::string& price = {});
};

// What stands under the tiles until one is chosen: a hand that taps, and why to.
std::shared_ptr<DisplayObject> makePickHint(const std::string& words);
