#pragma once
#include "stage/TextField.h"

// The version of the game, in the top right corner.
class VersionDisplay : public TextField {
public:
    VersionDisplay();
};
