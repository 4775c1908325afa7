#pragma once
#include "life/ILoadable.h"

#include <string>

// A save is a text that anyone can edit, and disks do fail: finds what no life
// can hold, before any of it is loaded.
class SaveCheck {
public:
    SaveCheck() = delete;

    // The path of the first fault in an up-to-date save, empty for a sound one.
    static std::string faultIn(const Tree& save);
};
