#pragma once
#include "velos/Popup.h"

// Shortcuts through a life, for those who build the game: money, a family, the ends.
// A tap beside them closes the panel.
class DeveloperPanel : public Popup {
public:
    DeveloperPanel();
};
