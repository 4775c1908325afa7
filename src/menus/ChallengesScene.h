#pragma once
#include "app/Scene.h"

// A life with a goal: who takes it up, what it asks, and what there is to win. Other
// challengers are still to come.
class ChallengesScene : public Scene {
public:
    ChallengesScene();

    void init() override; // who takes a challenge knows the game already

    Signal<> okSignal, backSignal;

private:
    void addChallenger();
    void addWords();
    void onOk();
};
