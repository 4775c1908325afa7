#pragma once
#include "stage/Container.h"

// How the player is remembered: more people come for whoever had time for others,
// and the newspaper prints more notices for whoever also got far.
class Remembrance {
public:
    Remembrance() = delete;

    static std::shared_ptr<Container> drawFuneral();
    static std::shared_ptr<Container> drawObituary();
};
