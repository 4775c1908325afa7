#pragma once
#include "app/Scene.h"
#include "life/ILoadable.h"

// Three places for three lives: one to begin in, or to go on with. The choice
// is the selected slot of SaveManager from then on.
class SaveSlotsScene : public Scene {
public:
    enum Purpose { NEW_GAME, LOAD_GAME, SEND_SAVE };

    explicit SaveSlotsScene(Purpose purpose);

    Signal<> newGameSignal, backSignal;
    Signal<Tree> loadGameSignal;

private:
    void addSlots();
    void choose(const std::vector<Tree>& saves, int index);
    void begin(bool isTaken);
    void load(const Tree& save);
    void offerNewGame(const Tree& save);

    Purpose _purpose;
};
