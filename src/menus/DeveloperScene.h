#pragma once
#include "app/Scene.h"

// In which chapter shall new lives begin? For those who build the game.
class DeveloperScene : public Scene {
public:
    DeveloperScene();

    Signal<> chosenSignal; // GameManager::hack holds the chapter
};
