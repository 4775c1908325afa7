#pragma once
#include "menus/SavedLivesScene.h"

// Three places for three lives: one to begin in, or to go on with. The choice
// is the selected slot of SaveManager from then on.
class SaveSlotsScene : public SavedLivesScene {
public:
    enum Purpose { NEW_GAME, LOAD_GAME, SEND_SAVE };

    explicit SaveSlotsScene(Purpose purpose);

private:
    void addSlots();
    void choose(const std::vector<Tree>& saves, int index);
    void begin(const char* warning);

    Purpose _purpose;
};
