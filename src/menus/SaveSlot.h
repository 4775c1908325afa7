#pragma once
#include "life/ILoadable.h"
#include "stage/Container.h"

class TouchEvent;

// A place for one life, with who lives there. It holds up to two saves: the
// latest, which the game wrote by itself, and the player's own.
class SaveSlot : public Container {
public:
    // A new game takes the whole place; otherwise one of its saves is chosen.
    SaveSlot(int slot, const std::vector<Tree>& saves, bool isForNewGame);

    Signal<int /*which save*/> chosenSignal;

private:
    void showName(const std::string& name);
    void showNobody();
    void showPerson(const Tree& save);
    void showSave(const Tree* save, int type, int index, double y);
    void onTouch(TouchEvent& event);

    int _slot;
    bool _isForNewGame;
};
