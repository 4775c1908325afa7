#pragma once
#include "app/Scene.h"

// A new life, or one that has begun?
class SelectScene : public Scene {
public:
    SelectScene();

    Signal<> newGameSignal, loadGameSignal, backSignal;

private:
    void addButton(const char* title, Signal<>& signal, int row);
};
