#pragma once
#include "app/Scene.h"
#include "life/ILoadable.h"

// The saves of the slot that was selected last, to go on with one of them.
class LoadGameScene : public Scene {
public:
    LoadGameScene();

    Signal<Tree> loadGameSignal;
    Signal<> backSignal;

private:
    void addSave(const Tree& save, double y);
};
