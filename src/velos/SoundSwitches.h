#pragma once
#include "stage/Container.h"

// Music and sound effects, each to be switched off. The device remembers it.
class SoundSwitches : public Container {
public:
    SoundSwitches();
};
