#pragma once
#include "menus/SavedLivesScene.h"

// The saves of the slot that was selected last, to go on with one of them.
class LoadGameScene : public SavedLivesScene {
public:
    LoadGameScene();

private:
    void addSave(const Tree& save, double y);
};
