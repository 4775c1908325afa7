#pragma once
#include "life/Outside.h"

class StoryScene;

// The last years of the parents: the father is given a kidney, and one day each of
// them is mourned, while family and friends come by.
class Farewells {
public:
    Farewells() = delete;

    static void kidney(StoryScene& scene, const Outside::Scene& asked);
    static void dad(StoryScene& scene, const Outside::Scene& asked);
    static void mum(StoryScene& scene, const Outside::Scene& asked);
};
