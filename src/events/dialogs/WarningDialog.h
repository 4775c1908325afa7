#pragma once
#include "velos/Popup.h"

// "Not enough money!", until the player says OK. The clock stands still
// meanwhile, and a second warning lies over the first.
class WarningDialog : public Popup {
public:
    explicit WarningDialog(const std::string& message);

    // Puts one up, and says which, for whoever waits until it is closed.
    static WarningDialog& warn(const std::string& message);
};
