#pragma once
#include "base/Signal.h"
#include "life/Outside.h"

class StoryScene;

// How the acts of a life end, and how a game can end before them. Each writes its
// own storyboard.
class Endings {
public:
    Endings() = delete;

    static void firstAct(
        StoryScene& scene, const Outside::Scene& asked); // a talk at the hospital, and the years so far
    static void secondActBegins(StoryScene& scene, const Outside::Scene& asked); // somebody has to pay
    static void secondAct(StoryScene& scene, const Outside::Scene& asked); // a visit to the doctor

    static void death(StoryScene& scene, const Outside::Scene& asked); // how the player is remembered
    static void bankrupt(StoryScene& scene, const Outside::Scene& asked);
    static void challengeWon(StoryScene& scene, const Outside::Scene& asked);
    static void challengeLost(StoryScene& scene, const Outside::Scene& asked);

    // The story is told: back to the menu, where there is more to see.
    static Signal<> toldSignal;
};
