#pragma once
#include "velos/ToggleButton.h"

// A tile with a picture, to be chosen from a few: four homes, four cars.
class PickToggle : public ToggleButton {
public:
    PickToggle(const char* picture, const char* selectedPicture, const std::string& caption = {});
};
