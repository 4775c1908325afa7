#pragma once
#include "app/Scene.h"

// The page where prizes are claimed. There is nothing else to see: the game goes on
// when it is closed.
class PrizewellScene : public Scene {
public:
    PrizewellScene();

    void init() override;

    Signal<> backSignal;
};
