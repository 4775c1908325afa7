#pragma once
#include "life/Outside.h"

class StoryScene;

// Moments away from the street: one picture, in which an event is played or which
// is looked at for as long as the player likes.
class Moments {
public:
    Moments() = delete;

    static void anywhere(StoryScene& scene, const Outside::Scene& asked);
    static void friendsAtHome(StoryScene& scene, const Outside::Scene& asked);
    static void wedding(StoryScene& scene, const Outside::Scene& asked);
    static void birth(StoryScene& scene, const Outside::Scene& asked);
    static void vacation(StoryScene& scene, const Outside::Scene& asked); // which may go on in a hospital
};
